/*
 * Builds the hen tile from a figure and a feather splash. Both hang on the root, so the feathers
 * can fly on after the renderer has hidden the figure.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "HenTile")]
internal static class HenTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<HenLayerRenderer>((hen, root) =>
    {
        hen._skeleton = ui.TileFigure(root, "Hen", "HenTile");
        hen._layer2HitParticles = ui.TileSplash(root, "feather", "ffffff", count: 7);
        hen._spawnAnimName = "Appear";
        hen._tapFeedbackName = "Tap";
        hen._visitorPreviewStateName = "InfoScreen";
    });
}
