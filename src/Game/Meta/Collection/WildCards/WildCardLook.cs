/*
 * Assembles the scene objects of the token bar and the wild-card button in code and assigns the
 * created parts to the widgets' authored fields. Each method returns the widget on the holder
 * object, ready for its caller to place and drive.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Builds the token bar and the wild-card button.</summary>
internal static class WildCardLook
{
    /// <summary>The size of the wild card on the token bar.</summary>
    public const float ItemSize = 120;

    /// <summary>A bar with a token at its start and a wild card at its end.</summary>
    public static WildCardTokenProgressWidget TokenBar(this UiBuilder ui, SceneObject parent, float width, Vector2 at)
    {
        SceneObject holder = ui.Object(parent, "TokenBar", new(width, ItemSize), at);
        WildCardTokenProgressWidget widget = holder.Add<WildCardTokenProgressWidget>();
        widget._wildCardTokenButton = holder.Tappable();
        (widget._wctProgressBar, widget._wctProgressText) = ui.CountingBar(holder, "Bar", width, Vector2.Zero);
        ui.Icon(holder, "Token", "icon_wildcardtoken", 104, new(-width / 2, 0));
        // Children sit relative to the holder's middle, so with a width of 600 the token is
        // centred at x = -300 and the card at x = 300, each reaching half its size past the bar's
        // end.
        SceneObject card = ui.Object(holder, "WildCard", new(ItemSize), new(width / 2, 0));
        WildCardItem item = widget._wcOnProgressBar = card.Add<WildCardItem>();
        item._trailFX = ui.Glitter(card, "Trail", speed: 40, isTrail: true);
        item._shineFX = ui.Glitter(card, "Shine", speed: 220);
        ui.Icon(card, "Icon", "icon_wildcard", ItemSize);
        item._impactFX = ui.Burst(card, "Impact", speed: 420);
        return widget;
    }

    public static WildCardButtonWidget WildCardButton(this UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject holder = ui.Object(parent, "WildCardButton", new(136), at);
        WildCardButtonWidget widget = holder.Add<WildCardButtonWidget>();
        // One above the modal layer. The order counts only while the widget sets OverridesOrder,
        // which PutBack clears again.
        widget._canvas = holder.Add<UiCanvas>(static canvas => canvas.Order = CanvasOrder.Modals + 1);
        widget._shineEffect = ui.Glitter(holder, "Shine", speed: 260);
        widget._wildCardButton = ui.RoundButton(holder, "Button", "icon_wildcard", 136);
        return widget;
    }
}
