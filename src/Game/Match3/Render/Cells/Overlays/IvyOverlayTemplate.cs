/*
 * Builds the ivy overlay from an animated figure and sets the sound that IvyOverlayView plays with
 * its reactions to tiles.
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.IvyOverlay))]
internal static class IvyOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<IvyOverlayView>(
        CellOverlayType.IvyOverlay,
        "",
        (view, root) =>
        {
            view._sk = ui.OverlayFigure(root, nameof(CellOverlayType.IvyOverlay));
            view._feedbackSoundUid = "IvyFeedback";
        });
}
