/*
 * Builds the plain overlay, which gets its sprite from the layer in StandardOverlayView.Init.
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.StandardOverlay))]
internal static class StandardOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<StandardOverlayView>(CellOverlayType.StandardOverlay, "");
}
