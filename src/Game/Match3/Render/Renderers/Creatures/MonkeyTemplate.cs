/*
 * Builds the monkey layer from a single tile figure that the renderer animates, and sets the delay
 * before it appears to 0.1 seconds.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "Monkey")]
internal static class MonkeyTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<MonkeyLayerRenderer>((monkey, root) =>
    {
        monkey._skeleton = ui.TileFigure(root, "Monkey", "MonkeyTile");
        monkey._appearDelay = 0.1f;
    });
}
