/*
 * Builds a 100 by 100 scene object whose WorldSprite gets no picture here, unlike the one in
 * BoardCellTemplate.
 */
using System.Numerics;

namespace Tilewind.Match3.Render.Cells;

[Template(Name)]
internal static class BoardCellImageTemplate
{
    public const string Name = "BoardCellImage";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        root.Add<WorldSprite>();
        return root;
    }
}
