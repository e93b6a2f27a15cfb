/*
 * Checks the rules by which a cell keeps its state flags, layer counts and goals in step. Most
 * tests set up a lone cell by hand; the damage test needs a one-cell board, because the answer
 * also depends on the tile and the grid. Errors are read from a TestStage that is opened before
 * the cell is touched.
 */
using Engine.Testing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3.Model;

public class CellTests
{
    /// <summary>
    /// Two layers reduced to one turn BackDouble into BackOne. In the last case the ivy count is
    /// zero, so the ivy flag goes while the background flag beside it stays.
    /// </summary>
    [Theory]
    [InlineData(CellState.BackDouble, 1, CellState.BackOne)]
    [InlineData(CellState.BackDouble, 0, CellState.None)]
    [InlineData(CellState.Petal, 0, CellState.None)]
    [InlineData(CellState.FlagEnd, 0, CellState.None)]
    [InlineData(CellState.Ivy | CellState.BackOne, 0, CellState.BackOne)]
    public void Flags_follow_the_layers_that_are_left(CellState before, int layers, CellState after)
    {
        Cell cell = new(Coords.Zero) { State = before, BackgroundCount = layers };

        cell.UpdateCellBackgroundState();

        Assert.Equal(after, cell.State);
    }

    /// <summary>
    /// A plain tile shields the background from a bomb, but a colour bomb does not, except against
    /// PropellerCombo. Ivy is hit from a neighbouring cell even under a tile, and the busy flag
    /// blocks a hit that would otherwise count.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Undefined, CellState.BackOne, DamageSource.Bomb, true)]
    [InlineData(TileAsset.Undefined, CellState.BackOne, DamageSource.Adjacent, false)]
    [InlineData(TileAsset.Simple, CellState.BackOne, DamageSource.Bomb, false)]
    [InlineData(TileAsset.Simple, CellState.Ivy, DamageSource.Adjacent, true)]
    [InlineData(TileAsset.ColorBomb, CellState.BackOne, DamageSource.Bomb, true)]
    [InlineData(TileAsset.ColorBomb, CellState.BackOne, DamageSource.PropellerCombo, false)]
    [InlineData(TileAsset.Simple, CellState.Ivy | CellState.InvinvibleWhileBusy, DamageSource.Bomb, false)]
    public void A_cell_takes_what_its_tile_leaves_it(TileAsset asset, CellState state, DamageSource damage, bool isDamaged)
    {
        Grid grid = Boards.Of(".");
        Cell cell = grid.Cells[0];
        cell.State = state;
        cell.BackgroundCount = 1;
        // Undefined stands for a cell on which no tile is put.
        if (asset != TileAsset.Undefined)
            grid.Put(Coords.Zero, asset, TileKinds.Red);

        Assert.Equal(isDamaged, cell.CanCellReceiveDirectDamage(damage, grid, BoosterItem.None));
    }

    /// <summary>
    /// The walls count 2 + 1 = 3, with missing sides skipped. They are listed apart from the single
    /// background layer, not merged with it into 4.
    /// </summary>
    [Fact]
    public void Layers_count_for_their_goals()
    {
        Cell cell = new(Coords.Zero)
        {
            State = CellState.Petal | CellState.DestructibleWall | CellState.BackOne,
            DestructibleWalls = new() { DestructibleWall = [new() { Count = 2 }, null, new() { Count = 1 }, null] },
        };

        Assert.Equal(
            [new(GoalType.Petal, 1), new(GoalType.Backgrounds, 3), new(GoalType.Backgrounds, 1)],
            cell.GetAssistState());
    }

    [Fact]
    public void Removing_an_unexpected_state_is_reported()
    {
        using TestStage stage = new();
        Cell cell = new(Coords.Zero) { State = CellState.NotAcceptingTiles };

        // The report does not stop the removal: the flag is gone afterwards and exactly one error
        // is logged.
        cell.Remove(CellState.NotAcceptingTiles);

        Assert.Equal(CellState.None, cell.State);
        Assert.Contains("Not expected cell state removed: NotAcceptingTiles", Assert.Single(stage.Errors));
    }
}
