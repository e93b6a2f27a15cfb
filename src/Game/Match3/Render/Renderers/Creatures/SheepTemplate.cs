/*
 * Builds the sheep layer: its figure, the splashes for hits and for running off, and a 0.1 second
 * appear delay.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "Sheep")]
internal static class SheepTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SheepLayerRenderer>((sheep, root) =>
    {
        sheep._skeleton = ui.TileFigure(root, "Sheep", "SheepTile");
        sheep._hitParticles = ui.TileSplash(root, "puff", "ffffff", count: 8);
        // Both directions share one splash, so a change to it shows on either side.
        sheep._destroyLeftParticles = sheep._destroyRightParticles = ui.TileSplash(root, "puff", "e8d8c0", count: 5);
        sheep._appearDelay = 0.1f;
    });
}
