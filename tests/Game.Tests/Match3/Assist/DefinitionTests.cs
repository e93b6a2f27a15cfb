/*
 * Checks how the assist fills undefined tiles with colours and how it shuffles a board. Most tests
 * reset the random system to a seed, let an AssistStage define the grid and then search the result
 * for matches and moves. Since a single board proves little about a random choice, the tests run
 * over many seeds and demand a result on each board, a majority or an average.
 */
using System.Text.RegularExpressions;
using FBConfig;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Tests.Match3.Assist;

public class DefinitionTests
{
    private readonly AssistStage _stage = new();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void New_boards_have_no_match(bool isInitial)
    {
        // The same stage serves all 50 boards. Tile ids are counted per grid, so the reports for a
        // new board overwrite those of the one before.
        for (uint seed = 1; seed <= 50; seed++)
        {
            RandomSystem.Reset(seed);
            Grid grid = AssistStage.Undefined(7, 7);
            _stage.Define(grid, isInitial: isInitial);

            Assert.True(SearchMatchesSystem.AreNoMatches(grid));
            // A possible move is demanded only for the initial loop; a later refill may leave the
            // board without one.
            Assert.True(!isInitial || SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: false));
            Assert.All(grid.Cells, cell => Assert.Equal(_stage.Defined[cell.Tile!.Id], cell.Tile.Kind));
        }
    }

    [Fact]
    public void Tnt_gets_a_color_to_wait_for_even_on_a_full_board()
    {
        // No tile here is undefined, so the colour must come from handling the TNT cell itself.
        // The second cell has no TNT and must stay without a kind.
        Grid grid = Boards.Of("12", "21");
        grid.Cells[0].TntCount = 1;
        _stage.Define(grid);

        Assert.True(grid.Cells[0].TntKind.IsColored());
        Assert.Equal(TileKinds.None, grid.Cells[1].TntKind);
    }

    [Fact]
    public void The_help_level_chooses_among_the_boards()
    {
        // Each booster counts 1000, so the better grid index must bring over one more booster per
        // board on average.
        Assert.True(AverageHelp(gridIndex: 1) > AverageHelp(gridIndex: 0) + 1000);
    }

    /// <summary>
    /// The first case is ahead (win 1, loss 0) and may have 5 automatches. The second takes away
    /// the allowance, the third the lead, and either is enough to stop most matches.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 5, true)]
    [InlineData(1, 0, 0, false)]
    [InlineData(0, 1, 5, false)]
    public void Matches_form_by_themselves_for_those_ahead(float winValue, float lossValue, int maxAutomatches, bool isExpected)
    {
        AimingValuesT aiming = new() { WinLossModifier = 1, AutomatchHelpThreshold = 0.2f, AutomatchHelpCooldown = 3 };
        AssistSystemConfigT config = new()
        {
            Uid = "x",
            SimulationsToRun = 3,
            MaxAutomatches = maxAutomatches,
            AimingToLose = aiming,
        };
        int withMatches = 0;
        for (uint seed = 1; seed <= 20; seed++)
        {
            RandomSystem.Reset(seed);
            Grid grid = AssistStage.Undefined(6, 6);
            new AssistStage().Define(grid, AssistStage.ParamsOf(winValue, lossValue, config));
            withMatches += SearchMatchesSystem.AreNoMatches(grid) ? 0 : 1;
        }

        // More than 10 of the 20 boards must hold a match, or at most 10 where none are expected.
        Assert.Equal(isExpected, withMatches > 10);
    }

    [Fact]
    public void A_shuffle_moves_the_tiles_that_there_are()
    {
        RandomSystem.Reset(3);
        // The top row starts with three of a kind, so the board has a match that the shuffle must
        // break up.
        Grid grid = Boards.Of("1112", "2223", "3331", "1.22");
        string before = KindsOf(grid);
        GameSimulation simulation = new(null);

        Assert.True(_stage.Assist.Shuffle(simulation, grid, _stage, byBooster: true));
        Assert.Equal(before, KindsOf(grid));
        Assert.True(SearchMatchesSystem.AreNoMatches(grid));
        Assert.True(SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: true));
        Assert.Single(simulation.GetAllSimulationSteps(), step => step.Actions.Count > 0);

        // Six tiles of one colour match in any arrangement, so no shuffle can succeed and the
        // result is false.
        Assert.False(_stage.Assist.Shuffle(simulation, Boards.Of("111", "111"), _stage, byBooster: false));
    }

    /// <summary>
    /// Id and kind of each tile, sorted as text: positions drop out, so equal strings mean the same
    /// tiles with the same colours, wherever they lie.
    /// </summary>
    private static string KindsOf(Grid grid) =>
        string.Join(' ', grid.Cells.Where(cell => cell.HasTile()).Select(cell => $"{cell.Tile!.Id}:{cell.Tile.Kind}").Order());

    private static double AverageHelp(float gridIndex)
    {
        AssistSystemConfigT config = new()
        {
            Uid = "x",
            SimulationsToRun = 8,
            HelpLevels = [new() { Threshold = -9, GridIndex = gridIndex }],
        };

        double boosters = 0;
        for (uint seed = 1; seed <= 20; seed++)
        {
            RandomSystem.Reset(seed);
            AssistStage stage = new();
            stage.Goals.GoalProgressLeft.AddNewGoal(Tilewind.Match3.Model.Goals.GoalType.Red, 9);
            stage.Define(AssistStage.Undefined(6, 6), AssistStage.ParamsOf(0.5f, 0.2f, config));
            // The last log entry must be the assist's report. Group 0 is the whole match and is
            // skipped; counts of 2, 1 and 0 add (2 + 1 + 0) * 1000 = 3000.
            var help = Regex.Match(stage.Log[^1], @"PBMB=(\d+) PPLLR=(\d+) PLB=(\d+)");
            boosters += help.Groups.Values.Skip(1).Sum(group => int.Parse(group.Value)) * 1000;
        }

        return boosters / 20;
    }
}
