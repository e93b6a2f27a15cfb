/*
 * Builds the vase from a single figure and lets hits shake what stands in it; clip names stay at
 * the renderer's defaults.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Vase")]
internal static class VaseTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<VaseLayerRenderer>((vase, root) =>
    {
        vase._skeleton = ui.TileFigure(root, "Vase", "VaseTile");
        vase.AllowShakeOnHit = true;
    });
}
