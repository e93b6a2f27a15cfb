/*
 * Builds three ice pictures, from ice_3 down to ice_1, and marks them by tag instead of handing
 * them to the renderer.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "IceCube")]
internal static class IceCubeTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<IceCubeLayerRenderer>((_, root) =>
    {
        foreach (SceneObject ice in ui.TileStack(root, "ice_3", "ice_2", "ice_1"))
            ice.Tag = SheetTileLayerViewBase.SheetLayerTag;
    });
}
