/*
 * Builds the pinata's skeleton figure and hands it to the renderer, whose clip names keep their
 * defaults.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Pinata")]
internal static class PinataTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<PinataLayerRenderer>((pinata, root) =>
        pinata._skeleton = ui.TileFigure(root, "Donkey", "PinataTile"));
}
