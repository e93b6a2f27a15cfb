/*
 * Builds the chicken tile from one figure with three skins and a single idle clip, and names
 * separate clips for a tap, the preview and the info screen, the preview being the flying one.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "ChickenTile")]
internal static class ChickenTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ChickenLayerRenderer>((chicken, root) =>
    {
        chicken._skeleton = ui.TileFigure(root, "Chicken", "ChickenTile");
        chicken._idleAnimNames = ["idle"];
        chicken._skinNames = ["yellow", "blue", "pink"];
        chicken._tapFeedbackName = "tap";
        chicken._previewAnimName = "flying";
        chicken._visitorPreviewStateName = "InfoScreen";
    });
}
