/*
 * Plays the start of a level in which the tiles drop in, and looks at the views after every frame
 * until input is unlocked. The first test checks that no tile is seen above its column, the second
 * that boosters stand still in their cells from the start.
 */
using System.Numerics;
using Engine.Scene;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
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
            // Starts anew in each frame, so the number checked at the end is that of the last
            // frame alone.
            seenTiles = 0;
            foreach (Cell cell in level.Game.Grid!.Cells)
            {
                // Tiles without a view, hidden ones and those smaller than half their size do not
                // count as seen and may be anywhere.
                if (level.Get<TileController>().GetExistingTileView(cell.Tile!.Id) is not TileView view
                    || !view.SceneObject.ActiveInHierarchy
                    || view.Transform.LocalScale.X < 0.5f)
                    continue;

                // Column 2 has five cells and the others have four. The limit is the upper edge of
                // the top cell, half a cell above its centre: 4 + 0.5 or 3 + 0.5.
                float highest = cell.Coords.X == 2 ? 4.5f : 3.5f;
                Assert.InRange(view.Transform.LocalPosition.Y, 0, places.ToLocalPosition(new Vector2(0, highest)).Y);
                seenTiles += view.Transform.LocalScale == Vector3.One ? 1 : 0;
            }
        }
        while (level.Game.IsInputLocked);

        // One cell in the top row and four rows of five make 21, all at full size.
        Assert.Equal(21, seenTiles);
    }

    // On a board of this height, they come while most tiles still fall.
    [Fact]
    public void A_chosen_booster_appears_at_rest()
    {
        string[] rows = ["23423", "34234", "42342", "23423", "34234", "42342", "23423", "34234", "42342"];
        using PlayStage level = new(rows: rows, dropsTilesIn: true, chosenBoosters: ["linecrush", "bomb", "lightningstrike"]);
        IGridController places = level.Get<IGridController>();
        var boosters = new HashSet<int>();
        do
        {
            level.Stage.Step();
            // The rows hold simple tiles only, so any other asset is a chosen booster.
            foreach (Cell cell in level.Game.Grid!.Cells.Where(static cell => cell.Tile!.Asset != TileAsset.Simple))
            {
                boosters.Add(cell.Tile!.Id);
                Transform view = level.Get<TileController>().GetExistingTileView(cell.Tile.Id)!.Transform;
                // Checked in every frame in which the booster is in the grid, so it may neither
                // fall nor turn on its way in.
                Assert.Equal(places.ToLocalPosition(cell.Coords), new Vector2(view.LocalPosition.X, view.LocalPosition.Y));
                Assert.Equal(0, view.LocalAngle);
            }
        }
        while (level.Game.IsInputLocked);

        Assert.Equal(3, boosters.Count);
    }
}
