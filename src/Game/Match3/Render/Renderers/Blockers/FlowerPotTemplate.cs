/*
 * Builds the pot's skeleton figure and hands it to the renderer, which plays the intro, reveal and
 * idle clips.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "FlowerPot")]
internal static class FlowerPotTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<FlowerPotLayerRenderer>((pot, root) =>
        pot._skeletalGraphic = ui.TileFigure(root, "Pot", "FlowerPotTile"));
}
