/*
 * Checks that the data of the last played level offers a level to each follow-up, such as an
 * animation or the narrative, until that follow-up is reported as shown. A fake player is set up
 * before each test, and the targets are read back as one line of text.
 */
using Engine.Testing;
using Tilewind.Levels;
using Tilewind.Player;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Levels;

public sealed class LastLevelPlayedDataTests : IDisposable
{
    private readonly TestStage _stage = new();

    public LastLevelPlayedDataTests() => PlayerProfileLocal.SetupPlayerManager(new FakePlayer());

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Each_follow_up_of_a_level_is_shown_once()
    {
        var data = new LastLevelPlayedData
        {
            AnimationsBaseLevelUid = "base",
            LastPlayedMarkerUid = "marker",
            LevelStage = 1,
            ProgressUpdate = true,
            LevelOutcome = LevelOutcome.Win,
        };
        Assert.Equal("base base marker marker marker 1", Targets(data));
        data.FillingAnimationPlayed();
        Assert.Equal(" base marker marker marker 1", Targets(data));
        data.FireworkAnimationPlayed();
        data.CurrencyDropAnimationPlayed();
        Assert.Equal("  marker  marker 1", Targets(data));
        data.NarrativeShown();
        // Reporting the new stage clears its level and its stage number together, so the 1 at the
        // end becomes 0.
        data.NewStageAnimationPlayed(save: true);
        Assert.Equal("     0", Targets(data));
    }

    [Fact]
    public void What_an_earlier_run_left_counts_as_used()
    {
        // The first instance keeps answering true, while one made after it was asked answers
        // false, so the order of these lines matters.
        var earlier = new LastLevelPlayedData();
        Assert.True(earlier.WasDataUsed());
        Assert.True(earlier.WasDataUsed());
        Assert.False(new LastLevelPlayedData().WasDataUsed());
    }

    /// <summary>
    /// A target that is used up leaves only its separator, so the place of a gap tells which
    /// follow-up is done.
    /// </summary>
    private static string Targets(LastLevelPlayedData data) => string.Join(
        ' ',
        data.LevelForFillingAnimation,
        data.LevelForFireworkAnimation,
        data.LevelForCheckingNarrative,
        data.LevelUidForCurrencyDropAnimation,
        data.LevelForNewStageAnimation,
        data.LevelStageForNewStageAnimation);
}
