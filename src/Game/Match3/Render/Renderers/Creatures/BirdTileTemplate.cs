/*
 * Builds the bird tile from one figure and names its spawn, tap and info clips; the preview name
 * stays empty, so PlayPreview just unhides the bird.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "BirdTile")]
internal static class BirdTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BirdLayerRenderer>((bird, root) =>
    {
        bird._skeleton = ui.TileFigure(root, "Bird", "BirdTile");
        bird._spawnAnimName = "spawn";
        bird._tapFeedbackName = "tap";
        bird._visitorPreviewStateName = "InfoScreen";
    });
}
