namespace Tilewind.Meta.Store.Items;

/// <summary>The kind of an item row. The store shows only <see cref="Market"/> and <see cref="Generic"/> rows.</summary>
public enum StoreItemType
{
    Market = 0,
    Virtual = 1,
    Pack = 2,
    VIP = 3,
    Generic = 99,
}
