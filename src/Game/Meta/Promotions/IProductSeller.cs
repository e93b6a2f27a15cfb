using FBConfig;

namespace Tilewind.Meta.Promotions;

/// <summary>A component of a promotion's template that names a product.</summary>
public interface IProductSeller
{
    /// <summary>The uid of a row of <see cref="IAPStoreMarketItemConfig"/>.</summary>
    string StoreItemUid { get; }
}
