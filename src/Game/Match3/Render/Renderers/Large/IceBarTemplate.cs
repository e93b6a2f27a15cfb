/*
 * Builds the ice bar through the shared bar builder, which gets the art name.
 */
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "IceBarTile")]
internal static class IceBarTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Bar<IceBarLayerRenderer>("ice_bar");
}
