/*
 * Builds the despawner overlay and gives its view a single "chevrons" picture to swing, besides
 * the main picture that Overlay adds.
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.DespawnerOverlay))]
internal static class DespawnerOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<DespawnerOverlayView>(
        CellOverlayType.DespawnerOverlay,
        "",
        (view, root) => view._arrowImages = [ui.OverlayPicture(root, "Arrows", "chevrons")]);
}
