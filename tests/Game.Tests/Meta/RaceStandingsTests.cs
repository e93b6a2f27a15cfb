/*
 * Checks the order of a race, its end, the winning of a rush and the splitting of stage uids.
 * Record and Stage build the backend record and config row that the standings classes read. Rivals
 * share one timestamp, so cases vary only the scores and the player's own time.
 */
using FBConfig;
using Tilewind.Backend.Records.Events;
using Tilewind.Formats.Tables;
using Tilewind.Meta.Races;

namespace Tilewind.Tests.Meta;

public class RaceStandingsTests
{
    private const double RivalTime = 100;

    /// <summary>
    /// At equal scores of 5, time 50 beats the rival's 100 and time 200 loses to it. An exact tie
    /// goes to the player, except at score 0, where the rival leads.
    /// </summary>
    [Theory]
    [InlineData(6, 200, 5, 1)]
    [InlineData(4, 50, 5, 2)]
    [InlineData(5, 50, 5, 1)]
    [InlineData(5, 200, 5, 2)]
    [InlineData(5, RivalTime, 5, 1)]
    [InlineData(0, RivalTime, 0, 2)]
    public void The_higher_and_then_the_earlier_score_leads(int ownScore, double ownTime, int rivalScore, int place) =>
        Assert.Equal(place, new RaceRemoteData(Record(ownScore, ownTime, rivalScore)).OwnPlace);

    [Theory]
    [InlineData(9, new[] { 10, 9, 9 }, false)]
    [InlineData(9, new[] { 10, 10, 0 }, true)]
    [InlineData(10, new[] { 0, 0, 0 }, true)]
    public void A_race_is_over_at_the_goal_or_when_rivals_hold_all_prizes(int ownScore, int[] rivalScores, bool isFinished)
    {
        // Two rewards are set, so two rivals at the goal of 10 end the race. One at 10 and two at
        // 9 do not, though all three are ahead of the player.
        RaceStage stage = Stage(new() { ScoreGoal = 10, FirstPlaceReward = "regular=5", ThirdPlaceReward = "bomb=1" });

        Assert.Equal(isFinished, new RaceRemoteData(Record(ownScore, 200, rivalScores)).IsFinished(stage));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(1, false)]
    public void A_rush_is_won_by_place_alone(int ownScore, bool isWon)
    {
        // Both sides reach the goal of 1 in either case, so only the place can decide.
        RaceStage stage = Stage(new() { ScoreGoal = 1, RoundTimeLimit = 600, FirstPlaceReward = "regular=5" });
        var standings = new DiscoRushRemoteData(Record(ownScore, 200, 2));

        Assert.Equal((isWon, false), (standings.UserWonEvent(stage), standings.OpponentsWonEvent(stage)));
    }

    /// <summary>
    /// A leading underscore gives an empty race; no underscore gives null for both parts.
    /// </summary>
    [Theory]
    [InlineData("world_race_karting", "world_race", "karting")]
    [InlineData("_karting", "", "karting")]
    [InlineData("karting", null, null)]
    public void A_stage_uid_is_split_at_its_last_underscore(string uid, string? race, string? stage) =>
        Assert.Equal((race, stage), RaceEventHelper.SplitRaceUid(uid));

    private static BCUserRaceData Record(int ownScore, double ownTime, params int[] rivalScores) => new()
    {
        ownScore = ownScore,
        ownScoreTimestamp = ownTime,
        opponents = [.. rivalScores.Select(static score => new BCOpponentData { score = score, scoreTimestamp = RivalTime })],
    };

    private static RaceStage Stage(RaceStageConfigT row)
    {
        // The row is serialized and reopened because RaceStage takes the read-only table form.
        row.Uid = "race_stage";
        byte[] table = new RaceStageConfigDictT { Values = [row] }.SerializeToBinary();
        return new RaceStage(TableFile.Open<RaceStageConfigDict>(table).Values(0)!.Value);
    }
}
