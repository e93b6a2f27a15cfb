/*
 * Copies what the store shows from an item row, a market row and a product. Purchase passes the
 * product's id to the processor, which Init must have set before; StoreShelves does that before it
 * lists the entry.
 */
using FBConfig;
using Tilewind.Meta.Purchases;

namespace Tilewind.Meta.Store.Items;

/// <summary>An entry that sells a product for money.</summary>
public sealed class StoreIapItem : StoreItem
{
    private const string PurchaseSource = "store";

    private readonly ProductData _productData;

    public StoreIapItem(IAPStoreItemConfig row, IAPStoreMarketItemConfig market, ProductData product)
    {
        (Uid, Prefab, Predicate) = (row.ItemUid ?? "", row.Prefab, row.Predicate);
        (Name, Description, Icon, IconPrefab) = (market.Name, market.Description, market.Icon, market.IconPrefab);
        (_productData, LocalizedPrice) = (product, product.LocalizedPriceString);
        (Amount, Reward) = (market.Amount, market.RewardOrdered);

        // The discount id titles the ribbon, or the badge if there is a badge text, so one entry
        // never fills both.
        if (string.IsNullOrEmpty(market.SaleBadgeText))
            SaleRibbonTitle = market.DiscountOfId;
        else
            (SaleNumber, SaleTitle) = (market.SaleBadgeText, market.DiscountOfId);

        if (!string.IsNullOrEmpty(market.Category) && Amount >= 1)
            RewardDictionary = new() { [market.Category] = Amount };
    }

    /// <summary>The contents of a pack; null for plain coins.</summary>
    public IAPRewardOrdered? Reward { get; }

    public override void Purchase(Action? onSuccess, Action? onFailed)
    {
        // Set before the flow starts, so it holds the amount even after a failed purchase.
        BoughtAmount = Amount;
        IapPurchaseProcessor.Purchase(_productData.ID, new IapPurchaseParams
        {
            PurchaseSource = PurchaseSource,
            FlowCompletedCallback = onSuccess,
            FlowFailedCallback = onFailed,
            SkipClaim = true,
        });
    }
}
