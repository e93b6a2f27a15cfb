/*
 * Feeds small boards to LevelIssuesDoctor and compares the errors it logs. The doctor's checks
 * return nothing here, so the tests read their findings from the stage's error list. LevelOf
 * empties that list once the level is set up, and TakeErrors empties it again on reading, which
 * leaves just the findings of the check in between.
 */
using Engine.Testing;
using Tilewind.DevTools.LevelTools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Tests.Match3;

namespace Tilewind.Tests.DevTools;

public sealed class LevelIssuesDoctorTests : IDisposable
{
    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Rows are given from the top, so the item starts in the top middle at [1,2] and falls to
    /// [1,0]. A despawner at [0,0] lies beside that path and does not help.
    /// </summary>
    [Theory]
    [InlineData(1, 0, null)]
    [InlineData(0, 0, "reached the end of its path at [1,0] without any despawners!")]
    public void A_drop_item_needs_an_exit_below_it(int exitX, int exitY, string? finding) =>
        Assert.Equal(finding, FollowDropItem(Boards.Of("1.1", "111", "111"), new Coords(exitX, exitY)));

    [Fact]
    public void A_drop_item_steps_left_at_the_foot_of_its_column() =>
        Assert.Null(FollowDropItem(Boards.Of("1.1", "1 1", "1 1"), exit: new Coords(0, 0)));

    [Fact]
    public void A_wall_keeps_a_drop_item_from_its_exit()
    {
        Grid grid = Boards.Of("1.1", "111", "111");
        // The wall on the south side of [1,1] cuts the path one step above the exit.
        grid.GetCell(new Coords(1, 1))!.AddWall(CardinalDirections.S);

        Assert.Equal("cannot reach a despawner due to a Wall at [1,1]!", FollowDropItem(grid, exit: new Coords(1, 0)));
    }

    [Fact]
    public void A_crate_of_a_colour_that_the_level_lacks_is_reported()
    {
        Grid grid = Boards.Of("1.1");
        // LevelOf lets the level use green alone, so nothing can match a purple crate.
        Boards.Put(grid, new Coords(1, 0), TileAsset.ColorCrate, TileKinds.Purple);

        LevelIssuesDoctor.CheckForColoredTargets(LevelOf(grid), globalSpawners: null);

        Assert.EndsWith("matching spawners for ColorCrate at [1,0](Purple).", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_goal_that_the_board_cannot_supply_is_reported()
    {
        Level level = LevelOf(Boards.Of("123"));
        level.Goals.AddNewGoal(GoalType.Ivy, 4);

        LevelIssuesDoctor.CheckGoalsInLevel(level, LevelRemoteData.DefaultRemoteData(), spawners: null);

        Assert.EndsWith("'Ivy' goals is not equal to items on grid. LevelConfig: 4. Grid: 0.", Assert.Single(TakeErrors()));
    }

    private Level LevelOf(Grid grid)
    {
        var level = new Level { Grid = grid, UsedKinds = [TileKinds.Green] };
        level.SetupRemoteData(LevelRemoteData.DefaultRemoteData(), globalSpawners: null, allowAutoFixGoals: false);

        // The default row has no rewards, which the level reports.
        _stage.ForgetErrors();
        return level;
    }

    /// <summary>
    /// Runs the check for a drop item at [1,2] and returns what its finding says after that
    /// position, or null if there is none. More than one finding makes SingleOrDefault throw and
    /// fails the test.
    /// </summary>
    private string? FollowDropItem(Grid grid, Coords exit)
    {
        Boards.Put(grid, new Coords(1, 2), TileAsset.DropItem);
        grid.GetCell(exit)!.Add(CellState.Despawner);
        LevelIssuesDoctor.CheckDropItemsHaveExit(LevelOf(grid), "file");
        return TakeErrors().SingleOrDefault()?.Split("[1,2] ")[1];
    }

    private List<string> TakeErrors()
    {
        // The errors are copied first, because the stage's own list is emptied next.
        List<string> errors = [.. _stage.Errors];
        _stage.ForgetErrors();
        return errors;
    }
}
