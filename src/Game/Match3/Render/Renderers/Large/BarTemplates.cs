/*
 * Assembles the object tree that BarLayerRenderer moves, for any bar whose pictures share a name
 * prefix. The shaking object holds the content, which is rotated as a whole and holds the
 * segments, end and machine.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers.Kinds.Large;

namespace Tilewind.Match3.Render.Renderers.Large;

internal static class BarTemplates
{
    /// <param name="ui">The builder.</param>
    /// <param name="name">The beginning of the names of its pictures.</param>
    public static SceneObject Bar<TRenderer>(this UiBuilder ui, string name)
        where TRenderer : BarLayerRenderer, new() =>
        ui.TileLayer<TRenderer>((bar, root) =>
        {
            // Shaking and turning use separate objects, so the clip and the bar's rotation don't
            // overwrite each other.
            SceneObject shaken = ui.Object(root, "Bar", new Vector2(TileArt.Cell));
            bar.Animator = shaken.TileClips("BoxMoves");
            SceneObject content = ui.Object(shaken, "Content", new Vector2(TileArt.Cell));
            bar._content = (UiRect)content.Transform;
            // Machine and end take two cells of the longest bar, so a maximum of 5 would need 3
            // segments, nearest first.
            bar._segments =
            [
                .. Enumerable.Range(1, IceBarTileLayer.MAX_LENGTH - 2)
                    .Select(i => ui.TilePicture(content, $"Segment{i}", $"{name}_segment")),
            ];
            bar._end = ui.TilePicture(content, "End", $"{name}_end", order: 1);
            WorldSprite machine = ui.TilePicture(content, "Machine", $"{name}_machine", order: 2);
            // The machine turns with the content, so the renderer needs its rectangle to turn it
            // back upright.
            bar._bucket = (UiRect)machine.Transform;
            bar._shrinkTime = 0.4f;
        });
}
