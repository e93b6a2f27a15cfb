/*
 * Plays whole moves on small text boards and checks the tiles, goals and actions that come out.
 * Each test builds a grid with Boards.Of, hands it to a MoveStage and plays an input through Swap,
 * Play or PlayShown, then reads the returned GameSimulation and the grid, which is changed in
 * place. Rows are written from top to bottom while y counts from the bottom, so the last row is y
 * 0. A digit is a coloured tile, a dot an empty cell and a blank a gap. Where several inputs are
 * played on one stage, each goes on from the state the last one left.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Tests.Match3.Simulation;

public class GravitySystemTests
{
    // The column on the right keeps a move open, so that the board is not shuffled.
    private static readonly string[] s_rows =
    [
        "2343 6",
        "1212 7",
        "2121 6",
        "3434 6",
    ];

    /// <summary>
    /// The swap turns row y 2 into 1112 and row y 1 into 2221, so two lines of three pop at once.
    /// The 2, 3 and 4 of the top row fall two cells, while the 3 at (3,3) still has a tile below it
    /// and slides diagonally into (2,2).
    /// </summary>
    [Fact]
    public void A_swap_pops_its_matches_and_the_tiles_above_fall_and_slide()
    {
        MoveStage stage = new(Boards.Of(s_rows));

        GameSimulation simulation = stage.Swap(1, 2, 1, 1);

        Assert.Equal(SimulationResult.Success, simulation.Result);
        Assert.Equal([".... 6", "..32 7", "2341 6", "3434 6"], Boards.Rows(stage.Grid));
        Assert.Single(MoveStage.ActionsOf<ActionAward>(simulation));
    }

    /// <summary>
    /// Swapping (0,0) with (1,0) makes no line, swapping (3,0) with the gap at x 4 shows the short
    /// swap, and a swap that starts in the gap shows nothing, hence the null.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 0, typeof(ActionSwapBoth))]
    [InlineData(3, 0, 4, 0, typeof(ActionShortSwap))]
    [InlineData(4, 0, 3, 0, null)]
    public void A_refused_swap_leaves_the_board_and_is_shown(int x, int y, int otherX, int otherY, Type? shownBy)
    {
        MoveStage stage = new(Boards.Of(s_rows));

        GameSimulation simulation = stage.Swap(x, y, otherX, otherY);

        Assert.Equal(SimulationResult.Fail, simulation.Result);
        Assert.Equal(s_rows, Boards.Rows(stage.Grid));
        // SingleOrDefault throws on a second action, so this also proves that nothing else is
        // shown.
        Assert.Equal(shownBy, MoveStage.ActionsOf<Match3ActionBase>(simulation).SingleOrDefault()?.GetType());
    }

    /// <summary>
    /// 3 moves left give 2 comets and 1 gives none, one fewer than the number passed in.
    /// </summary>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(1, 0)]
    public void A_won_level_turns_the_moves_left_into_boosters_and_fires_them_once(int remainingMoves, int comets)
    {
        // A goal state without goals counts as won, so the very first move ends in SuccessWin.
        MoveStage stage = new(Boards.Of(s_rows), new GoalState());
        CoordsPair swap = new(new Coords(1, 2), new Coords(1, 1));

        GameSimulation move = stage.PlayShown(new PlayerInputSwap(swap), remainingMoves);
        // The comets belong to the empty input after the winning move, not to the move itself. The
        // third play must come back empty, which shows that the celebration does not start again.
        GameSimulation celebration = stage.PlayShown(new PlayerInputEmpty(), remainingMoves);
        GameSimulation rest = stage.PlayShown(new PlayerInputEmpty(), remainingMoves);

        Assert.Equal((SimulationResult.SuccessWin, SimulationResult.SuccessWin), (move.Result, celebration.Result));
        Assert.Empty(MoveStage.ActionsOf<ActionComet>(move));
        Assert.Equal(comets, MoveStage.ActionsOf<ActionComet>(celebration).Count());
        Assert.All(MoveStage.ActionsOf<ActionDimBoard>(celebration), dim => Assert.Equal(comets > 0, dim.IsAnythingLit));
        Assert.DoesNotContain(stage.Grid.Cells, cell => cell.Tile?.IsBoost() ?? false);
        Assert.False(rest.IsNotEmpty);
    }

    [Theory]
    [InlineData(GoalType.Sand, 2)]
    [InlineData(GoalType.Score, 0)]
    public void Sand_spreads_after_a_move_that_destroyed_none(GoalType goal, int sandLeft)
    {
        // Adds a gap and a column at x 7 that reads 1 to 4 from the top. It holds no line and lies
        // away from the swap, so the sand at its foot survives the move.
        Grid grid = Boards.Of([.. s_rows.Select((row, y) => $"{row} {y + 1}")]);
        grid.Put(new Coords(7, 0), TileAsset.Sand);
        GoalState goals = new();
        goals.AddNewGoal(goal, 1);
        MoveStage stage = new(grid, goals);

        GameSimulation move = stage.Swap(1, 2, 1, 1);

        // One sand was put down and one has spread. A sand goal of 1 grows to 2 with it; without
        // such a goal the count stays 0 and the new sand is marked as not counted.
        Assert.Equal(2, grid.CountAllTiles(tile => tile.IsAnyOf(TileState.SandMod)));
        Assert.Equal(sandLeft, stage.Goals.GetLeftGoalCount(GoalType.Sand));
        Assert.Equal(sandLeft > 0, MoveStage.ActionsOf<ActionAddModifier>(move).Single().IsCounted);
    }

    // The match of the swap brings down another one, which clears the sand.
    [Fact]
    public void A_shown_move_counts_as_a_whole_with_its_cascades()
    {
        using TestStage frames = new();
        List<string> sounds = [];
        // The sound actions reach their player through the static AudioProxy, so the recording one
        // has to be set before they run.
        AudioProxy.SetInstances(audioConf: null, music: null, FakeBoard.Of<ISoundsPlayer>(sounds));
        // The swap makes 111 in the bottom row. When it pops, 4, 5 and 5 fall and join the swapped
        // 5 at (3,0) to give 4555, a second line that touches the sand at (4,0).
        Grid grid = Boards.Of("      6", "      7", "45523 6", "1151. 6");
        grid.Put(new Coords(4, 0), TileAsset.Sand);
        MoveStage stage = new(grid);

        List<GameSimulation> parts = [stage.PlayShown(new PlayerInputSwap(new CoordsPair(new Coords(2, 0), new Coords(3, 0))))];
        while (parts[^1].IsNotEmpty)
            parts.Add(stage.PlayShown(new PlayerInputEmpty()));

        foreach (ActionMatchesSound sound in parts.SelectMany(MoveStage.ActionsOf<ActionMatchesSound>))
            sound.InitialExecution(grid, FakeBoard.Make());

        // The first part destroys no sand. Judged alone, it would let the sand spread, so this
        // holds only if the decision waits for the cascade.
        Assert.False(grid.IsAnyTile(tile => tile.IsAnyOf(TileState.SandMod)));
        Assert.Single(parts.SelectMany(MoveStage.ActionsOf<ActionAward>));
        Assert.Equal(["Match3", "Cascade1"], sounds.Select(sound => sound.Split(' ')[1]));
    }

    [Fact]
    public void A_skunk_spares_other_skunks_however_much_they_weigh()
    {
        Grid grid = Boards.Of(s_rows);
        grid.Put(new Coords(0, 0), TileAsset.Skunk);
        grid.Put(new Coords(3, 2), TileAsset.Skunk);
        // A skunk outweighs a simple tile 7 to 1 here, so by weight alone the one at (3,2) would
        // be the preferred target.
        MechanicTargetingConfig weights = RowForm.Pack<MechanicTargetingConfig, MechanicTargetingConfigT>(new()
        {
            Uid = "Skunk",
            WeightTable = [new() { Key = "Simple", Value = 1 }, new() { Key = "Skunk", Value = 7 }],
        });
        M3Settings settings =
            new() { MechanicTargetingConfigs = new Dictionary<string, MechanicTargetingConfig> { ["Skunk"] = weights } };

        GameSimulation simulation = new MoveStage(grid, settings: settings).Play(new PlayerInputItemShovel(new Coords(0, 0)));

        Assert.Single(MoveStage.ActionsOf<ActionPlaySkunkHit>(simulation));
    }

    [Fact]
    public void Boosters_of_the_level_start_are_set_where_they_belong_or_where_there_is_room()
    {
        MoveStage stage = new(Boards.Of(s_rows));
        stage.Play(new PlayerInputEmpty());
        // The bomb has a cell on the board, (20,20) lies outside it and the last booster names no
        // cell. The latter two are set where there is room, and both become a Propeller tile.
        stage.InputParams.PendingBoosters = new PendingBoosters
        {
            Boosters = [new("bomb", new Coords(2, 2)), new("propeller", new Coords(20, 20)), new("propeller_butler")],
        };

        Assert.True(stage.System.ProcessPendingBoosters(stage.InputParams, stage.Grid));

        Assert.Equal(TileAsset.Bomb, stage.Grid.GetCell(new Coords(2, 2))!.Tile!.Asset);
        Assert.Equal(2, stage.Grid.CountAllTiles(tile => tile.Asset == TileAsset.Propeller));
        // Placed boosters leave the list, so a later call does not set them again.
        Assert.Empty(stage.InputParams.PendingBoosters.Boosters);
    }
}
