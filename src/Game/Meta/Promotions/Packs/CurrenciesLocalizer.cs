/*
 * Writes an authored number into a text once the component starts, so a template can show amounts
 * that are not read from a product's row. Number gives plain digits, while the other types borrow
 * the format of a sample currency.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Writes a fixed amount of a pack's template in the player's language.</summary>
public sealed class CurrenciesLocalizer : ContextedUiBehaviour
{
    private const string EachTextId = "CURRENCY_EACH";

    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal LocalizationType _localizationType;

    [Authored]
    internal int _number = 3600;

    /// <summary>
    /// Null until the context is resolved. Number does not need it, and NumberXEach then falls back
    /// to the literal EACH.
    /// </summary>
    private ILocalizationManager? _localizedManager;

    public void Refresh() => _text.Text = _localizationType switch
    {
        LocalizationType.Number => _number.ToString(CultureInfo.InvariantCulture),
        LocalizationType.Time => Format(InventoryItems.InfLife),
        LocalizationType.NumberX => Format(InventoryBoosters.ShovelBooster),
        LocalizationType.NumberXEach =>
            $"{Format(InventoryBoosters.ShovelBooster)} {_localizedManager?.getLocalizedText(EachTextId) ?? "EACH"}",
        _ => throw new ArgumentOutOfRangeException(nameof(_localizationType), _localizationType, null),
    };

    protected override void InitWithContextInternal(IContext context) =>
        _localizedManager = context.Resolve<ILocalizationManager>();

    protected override void OnStarted()
    {
        // Resolves the manager before Refresh formats anything with it.
        LazyInit();
        Refresh();
    }

    private string Format(string currencyUid) => RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
        currencyUid, _number, _localizedManager, shortVersion: true, addXSignIfNeeded: true);
}
