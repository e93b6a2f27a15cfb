/*
 * Assembles the carousel of a modal and the card of a single banner. BannerCard builds the parts
 * that cards share, stores them in the view and then lets the caller's build step add the rest.
 * BannerText, BannerTimer and BannerDiscount add optional pieces to a card, at places measured
 * from its middle.
 */
using System.Numerics;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Buttons;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Builds the banner carousel and the card of a banner.</summary>
internal static class BannerLook
{
    /// <summary>The middle of the room between the picture and the button.</summary>
    public static readonly Vector2 DetailsPlace = new(-18, -34);
    /// <summary>
    /// Around DetailsPlace this spans x from -238 to 202, just short of the button's left edge at
    /// 324 - 112 = 212.
    /// </summary>
    public static readonly Vector2 DetailsSize = new(440, 104);
    public static readonly Vector2 PicturePlace = new(-346, 0);

    private static readonly Vector2 s_carousel = new(960, 324);
    private static readonly Vector2 s_card = new(924, 232);

    public static BannerContainer Banners(this UiBuilder ui, SceneObject parent, BannerPlacement placement, Vector2 at)
    {
        // Five replaces the container's default of four, and includes a built-in banner.
        BannerContainer carousel = ui.Carousel<BannerContainer>(ui.Object(parent, "Banners", s_carousel, at));
        (carousel._bannerPlacement, carousel._targetBannersNumber) = (placement, 5);
        return carousel;
    }

    /// <summary>A card with a title and one button. A tap anywhere on it counts.</summary>
    /// <param name="build">Is given the view, the card and the button's label.</param>
    public static SceneObject BannerCard<TView>(
        this UiBuilder ui, int sortOrder, string ground, string buttonTextId, Action<TView, SceneObject, UiText> build)
        where TView : BannerView, new()
    {
        // The view goes on this root and not on the card, because Banner and BannerContainer look
        // for BannerView on the prefab's root.
        SceneObject root = ui.Root();
        SceneObject card = ui.Piece(root, "Card", ground, s_card, new(0, -12), scale: 1).SceneObject;
        // At 896 by 194 the stage is smaller than the card. Its clip cuts the rays, which at 480
        // would reach past the card's height of 232.
        SceneObject stage = ui.Object(card, "Stage", s_card - new Vector2(28, 38), new(0, 5));
        stage.Add<UiClip>(static clip => clip.Radius = 32);
        ui.Rays(stage, 480, PicturePlace);

        UiText title = ui.Label(
            card, "Title", "", TextStyle.Gold with { Size = 46 }, new(660, 64), new(96, 52), TextAlignment.MiddleLeft);
        // Without a text id the button is a primary one, and the build step can write its label.
        ButtonKind kind = buttonTextId.Length == 0 ? ButtonKind.Primary : ButtonKind.Secondary;
        LookButton button = ui.Button(card, "BannerButton", buttonTextId, new(224, 98), new(324, -36), kind);
        card.Add<ButtonSound>();
        root.Add<TView>(view =>
        {
            (view._sortOrder, view._title, view._titleHolder) = (sortOrder, title.Localized(), title.SceneObject);
            view._actionButtons = [button, card.Add<UiButton>()];
            // Runs after the shared fields are set, so a build step may read or replace them.
            build(view, card, button.Label!);
        });
        return root;
    }

    /// <summary>
    /// The text is 420 wide around x = -24, so it runs from -234 to 186 and keeps 26 clear of the
    /// button.
    /// </summary>
    public static void BannerText(this UiBuilder ui, SceneObject card, string textId) => ui.Paragraph(
        card,
        "Text",
        textId,
        TextStyle.Tip with { Size = 34, Edge = LookColors.ShadeEdge },
        DetailsSize - new Vector2(20, 0),
        DetailsPlace - new Vector2(6, 0),
        TextAlignment.MiddleLeft).BalancesLines = true;

    public static TimerPromotionView BannerTimer(this UiBuilder ui, SceneObject card) =>
        ui.Timer(card, "Countdown", 220, new(324, 112)).ForPromotion();

    public static DiscountBadge BannerDiscount(this UiBuilder ui, SceneObject card) =>
        ui.Discount(card, "Discount", 180, new(-346, 110));
}
