/*
 * Gives overlay templates a common frame: a root with a world canvas, the view on that root and
 * the view's main picture below it. A template's Build calls Overlay, and its furnish callback can
 * hang more pictures or a figure on the same root.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Builds the parts that all cell overlay templates share.</summary>
internal static class CellOverlayTemplates
{
    /// <summary>An overlay with a place of its own in the drawing order.</summary>
    public static SceneObject Overlay<TView>(
        this UiBuilder ui,
        CellOverlayType type,
        string picture,
        Action<TView, SceneObject>? furnish = null)
        where TView : CellOverlayView, new()
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        root.Add<UiCanvas>(static canvas => (canvas.Mode, canvas.OverridesOrder) = (CanvasMode.World, true));
        root.Add<TView>(view =>
        {
            view.OverlayType = type;
            view.SpriteRenderer = ui.OverlayPicture(root, "Picture", picture);
            // Runs last, so it can count on the overlay type and the main picture being set.
            furnish?.Invoke(view, root);
        });
        return root;
    }

    /// <summary>The overlay's view gives it its size.</summary>
    public static WorldSprite OverlayPicture(this UiBuilder ui, SceneObject parent, string name, string picture) =>
        ui.Object(parent, name, new Vector2(100), Vector2.Zero)
            .Add<WorldSprite>(image => image.Sprite = picture.Length == 0 ? null : TileArt.Picture(picture));

    public static SkeletonView OverlayFigure(this UiBuilder ui, SceneObject parent, string rig) =>
        ui.Object(parent, "Figure").Add<SkeletonView>(view =>
        {
            // Without a content folder the rig stays null, but the figure is still built.
            view.Rig = BuiltInContent.Folder?.ReadRig(rig);
            view.CatchesPointer = false;
        });
}
