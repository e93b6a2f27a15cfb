/*
 * Builds the wall overlay's template: a WallOverlayView set up with the name "wall".
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.WallOverlay))]
internal static class WallOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<WallOverlayView>(CellOverlayType.WallOverlay, "wall");
}
