/*
 * Builds the egg's images in the order in which the renderer picks them: level 1 shows egg_1.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Egg")]
internal static class EggTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<EggLayerRenderer>((egg, root) =>
        egg._images = ui.TileStack(root, "egg_1", "egg_2", "egg_3"));
}
