using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>The tiles of the offers in the store's carousel.</summary>
[TemplateFamily]
internal static class PackTileTemplates
{
    private const float RightMiddle = 190;

    private static readonly Vector2 s_size = new(894, 414);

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
        SceneObject card = ui.Piece(root, "Card", "card-offer", s_size, scale: 1).SceneObject;
        SceneObject stage = ui.Object(card, "Stage", s_size - new Vector2(28, 38), new(0, 5));
        stage.Add<UiClip>(static clip => clip.Radius = 32);
        ui.Rays(stage, 720, new(-240, 0));
        ui.Icon(stage, "Coins", "coin-heap-3", 190, new(-135, -50));
        ui.Icon(stage, "Picture", picture, 270, new(-265, 10));

        LookButton buy = ui.Button(card, "BuyButton", "", new(290, 98), new(RightMiddle + 78, -130));
        root.Add<IapPromotionView>(view =>
        {
            (view._storeItemUid, view._sortOrder, view._buttons) = (product, sortOrder, [buy]);
            view._labels = new ProductLabels
            {
                _storeItemName = ui.Label(card, "Name", "", TextStyle.Gold, new(460, 70), new(RightMiddle, 145)).Localized(),
                _priceText = buy.Label,
                _discountPriceText = ui.FormerPrice(card, TextStyle.Counter with { Size = 36 }, new(RightMiddle - 150, -128)),
                _discountBadge = ui.Discount(card, "Discount", 190, new(-320, 158)),
            };
            view._unifiedPackContentView =
                ui.PackChips(card, new(482, 150), new(RightMiddle - 6, 18), new(154, 66), isCentred: true);
            view._timer = ui.Timer(card, "Countdown", 220, new(-250, -148)).ForPromotion();
        });
        return root;
    }
}
