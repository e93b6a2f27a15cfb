using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Wallet;

/// <summary>The order in which currencies are shown.</summary>
public static class CurrenciesPriorityProvider
{
    public static readonly IReadOnlyList<string> CurrenciesByPriority =
    [
        WalletCurrencies.RegularCurrency,
        WalletCurrencies.LifeCurrency,
    ];

    /// <summary>Returns a currency's display order. Lower values come first.</summary>
    public static int GetPriorityOfCurrency(string currencyUid)
    {
        int index = CurrenciesByPriority.IndexOf(currencyUid);
        return index < 0 ? int.MaxValue : index;
    }
}
