/*
 * Builds the penguin layer from one figure that starts in its "Idle" clip; nothing is set on the
 * renderer itself.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "Penguin")]
internal static class PenguinTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<PenguinLayerRenderer>((_, root) =>
        ui.TileFigure(root, "Penguin", "PenguinTile").StartClip = "Idle");
}
