/*
 * Checks the board itself: its size limit, its copies and snapshots, the cells that large tiles
 * cover, falling, colour counts and the spread of sand. Boards are written with the top row first,
 * while row 0 is the lowest. Copies come in two kinds, a full one that is independent and a trial
 * one that shares cells, and the tests pin down which is which.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Tests.Match3.Model;

public class GridTests
{
    /// <summary>
    /// The width 14 is cut to 11. Row 9 lies just above the nine rows 0 to 8, so TryGetCell does
    /// not find the cell although Contains accepts the place; the two are not interchangeable.
    /// </summary>
    [Fact]
    public void A_board_is_never_larger_than_eleven_cells()
    {
        Grid grid = new(14, 9, 0);
        grid.CreateCell(new Coords(10, 9));

        Assert.Equal((11, 9), (grid.Width, grid.Height));
        Assert.False(grid.TryGetCell(new Coords(10, 9), out _));
        Assert.True(grid.Contains(new Coords(10, 9)));
    }

    [Fact]
    public void A_copy_shares_nothing_with_its_board()
    {
        Grid grid = Boards.Of("12 3", "3.45");
        grid.GetCell(new Coords(1, 0))!.AddWall(CardinalDirections.N);

        Grid copy = grid.Clone();
        Assert.Equal(grid.Cells.Select(cell => cell.ToString()), copy.Cells.Select(cell => cell.ToString()));

        // Changes a wall and a colour on the copy only. The wall was added to [1,0] towards the
        // north, and the original is asked for it from the cell above.
        copy.GetCell(new Coords(1, 0))!.RemoveWall(CardinalDirections.N);
        copy.GetCell(Coords.Zero)!.Tile!.Kind = TileKinds.White;
        Assert.True(grid.HasWallBetween(new Coords(1, 1), new Coords(1, 0)));
        Assert.Equal(TileKinds.Blue, grid.GetCell(Coords.Zero)!.Tile!.Kind);
    }

    /// <summary>
    /// Cells with a known colour are the very same objects on both boards, so changing one on the
    /// trial board changes the real board too. Only cells whose tile is still undefined may be
    /// altered freely.
    /// </summary>
    [Fact]
    public void On_a_trial_board_only_undefined_tiles_are_its_own()
    {
        Grid grid = Boards.Of("12");
        grid.Cells[1].Tile!.Kind = TileKinds.Undefined;

        Grid trial = grid.DefinitionAttemptClone();

        Assert.Same(grid.Cells[0], trial.GetCell(Coords.Zero));
        Assert.NotSame(grid.Cells[1], trial.GetCell(new Coords(1, 0)));
    }

    [Fact]
    public void A_snapshot_brings_the_board_back()
    {
        Grid grid = Boards.Of("12 3", "3.45");
        grid.Cells[0].DestructibleWalls = new DestructibleWalls { DestructibleWall = new DestructibleWall[4] };
        grid.Put(new Coords(0, 1), TileAsset.Sheep);

        // Starts with another size on purpose, because reading has to replace the dimensions as
        // well as the cells.
        Grid read = new(1, 1, 0);
        read.FromDto(grid.ToDto());

        Assert.Equal((4, 2, grid.TilesSpawnedCount), (read.Width, read.Height, read.TilesSpawnedCount));
        Assert.Equal(grid.Cells.Select(cell => cell.ToConsole()), read.Cells.Select(cell => cell.ToConsole()));
    }

    /// <summary>
    /// Without a turn, a squid grows right and up from its main cell, but a shelf grows down. A
    /// gondola or bar follows its angle: 0 goes right, 90 up, 180 left and -90 down, so the gondola
    /// of size 2 by 1 at 180 covers [1,1] and [0,1].
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Squid, 2, 2, TileParamEnum.None, 0, "[1,1] [1,2] [2,1] [2,2]")]
    [InlineData(TileAsset.Gondola, 2, 1, TileParamEnum.GondolaOrientation, 0, "[1,1] [2,1]")]
    [InlineData(TileAsset.Gondola, 1, 2, TileParamEnum.GondolaOrientation, 90, "[1,1] [1,2]")]
    [InlineData(TileAsset.Gondola, 2, 1, TileParamEnum.GondolaOrientation, 180, "[1,1] [0,1]")]
    [InlineData(TileAsset.IceBar, 1, 2, TileParamEnum.IceBarOrientation, -90, "[1,1] [1,0]")]
    [InlineData(TileAsset.Shelf, 1, 2, TileParamEnum.None, 0, "[1,1] [1,0]")]
    public void A_large_tile_covers_its_cells(
        TileAsset asset,
        int sizeX,
        int sizeY,
        TileParamEnum orientation,
        int angle,
        string covered)
    {
        Grid grid = Boards.Of("....", "....", "....");
        Coords main = new(1, 1);
        grid.Put(main, asset, TileKinds.None, (TileParamEnum.SizeX, sizeX), (TileParamEnum.SizeY, sizeY), (orientation, angle));

        grid.RefrehsAllCellsMultisizeCaches();

        Assert.Equal(covered, string.Join(' ', grid.GetCell(main)!.ReferencedCells.Select(cell => cell.Coords)));
        // Counts over the whole board, so a stray reference in a cell that is not covered would
        // show up.
        Assert.Equal(grid.GetCell(main)!.ReferencedCells.Count, grid.Cells.Count(cell => cell.HasMultiSizeCellReference()));
    }

    /// <summary>
    /// The column is, from the top, a cell at 3, a hole at 2, water at 1 and a cell at 0, so a fall
    /// from 3 ends at 0 and skips 2 places. Going north from the top cell gives [0,4], which is off
    /// the board, so callers have to check the result.
    /// </summary>
    [Fact]
    public void Tiles_fall_through_holes_and_over_water()
    {
        Grid grid = Boards.Of(".", " ", ".", ".");
        grid.GetCell(new Coords(0, 1))!.Add(CellState.Water);

        Assert.Equal(new Coords(0, 0), new Coords(0, 3).GoSouthDirectionExtruded(grid, out int gap));
        Assert.Equal(2, gap);
        Assert.Equal(new Coords(0, 3), new Coords(0, 0).GoNorthDirectionExtruded(grid));
        Assert.Equal(new Coords(0, 4), new Coords(0, 3).GoNorthDirectionExtruded(grid));
    }

    [Fact]
    public void Colours_come_by_their_number_then_as_met()
    {
        // The bomb takes the place of the 5 at the lower left. That leaves three 3s, two 5s and
        // one each of 1 and 2, and in the bottom row the 1 is met before the 2.
        Grid grid = Boards.Of("5533", "5132");
        grid.Put(new Coords(0, 0), TileAsset.Bomb);

        Assert.Equal(
            [TileKinds.Blue, TileKinds.Purple, TileKinds.Green, TileKinds.Yellow],
            grid.GetTopTileKinds(checkIfColorBombTargetable: true));
    }

    [Fact]
    public void Sand_spreads_by_the_seed_unless_some_was_destroyed()
    {
        Grid grid = Boards.Of("123", "456", "123");
        grid.Put(new Coords(1, 1), TileAsset.Sand);

        // Resetting the seed before each call makes the random choice repeatable; without the
        // second reset the two targets could differ.
        RandomSystem.Reset(5);
        Cell target = grid.SandHandler.PostProcessHandleGrowSandLogic(grid)!;
        RandomSystem.Reset(5);
        Assert.Same(target, grid.SandHandler.PostProcessHandleGrowSandLogic(grid));
        Assert.True(CoordsHelper.IsAdjacent(target.Coords, new Coords(1, 1)));

        // The mark holds back one call only: the next one returns null and uses it up, and the one
        // after that picks a target again.
        grid.SandHandler.MarkSandWasDestroyedThisTurn();
        Assert.Null(grid.SandHandler.PostProcessHandleGrowSandLogic(grid));
        Assert.NotNull(grid.SandHandler.PostProcessHandleGrowSandLogic(grid));
    }
}
