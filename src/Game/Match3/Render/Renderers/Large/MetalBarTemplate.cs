/*
 * Builds the metal bar through the shared bar builder, which gets the art name.
 */
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "MetalBarTile")]
internal static class MetalBarTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Bar<MetalBarLayerRenderer>("metal_bar");
}
