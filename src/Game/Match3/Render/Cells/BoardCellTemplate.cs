using System.Numerics;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells;

/// <summary>The ground of a cell, which shows between the floor tiles.</summary>
[Template(Name)]
internal static class BoardCellTemplate
{
    public const string Name = "BoardCell";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        root.Add<WorldSprite>(static ground => ground.Sprite = TileArt.Picture("floor_back"));
        return root;
    }
}
