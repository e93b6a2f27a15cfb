/*
 * Builds the melon as a stack whose order matters: with 2 hits left the renderer shows the first
 * two pictures.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Watermelon")]
internal static class WatermelonTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<WatermelonLayerRenderer>((melon, root) =>
        melon._images = ui.TileStack(root, "watermelon_1", "watermelon_2", "watermelon_3"));
}
