/*
 * Checks how ComboAwards picks an award: by the number of matches and the last award first, by
 * chance after that. Awards builds real config rows for both tests, and Shares repeats the draw to
 * estimate the chances.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.Match3.Render.Awards;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Match3.Render;

public class ComboAwardsTests
{
    /// <summary>
    /// With thresholds 2, 3 and 5, four matches reach "three". Three matches after "three" fall
    /// back to "two", and two matches after "two" leave nothing, shown as "-".
    /// </summary>
    [Theory]
    [InlineData(1, null, "-")]
    [InlineData(4, null, "three")]
    [InlineData(7, null, "five")]
    [InlineData(3, "three", "two")]
    [InlineData(2, "two", "-")]
    public void A_move_gets_the_award_of_most_matches_that_was_not_the_last_one(int matches, string? last, string expected)
    {
        using var stage = new TestStage();
        bool isFound = ComboAwards.TryDraw(
            Awards(("two", 2, 1), ("three", 3, 1), ("five", 5, 1)), matches, last, out Match3AwardsConfig? drawn);
        Assert.Equal(expected, isFound ? drawn?.Uid : "-");
    }

    [Fact]
    public void What_the_chances_leave_is_the_chance_of_no_award()
    {
        using var stage = new TestStage();
        Assert.Equal([0.5f, 0.3f, 0.2f], Shares(("a", 0.3f), ("b", 0.2f)));
        Assert.Equal([0.5f, 0.5f], Shares(("a", 0)));
        Assert.Empty(stage.Errors);

        // Chances that add up to more than 1 are scaled down: 0.9 / 1.2 = 0.75 and 0.3 / 1.2 =
        // 0.25, which leaves 0 for no award.
        Assert.Equal([0, 0.75f, 0.25f], Shares(("a", 0.9f), ("b", 0.3f)));
        Assert.Contains("Sum of chances of a b is > 1", Assert.Single(stage.Errors.Distinct()));
    }

    /// <summary>Draws often, and returns the shares of no award and of each award, to the nearest twentieth.</summary>
    private static float[] Shares(params (string Uid, float Chance)[] awards)
    {
        const int Draws = 4000;
        Match3AwardsConfig[] rows = Awards([.. awards.Select(static award => (award.Uid, 3, award.Chance))]);
        // A successful draw with a null award counts as "", the share of no award; a failed draw
        // goes under "-", which no share includes.
        ILookup<string, int> drawn = Enumerable.Range(0, Draws).ToLookup(_ =>
            ComboAwards.TryDraw(rows, 3, lastUid: null, out Match3AwardsConfig? award) ? award?.Uid ?? "" : "-");
        return [.. awards.Select(static award => award.Uid).Prepend("").Select(
            uid => MathF.Round(drawn[uid].Count() * 20f / Draws) / 20)];
    }

    private static Match3AwardsConfig[] Awards(params (string Uid, int Matches, float Chance)[] awards) =>
    [
        .. ConfigTables.Of(ConfigTables.Table<Match3AwardsConfig, Match3AwardsConfigT>([.. awards.Select(static award =>
            new Match3AwardsConfigT { Uid = award.Uid, MatchesComboCount = award.Matches, ChanceToPlay = award.Chance })]))
            .Get<Match3AwardsConfig>()!.Values,
    ];
}
