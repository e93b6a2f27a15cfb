/*
 * Builds the bowling box with two figures, the pins and the curtain that covers them, each two
 * cells in size.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "BowlingTile")]
internal static class BowlingTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BowlingLayerRenderer>((bowling, root) =>
    {
        SceneObject box = ui.Box(root, bowling);
        bowling._pins = ui.TileFigure(box, "Pins", "BowlingTile", cells: 2);
        bowling._curtain = ui.TileFigure(box, "Curtain", "BowlingCurtain", cells: 2);
        // Holds the whole box, so pins and curtain vanish together when the destruction begins.
        bowling._turnOffOnDestroy = [box];
        bowling._appearDelay = 0.1f;
        // The box is hidden at once, so only a short wait remains before the end is reported.
        bowling._destroyDuration = 0.1f;
    });
}
