/*
 * Builds the packs' store tiles in one layout, with s_tiles supplying what differs: the product,
 * the picture and the sort order. The picture and the coins stand around Left; the name, the
 * rewards and the price stand around Right. Build only wires the parts to an IapPromotionView,
 * whose Setup fills them later and leaves them as built when the product is not offered.
 */
using System.Numerics;
using Tilewind.Meta.Store;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>The tiles of the offers in the store's carousel.</summary>
[TemplateFamily]
internal static class PackTileTemplates
{
    private const float Left = -262;
    private const float Right = 166;

    private static readonly Vector2 s_size = new(StoreItemTemplates.Width, StoreItemTemplates.OfferHeight);

    /// <summary>
    /// The store lists the lowest SortOrder first, so the starter pack leads. The other three share
    /// 1, and this number does not decide their order among themselves.
    /// </summary>
    private static readonly Dictionary<string, (string Product, string Picture, int SortOrder)> s_tiles = new()
    {
        ["promo_starter_tile"] = (PromotionProducts.Starter, "chest", 0),
        ["promo_explorer_tile"] = (PromotionProducts.Explorer, "chest-blue", 1),
        ["promo_double_tile"] = (PromotionProducts.Double, "promo-double", 1),
        ["promo_weekend_tile"] = (PromotionProducts.Weekend, "chest-purple", 1),
    };

    public static IEnumerable<string> Names => s_tiles.Keys;

    public static SceneObject Build(UiBuilder ui, string name)
    {
        (string product, string picture, int sortOrder) = s_tiles[name];
        SceneObject root = ui.Root(size: s_size);
        ui.OfferCard(root, new(Left, 20));
        ui.Icon(root, "Picture", picture, StoreItemTemplates.OfferPictureSize, new(Left, StoreItemTemplates.OfferPictureRise));
        SceneObject slots = ui.PackSlots(root, new(Right, 22));
        // The pattern for both large and small rewards, as the content view below gets it twice.
        // It is switched off so that it does not show as an empty slot itself.
        CurrencySlot slot = ui.PackSlot(root, "Slot", "");
        slot.SceneObject.SetActive(false);

        LookButton buy = ui.Button(root, "BuyButton", "", new(310, 100), new(Right + 92, -122));
        root.Add<IapPromotionView>(view =>
        {
            (view._storeItemUid, view._sortOrder, view._buttons) = (product, sortOrder, [buy]);
            view._labels = new ProductLabels
            {
                _storeItemName = ui.Label(root, "Name", "", TextStyle.Gold, new(500, 76), new(Right, 138)).Localized(),
                _priceText = buy.Label,
                _discountPriceText = ui.FormerPrice(root, TextStyle.Counter with { Size = 40 }, new(Right - 158, -120)),
                _discountBadge = ui.Discount(root, "Discount", 200, new(-306, 198)),
            };
            view._unifiedPackContentView = slots.Add<UnifiedPackContentView>(content =>
            {
                // The regular currency has its own chip under the picture, apart from the slots on
                // the right.
                content._regularCurrencyText = ui.Chip(root, "Coins", "coin", "", new(250, 80), new(Left, -126));
                (content._root, content._largePrefab, content._smallPrefab) = (slots.Transform, slot, slot);
            });
            view._timer = ui.Timer(root, "Countdown", 220, new(310, 200)).ForPromotion();
        });
        return root;
    }
}
