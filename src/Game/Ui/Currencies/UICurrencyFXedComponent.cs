/*
 * Loads the icon frames of a currency and shows them with the amount once they have arrived. Setup
 * starts ShowAsync without waiting for it, and does nothing when no loader has been resolved.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Currencies;

/// <summary>An amount with the animated icon of its currency.</summary>
public sealed class UICurrencyFXedComponent : ContextedUiBehaviour
{
    [Authored]
    internal UiText _number = null!;

    [Authored]
    internal GenericRewardItem _genericRewardItem = null!;

    private CurrencyIconsLoader? _currencyIconsLoader;
    private int _latestRequest;

    /// <summary>Logs an error and changes nothing when the currency has no icon.</summary>
    public void Setup(string currencyUid, int number)
    {
        LazyInit();
        if (_currencyIconsLoader is { } loader)
            ShowAsync(loader, currencyUid, number).Forget();
    }

    protected override void InitWithContextInternal(IContext context) =>
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();

    private async Task ShowAsync(CurrencyIconsLoader loader, string currencyUid, int number)
    {
        // Overlapping calls are told apart by number: if request 2 starts while 1 is loading, 1
        // finds 2 in the field after its await and gives up, whichever load ends first.
        int request = ++_latestRequest;
        Sprite[] frames = await loader.LoadAndGetCurrencySpriteSheetSpritesAsync(currencyUid, logError: true);
        if (Destroyed || request != _latestRequest)
            return;

        if (frames.Length == 0)
        {
            QzvDebug.LogError(LogCat.Resources, "Couldn't find icons for currency: " + currencyUid);
            return;
        }

        // Frames and number change together, after the load, so an amount does not stand beside
        // the previous currency's icon.
        _genericRewardItem.Setup(frames);
        _number.Text = number.ToString(CultureInfo.InvariantCulture);
    }
}
