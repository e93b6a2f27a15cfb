/*
 * Builds the banana tile from one figure and gives it the same landing clip for spawning and for
 * taps, so both look alike.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "Banana")]
internal static class BananaTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BananaLayerRenderer>((banana, root) =>
    {
        banana._skeleton = ui.TileFigure(root, "Banana", "BananaTile");
        banana._tapFeedbackName = "Landing";
        banana._spawnAnimName = "Landing";
    });
}
