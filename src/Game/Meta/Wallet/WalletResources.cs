namespace Tilewind.Meta.Wallet;

/// <summary>What is shown like a currency but kept by the inventory.</summary>
public static class WalletResources
{
    /// <summary>Stars.</summary>
    public const string HardCurrency = "hard";

    public static bool IsStarCurrency(string currencyUid) => currencyUid == HardCurrency;
}
