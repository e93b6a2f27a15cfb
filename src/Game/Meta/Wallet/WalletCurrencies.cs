namespace Tilewind.Meta.Wallet;

/// <summary>The currencies that the wallet holds. Everything else is kept by the inventory.</summary>
public static class WalletCurrencies
{
    public const string RegularCurrency = "regular";
    public const string LifeCurrency = "life";
    public const string RegularCurrencyLocKey = "RESOURCE_REGULAR_NAME";
    public const string PremiumCurrencyLocKey = "RESOURCE_PREMIUM_NAME";

    public static readonly IReadOnlyList<string> CurrenciesUids = [RegularCurrency, LifeCurrency];

    public static bool IsCurrency(string currencyUid) => CurrenciesUids.Contains(currencyUid);
}
