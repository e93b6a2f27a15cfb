using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Tests.Levels;

namespace Tilewind.Tests.Match3.Render;

public class TileRevealerTests
{
    [Fact]
    public void The_first_tiles_come_into_sight_within_their_columns()
    {
        using PlayStage level = new(rows: ["  4  ", "34234", "11314", "42342", "23423"], dropsTilesIn: true);
        IGridController places = level.Get<IGridController>();
        int seenTiles;
        do
        {
            level.Stage.Step();
            seenTiles = 0;
            foreach (Cell cell in level.Game.Grid!.Cells)
            {
                if (level.Get<TileController>().GetExistingTileView(cell.Tile!.Id) is not TileView view
                    || !view.SceneObject.ActiveInHierarchy
                    || view.Transform.LocalScale.X < 0.5f)
                    continue;

                float highest = cell.Coords.X == 2 ? 4.5f : 3.5f;
                Assert.InRange(view.Transform.LocalPosition.Y, 0, places.ToLocalPosition(new Vector2(0, highest)).Y);
                seenTiles += view.Transform.LocalScale == Vector3.One ? 1 : 0;
            }
        }
        while (level.Game.IsInputLocked);

        Assert.Equal(21, seenTiles);
    }
}
