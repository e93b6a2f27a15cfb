namespace Tilewind.Meta.Wallet;

/// <summary>Resources that are shown like currencies but kept by the inventory.</summary>
public static class WalletResources
{
    /// <summary>The id of stars.</summary>
    public const string HardCurrency = "hard";

    public static bool IsStarCurrency(string currencyUid) => currencyUid == HardCurrency;
}
