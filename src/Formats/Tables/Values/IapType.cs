namespace Tilewind.Formats.Tables.Values;

/// <summary>What a product gives.</summary>
public enum IapType
{
    /// <summary>Coins.</summary>
    RegularCurrency = 0,
    PremiumCurrency = 1,

    /// <summary>An ordered list of currencies and items.</summary>
    Other = 2,
}
