/*
 * Runs one ordering manager over a small table of three main levels and one level of the location
 * paris. The constructor builds the table and hands it to the manager, which has to happen before
 * a test asks about order or inheritance. The tests then cover the parsing of uids, the comparison
 * of places, the neighbours of a level and the values a row takes from the rows before it. Logged
 * errors are collected by the test stage, so a test can also tell a silent answer from a reported
 * one.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Match3.Model;

public sealed class LevelsOrderingManagerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so errors and remembered uids
    /// don't carry over from one case to the next.
    /// </summary>
    private readonly TestStage _stage = new();
    private readonly LevelsOrderingManager _ordering = new();
    private readonly IDictionary<string, ProgressionLevelConfig> _levels;

    public LevelsOrderingManagerTests()
    {
        // The sort orders are 1, 2, 5.5 and 3: paris1 lies between level2 and level3 by number,
        // although it belongs to another location.
        IConfig config = ConfigTables.Of(ConfigTables.Table<ProgressionLevelConfig, ProgressionLevelConfigT>(
            new()
            {
                Uid = "level1",
                Name = "1",
                SortOrder = 1,
                StartupBoosts = ["bomb"],
                BetterReward = "coins=5",
                TargetWinRate = 70,
            },
            new() { Uid = "level2", Name = "2", SortOrder = 2, GoodReward = "", BetterReward = " ", TargetWinRateT2 = 55 },
            new() { Uid = "level3", Name = "3", SortOrder = 5.5f, StartupBoosts = ["propeller"], Difficulty = 1 },
            new() { Uid = "paris1", Name = "9", SortOrder = 3, LocationUid = "paris" }));
        _ordering.SetupConfig(config);
        _levels = config.Get<ProgressionLevelConfig>()!;
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("level12", "", 12)]
    [InlineData("paris3", "paris", 3)]
    [InlineData("42", "", 42)]
    public void Names_end_in_the_number_within_a_location(string uid, string location, int number)
    {
        // The second answer is the remembered one.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(_ordering.TryParseLevelUid(uid, out string foundLocation, out int foundNumber));
            Assert.Equal((location, number), (foundLocation, foundNumber));
        }
    }

    /// <summary>
    /// The first uid has no digits, and the number of the second is beyond the largest int,
    /// 2147483647.
    /// </summary>
    [Theory]
    [InlineData("level")]
    [InlineData("level99999999999")]
    public void Names_without_a_usable_number_are_refused(string uid)
    {
        Assert.False(_ordering.TryParseLevelUid(uid, out _, out _));
        Assert.Contains($"can't parse {uid}", Assert.Single(_stage.Errors));
    }

    /// <summary>
    /// Differences are whole and positive whichever level comes first: level1 and level3 are 5.5 -
    /// 1 = 4.5 apart, which gives 4, and level3 and paris1 are 2.5 apart, which gives 2.
    /// </summary>
    [Theory]
    [InlineData("level1", "level3", -1, 4)]
    [InlineData("level3", "paris1", 1, 2)]
    [InlineData("level2", "level2", 0, 0)]
    public void Levels_are_compared_by_their_place(string first, string second, int order, int difference)
    {
        Assert.Equal(order, _ordering.CompareLevels(first, second));
        Assert.Equal(order > 0, _ordering.IsLevelAFurtherThanLevelB(first, second, orEqual: false));
        Assert.Equal(order >= 0, _ordering.IsLevelAFurtherThanLevelB(first, second, orEqual: true));
        Assert.Equal(difference, _ordering.GetLevelsDifference(second, first));
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void Missing_levels_stand_behind_all_others()
    {
        // An unknown uid compares as lower than a known one, and this comparison logs nothing. The
        // check for errors has to come before the next three calls, which do log.
        Assert.Equal(-1, _ordering.CompareLevels("level9", "level1"));
        Assert.Empty(_stage.Errors);
        // The sort order asked for directly is float.MaxValue, so it must not be used to predict
        // what CompareLevels answers for a missing level.
        Assert.Equal((1, float.MaxValue, ""), (
            _ordering.CompareLevels("level1", null),
            _ordering.GetLevelSortOrder("level9"),
            _ordering.GetLevelName("level9")));
        Assert.Equal(3, _stage.Errors.Count);
        Assert.Equal(("", "level2", ""), (
            _ordering.GetPreviousLevelUid("level1"),
            _ordering.GetNextLevelUid("level1"),
            _ordering.GetNextLevelUid("paris1")));
    }

    [Fact]
    public void Levels_inherit_what_their_rows_leave_out()
    {
        ProgressionLevelConfig second = _levels["level2"];
        ProgressionLevelConfig third = _levels["level3"];

        // level2 has no boosts of its own and takes those of level1; level3 has some and keeps
        // them.
        Assert.Equal(["bomb"], second.TrueStartupBoosts()!);
        Assert.Equal(["propeller"], third.TrueStartupBoosts()!);
        Assert.Equal(("", "coins=5", "coins=5"), (second.GetTrueReward(), second.TrueBetterReward(), third.GetTrueReward()));
        // A missing T3 rate first falls back within its own row: level2 answers with its T2 rate
        // of 55. level3 has no rates, and its T3 ends at the 70 of level1, not at the 55 of
        // level2.
        Assert.Equal((70, 55, 70), (second.TrueTargetWinRate(), second.TrueTargetWinRateT3(), third.TrueTargetWinRateT3()));
        Assert.Equal((75, 3), (third.GetRewardMultiplier(Stage.Best), third.GetIndex()));
        // Inheritance stops at the location: the main levels with lower sort orders pass nothing
        // on to paris1.
        Assert.Empty(_levels["paris1"].TrueStartupBoosts()!);
        Assert.Null(_levels["paris1"].TrueBestReward());
    }

    [Fact]
    public void The_empty_row_has_nothing()
    {
        // A default row has no table behind it, so the accessors must answer without reading one;
        // the win rates then come out as 100.
        ProgressionLevelConfig none = default;

        Assert.Null(none.TrueFileNames());
        Assert.Null(none.TrueStartupBoosts());
        Assert.Null(none.GetTrueReward());
        Assert.Empty(none.TrueEligibleBoosts());
        Assert.Equal((100, 100, 100), (none.TrueTargetWinRate(), none.TrueTargetWinRateT2(), none.TrueTargetWinRateT3()));
    }
}
