namespace Tilewind.Formats.Tables.Values;

/// <summary>What an entry of the store is.</summary>
public enum StoreItemType
{
    /// <summary>Sells a product.</summary>
    Market = 0,
    Virtual = 1,
    Pack = 2,
    VIP = 3,

    /// <summary>A plain view, such as a carousel or a basket.</summary>
    Generic = 99,
}
