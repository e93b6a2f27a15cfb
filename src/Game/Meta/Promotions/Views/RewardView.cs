/*
 * Turns a reward text into one of two displays. SetupReward, called by the owner or by OnStarted
 * when _autoSet is on, hides both displays, parses the text and then picks one. A single currency
 * loads its icon asynchronously, while the gift box fills its bubble with the whole list and opens
 * it after a delay. The box's button toggles the same bubble.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Shows a promotion's reward: one currency with its amount, or a gift box whose bubble lists everything.</summary>
public sealed class RewardView : ContextedUiBehaviour
{
    [Authored]
    internal UICurrencyBaseComponent _rewardComponent = null!;

    [Authored]
    internal SceneObject _giftBoxHolder = null!;

    [Authored]
    internal UIRewardComponent? _rewardSpeechBubble;

    [Authored]
    internal GenericSpeechBubble _speechBubble = null!;

    [Authored]
    internal UiButton _giftBoxSpeechBubbleButton = null!;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _giftBoxAutoShowSpeechBubbleDelay = 1;

    /// <summary>True shows <see cref="_reward"/> from the start.</summary>
    [Authored]
    internal bool _autoSet;

    [Authored]
    internal string _reward = "";

    /// <summary>True takes the gift box for a single reward too.</summary>
    [Authored]
    internal bool _useGiftBox = true;

    private CurrencyIconsLoader _currencyIconsLoader = null!;

    /// <param name="reward">Such as "regular=100,bomb=1"; empty shows nothing.</param>
    public void SetupReward(string reward)
    {
        // SetupReward can run before OnStarted, and the icon loader and the bubble's list need
        // their context first.
        LazyInit();
        _giftBoxSpeechBubbleButton.ReplaceOnClick(_speechBubble.ToggleSpeechBubble);
        // Both displays go off before the early return, so an empty reward also clears what an
        // earlier call showed.
        _giftBoxHolder.SetActive(false);
        _rewardComponent.SceneObject.SetActive(false);
        if (reward.Length == 0)
            return;

        Dictionary<string, int> amounts = PromotionRewarder.Parse(reward);
        // The count is taken after filtering. With _useGiftBox off, "regular=100" shows one icon
        // with 100, while two remaining rewards still take the box.
        if (amounts.Count == 1 && !_useGiftBox)
            ShowSingleAsync(amounts.Single()).Forget();
        else
            ShowGiftBox(amounts);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _rewardSpeechBubble?.Init(context);
    }

    protected override void OnStarted()
    {
        if (_autoSet)
            SetupReward(_reward);
    }

    private void ShowGiftBox(Dictionary<string, int> amounts)
    {
        _giftBoxHolder.SetActive(true);
        // Without a list the box still shows, but its bubble doesn't open by itself.
        if (_rewardSpeechBubble is null)
            return;

        _rewardSpeechBubble.SetupReward(amounts);
        Tweens.Delay(_giftBoxAutoShowSpeechBubbleDelay, OpenBubble, this);
    }

    private void OpenBubble()
    {
        // The player may have opened the bubble during the delay.
        if (!_speechBubble.IsShown)
            _speechBubble.ShowSpeechBubble();
    }

    private async Task ShowSingleAsync(KeyValuePair<string, int> amount)
    {
        _rewardComponent.SceneObject.SetActive(true);
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(amount.Key, logError: true);
        // The view may have been destroyed while the icon loaded.
        _rewardComponent.OrNull()?.Setup(icon, amount.Value);
    }
}
