/*
 * Fills the basket modal in one of two modes that share a title and differ in which holder is
 * active. SetupInfo shows the offer with its price and summary, and SetupReward shows the day's
 * reward and starts the gift box animation and its sound. OnContextInitialized has to run before
 * SetupInfo, because it resolves the IapManager that the summary needs. It also wires the buttons:
 * buying runs the callback kept from the last SetupInfo, and collecting goes through the modal's
 * own close action.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Offers a basket, or opens a gift box with the day's reward.</summary>
public sealed class BasketViewPresenter : ModalsViewPresenter, IBasketViewPresenter
{
    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal SceneObject _infoHolder = null!;

    [Authored]
    internal LocalizedTextPro _subTitle = null!;

    [Authored]
    internal BasketSummary _summary = null!;

    [Authored]
    internal UiButton _buyButton = null!;

    [Authored]
    internal UiText _priceText = null!;

    [Authored]
    internal SceneObject _rewardHolder = null!;

    [Authored]
    internal LocalizedTextPro _daysNumberText = null!;

    [Authored]
    internal SkeletonView _giftBox = null!;

    [Authored]
    internal SceneObject _singleRewardHolder = null!;

    [Authored]
    internal SceneObject _doubleRewardHolder = null!;

    [Authored]
    internal UICurrencyFXedComponent[] _mainRewards = [];

    [Authored]
    internal UIRewardComponent _specialReward = null!;

    [Authored]
    internal SceneObject _comeBackTomorrowTextHolder = null!;

    [Authored]
    internal UiButton _collectButton = null!;

    private IapManager _iapManager = null!;
    /// <summary>
    /// Replaced by each SetupInfo and read only when the buy button is clicked, so the click
    /// handler is wired once and still runs the latest callback.
    /// </summary>
    private Action? _iapBuyCallback;

    public void SetupInfo(IAPBasket basket, string price, Action? iapBuyCallback)
    {
        ShowFace(basket, isReward: false);
        _iapBuyCallback = iapBuyCallback;
        _subTitle.SetTextId(basket.Subtitle, [basket.CoinsAtOnce]);
        _priceText.Text = price;
        _summary.Show(basket, _iapManager.GetIapConfig(basket.MarketItemUid));
    }

    public void SetupReward(IAPBasket basket, KeyValuePair<string, int>? specialReward)
    {
        ShowFace(basket, isReward: true);
        int day = basket.GetNumberOfPassedDays();

        // An unknown device language shows the English texts.
        bool isEnglish = Localization.getCurrentLanguage() is SystemLanguage.English or SystemLanguage.Unknown;
        // English gets the day as an ordinal and other languages the bare number, so day 2 of 7
        // passes "2nd" or 2, followed by 7.
        _daysNumberText.SetTextId("BASKET_DAY", [isEnglish ? day.ToOrdinal() : day, basket.DurationInDays]);
        _comeBackTomorrowTextHolder.SetActive(day < basket.DurationInDays);
        _singleRewardHolder.SetActive(specialReward is null);
        _doubleRewardHolder.SetActive(specialReward is not null);
        // FirstOrDefault on an empty dictionary gives a pair whose key is null, so the key test
        // covers both a missing and an empty reward. The displays then keep what they showed
        // before.
        if (basket.Reward?.FirstOrDefault() is { Key: not null } daily)
        {
            foreach (UICurrencyFXedComponent display in _mainRewards)
                display.Setup(daily.Key, daily.Value);
        }

        if (specialReward is { } extra)
            _specialReward.SetupReward(new List<KeyValuePair<string, int>> { extra });

        _giftBox.Play("Opening");
        AudioProxy.PlaySound("GiftboxFallingAndOpenning");
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _iapManager = context.Resolve<IapManager>();
        _buyButton.ReplaceOnClick(() => _iapBuyCallback?.Invoke());
        _collectButton.ReplaceOnClick(TriggerOnCloseClicked);
    }

    private void ShowFace(IAPBasket basket, bool isReward)
    {
        _title.SetTextId(basket.TitleLocId);
        _infoHolder.SetActive(!isReward);
        _rewardHolder.SetActive(isReward);
    }
}
