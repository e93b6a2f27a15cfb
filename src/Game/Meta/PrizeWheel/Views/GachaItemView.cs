/*
 * Fills a copied prize template with one prize's amount, gift card state and icon.
 * PrizesGOFactory.Create calls Setup and then SetupBuddyCard, and SetupAsyncImage only if the
 * prize has type data; parts that the template lacks are skipped.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>Shows one prize. Every part is optional; a template has those that its prize type needs.</summary>
public sealed class GachaItemView : ContextedUiBehaviour
{
    [Authored]
    internal SceneObject? _mainHolder;

    [Authored]
    internal SceneObject? _buddyGiftCardHolder;

    [Authored]
    internal AsyncLoadableImage? _asyncLoadableImage;

    [Authored]
    internal AsyncLoadableImage? _mirroredAsyncLoadableImage;

    [Authored]
    internal SceneObject? _buddyGiftRegularState;

    [Authored]
    internal SceneObject? _buddyGiftPremiumState;

    [Authored]
    internal UiText? _valueText;

    /// <summary>The format of an amount that is no currency, such as moves.</summary>
    [Authored]
    internal string _valueMask = "{0}";

    private ILocalizationManager? _localizationManager;

    public void Setup(Prize prize, bool showNumber)
    {
        if (_valueText is null)
            return;

        // The localization manager is set only in InitWithContextInternal, so this must come
        // before a currency amount is formatted.
        LazyInit();
        if (showNumber)
        {
            // A currency amount is shortened by the localization manager; otherwise the mask
            // applies, so "+{0}" turns 5 into "+5".
            _valueText.Text = prize.CurrencyUid.Length > 0
                ? _localizationManager.ShortAmount(prize.CurrencyUid, prize.Value)
                : string.Format(CultureInfo.InvariantCulture, _valueMask, prize.Value);
        }

        _valueText.SceneObject.SetActive(showNumber);
    }

    public void SetupBuddyCard(bool buddyGiftCard, bool regular)
    {
        _buddyGiftCardHolder?.SetActive(buddyGiftCard);
        _mainHolder?.SetActive(!buddyGiftCard);
        // The two states are set even for a prize that is no gift card; in the templates of
        // WheelLook their inactive holder then hides them.
        _buddyGiftRegularState?.SetActive(regular);
        _buddyGiftPremiumState?.SetActive(!regular);
    }

    public void SetupAsyncImage(string spriteName)
    {
        _asyncLoadableImage?.Show(spriteName);
        _mirroredAsyncLoadableImage?.Show(spriteName);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _localizationManager = context.Resolve<ILocalizationManager>();
}
