/*
 * Builds the gondola as a two-cell skeleton figure inside a content object.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "GondolaTile")]
internal static class GondolaTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<GondolaLayerRenderer>((gondola, root) =>
    {
        // The renderer shifts this object by half a cell to centre the boat, while the root keeps
        // its own position.
        SceneObject content = ui.Object(root, "Content", new Vector2(TileArt.Cell));
        gondola.Content = (UiRect)content.Transform;
        gondola._skeleton = ui.TileFigure(content, "Boat", "GondolaTile", cells: 2);
    });
}
