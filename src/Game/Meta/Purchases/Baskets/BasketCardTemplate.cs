/*
 * Builds a basket's store card in code and wires its pieces into the components that work with
 * them. Build creates the root, adds IAPBasketView for the title, price and purchase states, and
 * lets FillSummary lay out a BasketSummary on the same root. A holder on the root then points to
 * the view.
 */
using System.Numerics;
using Tilewind.Meta.Store;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>A basket's entry in the store.</summary>
[Template(Name)]
public static class BasketCardTemplate
{
    public const string Name = "BasketCard";

    private static readonly Vector2 s_size = new(StoreItemTemplates.Width, 280);
    /// <summary>
    /// The picture and the medals are both placed from this point, but the sale ribbon has its own,
    /// so moving the picture means moving the ribbon as well.
    /// </summary>
    private static readonly Vector2 s_picture = new(-316, 6);
    private static readonly Vector2 s_button = new(236, 96);
    private static readonly Vector2 s_action = new(300, -56);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject card = ui.Root(size: s_size);
        ui.Piece(card, "Card", "row");
        var view = card.Add<IAPBasketView>();
        view._title =
            ui.Label(card, "Title", "", TextStyle.Heading, new(370, 60), new(-5, 84), TextAlignment.MiddleLeft).Localized();
        view._summary = card.Add<BasketSummary>(summary => FillSummary(ui, summary, card));

        ui.Label(card, "Total", "BASKET_TOTAL", TextStyle.Small, new(230, 40), new(300, 96));
        // Reward returns the amount's text; the element resized below is its parent.
        view._totalCoinsText = ui.Reward(card, "TotalCoins", "coin", "", 56, new(300, 44));
        ((UiRect)view._totalCoinsText.Transform.Parent!).SizeDelta = new Vector2(250, 64);
        (TextStyle.Amount with { Size = 46 }).ApplyTo(view._totalCoinsText);

        // The buy button, the claim button and the claimed mark share one size and place, so two
        // shown together would overlap.
        LookButton buy = ui.Button(card, "BuyButton", "", s_button, s_action);
        (view._notPurchasedState, view._priceText) = (buy, buy.Label!);
        view._readyToClaim = ui.Button(card, "ClaimButton", "GENERIC_COLLECT", s_button, s_action);
        view._claimed = ui.Object(card, "Claimed", s_button, s_action);
        // A child of the claimed mark, so it can be seen only while that mark is on.
        view._timer = ui.Timer(view._claimed, "Timer");
        view._debugHolder = ui.Icon(card, "ShortDays", "clock", 56, new(420, 120)).SceneObject;

        card.Add<IAPBasketViewHolder>(holder => holder._iapBasketView = view);
        return card;
    }

    private static void FillSummary(UiBuilder ui, BasketSummary summary, SceneObject card)
    {
        summary._picture = ui.LoadedIcon(card, "Basket", 220, s_picture);
        // The sums -316 - 76 and 6 - 80 put the medals at (-392, -74), below and left of the
        // picture's own point.
        summary._basketCategoryHolders = BasketTemplate.AddMedals(ui, card, 64, s_picture + new Vector2(-76, -80));
        summary._period =
            ui.Label(card, "Period", "", TextStyle.Label, new(370, 46), new(-5, 34), TextAlignment.MiddleLeft).Localized();
        summary._rewardComponent = ui.Rewards(card, "Rewards", new(130, 130), new(-130, -50), iconSize: 80);
        summary._specialRewardHolder = ui
            .Paragraph(
                card, "Extra", "BASKET_EXTRA", TextStyle.Name with { Size = 32 }, new(220, 90), new(62, -50),
                TextAlignment.MiddleLeft)
            .SceneObject;
        summary._saleRibbon = ui.SaleRibbon(card, at: new(-296, 132));
    }
}
