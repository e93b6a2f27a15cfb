using FBConfig;
using Tilewind.Meta.Purchases;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Finds the product that a promotion's template names.</summary>
internal static class ProductLookup
{
    /// <summary>Logs an error and returns null if the row or the store's product is missing.</summary>
    /// <param name="iapManager">Knows the products.</param>
    /// <param name="uid">The uid of the product's row.</param>
    /// <param name="seller">If given, the error for a missing row names it.</param>
    public static (IAPStoreMarketItemConfig Row, ProductData Product)? FindOffered(
        this IapManager iapManager, string uid, Component? seller = null)
    {
        IAPStoreMarketItemConfig row = iapManager.GetIapConfig(uid);
        string place = seller is null ? "" : " on prefab " + seller.Name;
        if (IapManager.IsDefaultOrNull(row))
            EngineLog.Error("IAPStoreMarketItemConfig is missing for " + uid + place);
        else if (iapManager.GetPurchasableItemByConfigId(uid) is { } product)
            return (row, product);
        else
            EngineLog.Error("Product is missing for: " + uid);

        return null;
    }
}
