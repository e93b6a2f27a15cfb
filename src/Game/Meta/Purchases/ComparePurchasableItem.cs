using FBConfig;

namespace Tilewind.Meta.Purchases;

/// <summary>Sorts products by the order of their rows, and null last.</summary>
internal sealed class ComparePurchasableItem(IReadOnlyDictionary<string, IAPStoreMarketItemConfig> rowsByStoreId)
    : IComparer<ProductData>
{
    public int Compare(ProductData? x, ProductData? y) =>
        x is null ? 1 : y is null ? -1 : rowsByStoreId[x.StoreSpecificId].Order - rowsByStoreId[y.StoreSpecificId].Order;
}
