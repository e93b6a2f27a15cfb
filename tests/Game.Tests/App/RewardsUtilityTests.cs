/*
 * Checks how reward texts become dictionaries and which score rewards are filtered out. The class
 * plays the part of the running events: its IsValidScore accepts a single score id, and
 * FilterRewards asks it through GameEventManager.
 */
using Engine.Testing;
using Tilewind.App.Rewards;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Tests.App;

public class RewardsUtilityTests : IGameEventScores
{
    [Theory]
    [InlineData("coins=100,lives=1", "coins=100,lives=1")]
    [InlineData("""{ "coins": 1 000, \"lives\": -5 }""", "coins=1000,lives=-5")]
    [InlineData("", "")]
    [InlineData("coins=5,", null)]
    [InlineData("coins=abc", null)]
    [InlineData("coins=1,coins=2", null)]
    [InlineData("coins=99999999999", null)]
    public void Texts_are_read_in_both_forms(string text, string? expected)
    {
        using TestStage stage = new();
        Dictionary<string, int>? reward = RewardsUtility.RewardStringToDict(text);
        Assert.Equal(expected, reward is null ? null : RewardsUtility.RewardDictToString(reward));
        // A text is taken as a whole or not at all. A trailing comma, a word, a repeated name or a
        // number beyond int gives null and one logged error, while an empty text is a valid empty
        // reward.
        Assert.Equal(expected is null ? 1 : 0, stage.Errors.Count);
    }

    [Fact]
    public void Scores_that_no_event_takes_are_left_out()
    {
        using TestStage stage = new();
        GameEventManager.SetScores(this);
        var plain = RewardsUtility.RewardStringsToDict(["coins=1", "coins=2,side_map_event_score=1", "broken"]);
        // With nothing to remove, the same dictionary comes back and not a copy, so changing the
        // result changes the input.
        Assert.Same(plain, RewardsUtility.FilterRewards(plain));
        // Amounts of the same name are added across texts, 1 + 2, and the unreadable text is
        // skipped.
        Assert.Equal(3, plain["coins"]);

        plain["game_event_score"] = 4;
        var filtered = RewardsUtility.FilterRewards(plain, out List<string> ordering);
        Assert.Equal(["coins", "side_map_event_score"], ordering);
        Assert.Equal(2, filtered.Count);
    }

    public bool IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        gameEvent = null;
        // False for "coins" as well, yet coins stay in the result, so the filter does not apply
        // this answer to ordinary rewards.
        return scoreId == "side_map_event_score";
    }
}
