/*
 * Checks where AutoBoosterInputFactory puts boosters that are given to the player, and which input
 * it makes for each. SetUp feeds the factory its priorities from JSON and a small booster table,
 * and has to run before a test asks for cells or inputs. The constructor fixes the shuffling,
 * which is static state of the factory, so that the results can be repeated.
 */
using System.Text;
using FBConfig;
using Tilewind.Content.Settings;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Match3.Simulation;

public class BoosterPlacementTests
{
    private readonly AutoBoosterInputFactory _factory = new();

    public BoosterPlacementTests()
    {
        // Every call gives a fresh generator with the same seed, so a shuffle does not depend on
        // how many came before it.
        AutoBoosterInputFactory.MakeShuffleRandom = static () => new Random(1);
    }

    [Fact]
    public void Boosters_go_where_they_cost_the_least()
    {
        // The lower left can make a line of three, the middle one of four; the top row is part of no move.
        Grid grid = Boards.Of("7575757575", "1242623426", "4115335362");
        SetUp();
        List<Cell> cells = AutoBoosterInputFactory.GetAppropriateCells(grid, useSpecialCheck: true, ordered: true);

        // The index of the first cell that would break a move. The cells before it cost nothing,
        // so it must be above 0; it would be -1 if no cell broke a move.
        int free = cells.FindIndex(cell => !AutoBoosterInputFactory.IsCellAppropriateAndNotBreakingMoves(grid, cell));
        // This 1 belongs to the line of three that forms when the 1 at (0, 1) moves down to (0,
        // 0).
        int three = cells.IndexOf(grid.GetCell(new Coords(1, 0))!);
        // This 3 belongs to the line of four that forms when the 3 at (6, 1) moves down between
        // its neighbours.
        int four = cells.IndexOf(grid.GetCell(new Coords(4, 0))!);
        Assert.True(free > 0 && three >= free && four > three, $"{free} {three} {four}");
        // Cells that break moves go to the end of the list but are not dropped.
        Assert.Equal(grid.Cells.Count, cells.Count);
    }

    [Fact]
    public void Each_booster_gets_its_input()
    {
        Grid grid = Boards.Of("12", "21");
        SetUp();
        AutoBoostInstance[] boosters =
        [
            new("bomb", new Coords(1, 1)), new("unheard of"), new("line", ExtraInfo: SimplifiedDirections.Vertical),
            new("bomb", new Coords(1, 1)),
        ];

        IPlayerInput[] inputs =
            [.. _factory.GetInputForAutoBoost(boosters, grid, true, ordered: true).Select(result => result.Input)];
        // Four boosters give three inputs: the unknown uid is passed over without an error, and
        // asking for the same cell twice is allowed.
        Assert.Equal(3, inputs.Length);
        Assert.Equal(new Coords(1, 1), Assert.IsType<PlayerInputItemCreateBomb>(inputs[0]).TargetCoord);
        Assert.Equal(SimplifiedDirections.Vertical, Assert.IsType<PlayerInputItemCreateLineBreaker>(inputs[1]).Direction);
        Assert.Equal(new Coords(1, 1), Assert.IsType<PlayerInputItemCreateBomb>(inputs[2]).TargetCoord);

        // This uid has a row, but its EnumName has no input to go with it, which is an error,
        // unlike a missing row. ToList enumerates the result, so an exception thrown during
        // enumeration is caught too.
        Assert.Throws<ArgumentOutOfRangeException>(
            () => _factory.GetInputForAutoBoost([new("rain")], grid, false, false).ToList());
        Assert.Empty(_factory.GetInputForAutoBoost(boosters, Boards.Of(".."), false, ordered: false));
        // A board without tiles still has room for zero boosters, while the four tiles of the
        // other grid cannot take five.
        Assert.True(AutoBoosterInputFactory.CanPlaceAllExtraBoosters(Boards.Of(".."), 0));
        Assert.False(AutoBoosterInputFactory.CanPlaceAllExtraBoosters(grid, 5));
    }

    private void SetUp()
    {
        // The costs are far enough apart to rank the cells: 10 for a simple match lies well below
        // 30 for a line breaker and 40 for a bomb.
        M3Settings settings = SettingsReader.Read<M3Settings>(
            Encoding.UTF8.GetBytes("""
                { "_autoBoosterSettlePriorities": [
                    { "AutoBoosterSettlePriorityType": "SimpleTileWithinMatchPriority", "Priority": 1 },
                    { "AutoBoosterSettlePriorityType": "SimpleMatchPriority", "Priority": 10 },
                    { "AutoBoosterSettlePriorityType": "LineBreakerFormationPriority", "Priority": 30 },
                    { "AutoBoosterSettlePriorityType": "BombFormationPriority", "Priority": 40 }
                ] }
                """),
            "M3Settings.json",
            static _ => null);

        _factory.Setup(settings, ConfigTables.Of(ConfigTables.Table<BoosterConfig, BoosterConfigT>(
            new BoosterConfigT { Uid = "bomb", EnumName = "CreateBomb" },
            new BoosterConfigT { Uid = "line", EnumName = "CreateLineBreaker" },
            new BoosterConfigT { Uid = "rain", EnumName = "Rain" },
            new BoosterConfigT { Uid = "odd", EnumName = "Oddity" })));
    }
}
