using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Purchases.Baskets;

[Template("BasketCard")]
internal static class BasketCardTemplate
{
    private static readonly Vector2 s_size = new(860, 760);
    private static readonly Vector2 s_button = new(360, 124);
    private static readonly Vector2 s_action = new(210, -285);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        SceneObject card = ui.Row(root, "Card", s_size).SceneObject;
        root.Add<IAPBasketView>(view =>
        {
            view._title = BasketTemplate.Localized(ui.Label(card, "Title", "", TextStyle.Amount, new(780, 80), new(0, 320)));
            view._summary = BasketTemplate.AddSummary(ui, card, new(0, 40));
            view._totalCoinsText = ui.Reward(card, "TotalCoins", "coin", "", at: s_action with { X = -240 });
            LookButton buy = ui.Button(card, "BuyButton", "", s_button, s_action);
            (view._notPurchasedState, view._priceText) = (buy, buy.Label!);
            view._readyToClaim = ui.Button(card, "ClaimButton", "GENERIC_COLLECT", s_button, s_action);
            view._claimed = ui.Object(card, "Claimed", s_button, s_action);
            view._timer = ui.Timer(view._claimed, "Timer");
        });
        return root;
    }
}
