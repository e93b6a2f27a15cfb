/*
 * Builds the bag's skeleton figure and hands it to the renderer, whose clip names and cutoff keep
 * their defaults.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "MoneyBag")]
internal static class MoneyBagTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<MoneyBagLayerRenderer>((bag, root) =>
        bag._skeleton = ui.TileFigure(root, "Bag", "MoneyBagTile"));
}
