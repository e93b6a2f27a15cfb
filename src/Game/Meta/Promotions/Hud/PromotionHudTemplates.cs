/*
 * Builds, by template name, the views that PromotionHudViewHandler copies into a promotion's side
 * button. Offer makes one icon with a countdown under it; Basket makes an icon for each basket
 * category, with a number of days in the countdown's place. Both give the root the size of a HUD
 * button, because the handler takes its own size from it, and put the view on the root, where the
 * handler looks for it.
 */
using System.Numerics;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>The pictures on the promotions' side buttons.</summary>
[TemplateFamily]
internal static class PromotionHudTemplates
{
    private const float IconSize = 112;
    private const float PlateWidth = 148;

    private static readonly Vector2 s_iconPlace = new(0, 10);
    private static readonly Vector2 s_platePlace = new(0, -68);

    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        ["promo_starter_hud"] = static ui => Offer(ui, "chest"),
        ["promo_explorer_hud"] = static ui => Offer(ui, "chest-blue"),
        ["promo_double_hud"] = static ui => Offer(ui, "promo-double"),
        ["promo_weekend_hud"] = static ui => Offer(ui, "chest-purple"),
        ["promo_sale_hud"] = static ui => Offer(ui, "promo-sale"),
        ["promo_treasure_hud"] = static ui => Offer(ui, "chest-gold"),
        ["promo_basket_bronze_hud"] = static ui => Basket(ui, "basket_bronze"),
        ["promo_basket_silver_hud"] = static ui => Basket(ui, "basket_silver"),
    };

    public static IEnumerable<string> Names => s_builders.Keys;

    /// <summary>
    /// Throws KeyNotFoundException for a name that is not in Names.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    private static SceneObject Offer(UiBuilder ui, string picture)
    {
        SceneObject root = ui.Root(size: HudButtonLook.Size);
        ui.Icon(root, "Icon", picture, IconSize, s_iconPlace);
        UiText time = ui.Plate(root, "Countdown", "", PlateWidth, s_platePlace);
        var timer = time.Transform.Parent!.SceneObject.Add<UITimerComponent>(added => added._timeText = time);
        root.Add<PromotionHudView>(view => (view._timer, view._staticNotifier) = (timer.ForPromotion(), AddBadge(ui, root)));
        return root;
    }

    private static SceneObject Basket(UiBuilder ui, string basketUid)
    {
        SceneObject root = ui.Root(size: HudButtonLook.Size);

        // This offer never ends, so it gives way to every other button.
        root.Add<SlotProvider>(static slot => slot.SlotUid = "basket_offer");
        // Added after SlotProvider on purpose: the handler asks the object for one ISlotProvider,
        // and the earlier component has to answer.
        root.Add<BasketPromotionHudView>(view =>
        {
            (view._basketUid, view._overrideElementType) = (basketUid, TutorialElements.PromoBasket);
            // The holders follow the order of the enum's values and lie on top of each other at
            // one place. A category named Bronze would take the picture basket-bronze.
            view._basketCategoryHolders =
            [
                .. Enum.GetNames<BasketCategory>().Select(
                    kind => ui.Icon(root, kind, "basket-" + kind.ToLowerInvariant(), IconSize, s_iconPlace).SceneObject),
            ];
            UiText days = ui.Plate(root, "Days", "", 116, s_platePlace);
            // Moved right of the plate's middle to leave room for the calendar at -28.
            days.Rect.AnchoredPosition = new Vector2(22, 0);
            ui.Icon(days.Transform.Parent!.SceneObject, "Calendar", "promo-calendar", 46, new Vector2(-28, 3));
            view._daysNumberTexts = [days];
            view._staticNotifier = AddBadge(ui, root);
        });
        return root;
    }

    /// <summary>
    /// Returns the object around the "!" text, so that PromotionHudView.Refresh hides the whole
    /// badge and not just its mark.
    /// </summary>
    private static SceneObject AddBadge(UiBuilder ui, SceneObject root) =>
        ui.Badge(root, "New", "!", 54, new Vector2(50, 54)).Transform.Parent!.SceneObject;
}
