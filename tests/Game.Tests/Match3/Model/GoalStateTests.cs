/*
 * Checks how goals are named, counted, reduced, scaled and repaired, and how progress towards them
 * is measured. Goals live in a GoalState as a count per type, built here by the helper Of or
 * filled from level data. Where the board matters, a small grid is set up first and the expected
 * counts follow from its tiles. The last test compares two AssistStates, one from the start and
 * one from now.
 */
using Engine.Testing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3.Model;

public class GoalStateTests
{
    [Theory]
    [InlineData(GoalType.Purple, "Pu")]
    [InlineData(GoalType.GameEventScore, "GES")]
    [InlineData(GoalType.DropItems, "DI")]
    public void Goals_have_short_names(GoalType goal, string name) => Assert.Equal(name, goal.ToShortString());

    [Fact]
    public void Only_named_goals_are_listed()
    {
        GoalType[] goals = [.. GoalTypeExtensions.GetAllSingularGoals()];

        Assert.Equal((GoalType.None, GoalType.AdjacentGoalTypes), (goals[0], goals[^1]));
        // A fixed count: a new goal type that lives on the grid has to be added here as well.
        Assert.Equal(50, GoalTypeExtensions.GridBasedTypes().Length);
        Assert.Equal(TileKinds.White, GoalTypeExtensions.TileKindTypes()[^1].ToTileKind());
    }

    /// <summary>
    /// No more is taken than there is: 5 from 3 takes 3 and leaves 0, at which point the goal no
    /// longer exists. A negative amount adds instead, so -1 turns 4 into 5 and is returned as -1.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 3, 0)]
    [InlineData(8, 5, 5, 3)]
    [InlineData(4, -1, -1, 5)]
    public void Reducing_tells_how_much_was_taken(int count, int amount, int taken, int left)
    {
        GoalState goals = Of((GoalType.Red, count));

        Assert.Equal((taken, left), (goals.Reduce(GoalType.Red, amount), goals.GetGoalValue(GoalType.Red)));
        Assert.Equal(left > 0, goals.DoesGoalExist(GoalType.Red));
    }

    [Fact]
    public void Scaling_never_loses_a_goal()
    {
        GoalState goals = Of((GoalType.Red, 3), (GoalType.Blue, 1));

        // Halves go up: 3 becomes 1.5 and then 2, and 1 becomes 0.5 and then 1. A factor as small
        // as 0.005, applied to these results below, leaves no goals at all.
        goals.Multiply(0.5f);
        Assert.Equal("Re=2, Bl=1", goals.ToString());
        Assert.Equal("Re=2, Bl=1", GoalState.Serlializer.FromJson(GoalState.Serlializer.ToJson(goals)).ToString());

        goals.Multiply(0.005f);
        Assert.False(goals.AnyGoalsLeft());
    }

    /// <summary>
    /// The upper row starts with four red tiles, of which the squid and the crate replace two, so
    /// Red is 2 and the red crate does not count. Chicken is 7, which fits one for the chicken and
    /// three for each of the two hens. The squid counts 4, as many as the cells of its 2 by 2 size.
    /// </summary>
    [Theory]
    [InlineData(GoalType.Chicken, 7)]
    [InlineData(GoalType.Squid, 4)]
    [InlineData(GoalType.Sheep, 3)]
    [InlineData(GoalType.Red, 2)]
    [InlineData(GoalType.Chains, 1)]
    public void The_board_tells_how_much_there_is_to_do(GoalType goal, int count)
    {
        Grid grid = Boards.Of("4444", "1111");
        grid.Put(new Coords(0, 0), TileAsset.Hen);
        grid.Put(new Coords(1, 0), TileAsset.Hen);
        grid.Put(new Coords(2, 0), TileAsset.Chicken);
        grid.Put(new Coords(3, 0), TileAsset.Sheep);
        grid.Put(
            new Coords(0, 1),
            TileAsset.Squid,
            TileKinds.None,
            (TileParamEnum.SquidsState, 1),
            (TileParamEnum.SizeX, 2),
            (TileParamEnum.SizeY, 2));
        grid.Put(new Coords(1, 1), TileAsset.ColorCrate, TileKinds.Red);
        grid.GetCell(new Coords(2, 1))!.Tile!.Add(TileState.ChainMod);

        Assert.Equal(count, new GoalState().CalculateGoalTargetCountFromCurrentGrid(grid, goal));
    }

    [Fact]
    public void Goals_that_the_level_cannot_bring_are_mended_and_reported()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("44.");
        grid.Put(new Coords(2, 0), TileAsset.Litter);
        GoalState goals = new();

        // Red is among the colours in use but has the count 0, so it is counted from the board and
        // becomes 2. Blue is not in use and disappears.
        goals.SetupRemoteData(grid, [TileKinds.Red], new LevelRemoteGoalData
        {
            Uid = "7",
            TileKindGoals = new() { [GoalType.Red] = 0, [GoalType.Blue] = 5, [GoalType.Litters] = 4 },
        });
        goals.InitializeTargetGoalCountsIfNotManuallySpecified(grid, "7", GoalType.Litters, []);
        // Runs last, on goals that are already filled in. Only one litter lies on the board, so
        // the 4 asked for comes down to 1.
        goals.ResetGoalsWithMissingSpawnersIfNeeded(grid, "7", [new()]);

        Assert.Equal("Re=2, L=1, ART=0, AGT=0", goals.ToString());
        // Three goals differ from the level data, but only two errors are expected.
        Assert.Equal(2, stage.Errors.Count);
    }

    /// <summary>
    /// Red is half done, (10 - 5) / 10 = 0.5, and Blue is missing from the present state, so it is
    /// fully done with 1. The mean is 0.75, whereas weighing by amount would give 9 / 14.
    /// </summary>
    [Fact]
    public void The_win_value_is_the_mean_share_of_all_goals()
    {
        Grid grid = Boards.Of("4");
        AssistState start = new(Of((GoalType.Red, 10), (GoalType.Blue, 4)), grid);
        AssistState now = new(Of((GoalType.Red, 5)), grid);

        Assert.Equal(0.75f, new WinValueDeterminer().GetWinValue(start - now, start));
    }

    private static GoalState Of(params (GoalType Goal, int Count)[] goals)
    {
        GoalState state = new();
        foreach ((GoalType goal, int count) in goals)
            state.AddNewGoal(goal, count);

        return state;
    }
}
