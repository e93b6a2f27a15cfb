/*
 * Builds the bee tile from one figure and names its clips and its three skins; the idle names are
 * a list, here with a single entry.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "BeeTile")]
internal static class BeeTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BeeLayerRenderer>((bee, root) =>
    {
        bee._skeleton = ui.TileFigure(root, "Bee", "BeeTile");
        bee._idleAnimNames = ["Main"];
        bee._skinNames = ["honey", "sky", "rose"];
        bee._tapFeedbackName = "Match";
        bee._visitorPreviewStateName = "InfoScreen";
    });
}
