/*
 * Checks which goal cells the assist expects a move to hit, and that the prediction leaves the
 * grid alone. Each test sets up a board and a set of goal coordinates, and Predict returns how
 * many of them the move would affect. The expected counts follow from the shape each booster
 * clears.
 */
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Tests.Match3.Assist;

public class PredictionTests
{
    /// <summary>
    /// On a 5 by 5 board a row breaker clears 5 cells, and a bomb in the corner what is left of its
    /// square, 3 * 3 = 9. Crossed breakers share one cell: 5 + 5 - 1 = 9. Breaker with bomb fits
    /// two rows and three columns around (1, 0): 10 + 15 - 6 = 19.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.RowBreaker, TileAsset.RowBreaker, PossibleMoveType.DoubleTap, 5)]
    [InlineData(TileAsset.Bomb, TileAsset.Bomb, PossibleMoveType.DoubleTap, 9)]
    [InlineData(TileAsset.ColorBomb, TileAsset.ColorBomb, PossibleMoveType.DoubleTap, 0)]
    [InlineData(TileAsset.RowBreaker, TileAsset.ColumnBreaker, PossibleMoveType.LineBreaker, 9)]
    [InlineData(TileAsset.RowBreaker, TileAsset.Bomb, PossibleMoveType.LineBreaker, 19)]
    [InlineData(TileAsset.ColorBomb, TileAsset.Bomb, PossibleMoveType.ColorBomb, 24)]
    public void Boosters_reach_the_goals_they_would_hit(TileAsset first, TileAsset second, PossibleMoveType type, int reached)
    {
        Grid grid = Boards.Of(".....", ".....", ".....", ".....", ".....");
        CoordsSet goals = new();
        foreach (Cell cell in grid.Cells)
        {
            cell.Add(CellState.BackOne);
            cell.BackgroundCount = 1;
            goals.Add(cell.Coords);
        }

        Cell firstCell = grid.GetCell(new Coords(0, 0))!;
        Cell secondCell = type == PossibleMoveType.DoubleTap ? firstCell : grid.GetCell(new Coords(1, 0))!;
        grid.Put(secondCell.Coords, second);
        // The first booster goes down last: for a double tap both cells are the same, and this
        // tile replaces the other.
        grid.Put(firstCell.Coords, first);

        Assert.Equal(reached, Predict(grid, new PossibleMove(firstCell, secondCell, matches: null, type), goals));
    }

    [Fact]
    public void Predicted_damage_leaves_the_board_as_it_was()
    {
        Grid grid = Boards.Of("...", "111");
        Tile box = grid.Put(
            new Coords(1, 1),
            TileAsset.Soda,
            TileKinds.None,
            (TileParamEnum.SodaColors, 1),
            (TileParamEnum.SodaBottlesCount, 1));
        MatchSet matches = new();
        SearchMatchesSystem.FindMatchForCell(grid, grid.Cells[0], matches);

        Assert.Equal(1, Predict(grid, new PossibleMove(grid.Cells[0], grid.Cells[1], matches), new CoordsSet(new Coords(1, 1))));
        // The same tile instance with its parameter still at 1 shows that the predicted hit was
        // not carried out.
        Assert.Same(box, grid.GetCell(new Coords(1, 1))!.Tile);
        Assert.Equal(1, box.GetParam(TileParamEnum.SodaColors));
    }

    /// <summary>
    /// The assist adds the cells it finds to the set passed in; its return value is not used, only
    /// the size of that set.
    /// </summary>
    private static int Predict(Grid grid, PossibleMove move, CoordsSet goals)
    {
        MechanicTargetingManager targeting = new();
        targeting.Init(grid, new GoalsSystem());
        CoordsSet affected = new();
        new AssistSystem().HasAffectedGoalCoords(grid, move, targeting, goals, affected, []);
        return affected.Count;
    }
}
