/*
 * Builds the invisible wall on the view class that breakable walls use too, with its own overlay
 * type and no furnishing.
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Keeps tiles apart without being seen.</summary>
[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.InvisibleWallOverlay))]
internal static class InvisibleWallOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<WallOverlayView>(CellOverlayType.InvisibleWallOverlay, "");
}
