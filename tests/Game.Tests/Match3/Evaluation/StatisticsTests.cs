/*
 * Checks the figures gathered over many simulated runs and the two sources that feed a balance
 * report: what can happen on a board, and which levels to use. Numbers are stored under a name,
 * here Moves, and the queries for thresholds, deviation, ceilings and text read them back. The
 * helper Of fills statistics with one number per run.
 */
using FBConfig;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3.Evaluation;

public class StatisticsTests
{
    private const string Moves = "Moves";

    /// <summary>
    /// The runs are added from 10 down to 1, yet the answers count up from the smallest. Half a run
    /// goes either way: 0.25 of ten is 2.5 and gives 2, while 0.35 is 3.5 and gives 4. A tiny share
    /// still gives the first number, and a share above 1 gives -1.
    /// </summary>
    [Theory]
    [InlineData(0.01f, 1)]
    [InlineData(0.25f, 2)]
    [InlineData(0.35f, 4)]
    [InlineData(1, 10)]
    [InlineData(1.2f, -1)]
    public void Threshold_is_the_number_of_a_share_of_runs(float ratio, int threshold) =>
        Assert.Equal(threshold, Of(10, 9, 8, 7, 6, 5, 4, 3, 2, 1).GetThresholdForRatio(Moves, ratio));

    [Fact]
    public void Runs_are_summed_up()
    {
        Match3Statistics statistics = Of(2, 4, 6);
        // The squares 4, 0 and 4 are divided by n - 1 = 2, which gives exactly 2; dividing by 3
        // would give about 1.63.
        Assert.Equal(2, statistics.GetStandardDeviation(Moves));
        // The averages are 4 and 2. "Other" has no numbers and yields no entry, and two averages
        // of zero compare as 0 rather than NaN.
        Assert.Equal([0.5f], Match3Statistics.CompareByAverage([Moves, "Other"], statistics, Of(1, 3)));
        Assert.Equal([0f], Match3Statistics.CompareByAverage([Moves], Of(0), Of(0)));

        // Without a ceiling the answer is -1, which keeps it apart from a count of zero. With the
        // ceiling 4, the runs 4 and 6 reach it.
        Assert.Equal(-1, statistics.CountAllEqualOrGreaterThenCeiling());
        statistics.AddCeiling(Moves, 4);
        Assert.Equal((2, 2), (statistics.CountEqualOrGreaterThenCeiling(Moves), statistics.CountAllEqualOrGreaterThenCeiling()));

        Assert.Equal("", statistics.GetLossReasonString());
        foreach (string reason in (string[])["Red", "Ivy", "Ivy", "Ivy"])
            statistics.AddLossReason(reason);
        Assert.Equal("Red=25% Ivy=75%", statistics.GetLossReasonString());

        statistics.Merge(Of(1));
        Assert.Equal("Moves(Goal) : [ 2 4 6 1 ]\n", statistics.ToString());
    }

    /// <summary>
    /// Litter and ivy add one consequence each; the other four are expected although no booster
    /// lies on this board.
    /// </summary>
    [Fact]
    public void A_board_tells_what_can_happen_on_it()
    {
        Grid grid = Boards.Of("...");
        grid.Put(Coords.Zero, TileAsset.Litter);
        grid.GetCell(Coords.Zero)!.Add(CellState.Ivy);
        Assert.Equal(
            [
                ConsequenceType.LitterDestroy, ConsequenceType.IvyLayerDestroyed, ConsequenceType.ColorBombCreated,
                ConsequenceType.BombCreated, ConsequenceType.LineBreakerCreated, ConsequenceType.ColorBombUsed,
            ],
            new GridStats(grid).GetConsequences());
    }

    /// <summary>
    /// A bare place name counts up from 1 and stops at the first gap, so paris4 is left out because
    /// paris3 is missing. Ranges and single levels are taken without a look at the known levels,
    /// but a range across two places, with three parts or without numbers is dropped.
    /// </summary>
    [Theory]
    [InlineData("london2-london4,paris", "london2 london3 london4 paris1 paris2")]
    [InlineData("level7,london1-paris3,rome", "level7")]
    [InlineData("a1-a2-a3,london-london,rome9", "rome9")]
    [InlineData(null, "")]
    public void Reports_name_levels_and_locations(string? levelsToUse, string uids)
    {
        Dictionary<string, ProgressionLevelConfig> levels = ((string[])["paris1", "paris2", "paris4"])
            .ToDictionary(uid => uid, uid => LevelConfigExtension.CreateLevelConfig(new() { Uid = uid }));
        BalanceReportConfigObject report = new() { LevelsToUse = levelsToUse };
        Assert.Equal(uids, string.Join(' ', report.GetLevelsToUse(levels)));
    }

    private static Match3Statistics Of(params int[] numbers)
    {
        Match3Statistics statistics = new(PickLogic.Random);
        foreach (int number in numbers)
            statistics.Add(Moves, number, isGoal: true);

        return statistics;
    }
}
