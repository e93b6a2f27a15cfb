/*
 * Builds the skunk layer: its figure, the smoke splash that accompanies each hit, and a delay of
 * 0.1 seconds before it appears.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "Skunk")]
internal static class SkunkTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SkunkLayerRenderer>((skunk, root) =>
    {
        skunk._skeleton = ui.TileFigure(root, "Skunk", "SkunkTile");
        skunk._attackParticles = ui.TileSplash(root, "smoke", "b8e05a", count: 8);
        skunk._appearDelay = 0.1f;
    });
}
