using FBConfig;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Features.Events;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Racing;

/// <summary>The race scripts. Every player races against computer players in a group of their own.</summary>
/// <remarks>A repeated join or leave changes nothing, so a client can repeat a call whose answer was lost.</remarks>
public sealed class Races : ServerFeature
{
    /// <summary>
    /// The client starts its round when the answer to its join arrives, so its last score may come a little late.
    /// </summary>
    private const double GraceSeconds = 15;

    private static readonly StateKey<Dictionary<string, RaceEntry>> s_entries = new("races");

    /// <summary>Returns a player's entry in a race; null if the player is in no group of it.</summary>
    public RaceEntry? Find(string profileId, string eventUid) => State.Of(s_entries, profileId).GetValueOrDefault(eventUid);

    protected internal override void Register(Routes routes)
    {
        routes.Script("/race_event/JoinRaceEvent", Join);
        routes.Script("/race_event/FetchRaceEvent", call => Describe(call.Player.Id, RequireRace(call)));
        routes.Script("/race_event/SubmitRaceEventScore", Submit);
        routes.Script("/race_event/LeaveRaceEvent", Leave);
    }

    /// <summary>Expired races are left out, because the client would take them for the run that it has launched since.</summary>
    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        answer["RaceEventData"] = World.Tables.Rows<RaceGameEventConfig>().Values
            .Where(race => Find(player.Id, race.Uid)?.ExpiresAt > World.Now)
            .Select(race => Describe(player.Id, race))
            .ToList();

    private static int GoalOf(RaceStageConfig stage) => stage.RoundTimeLimit > 0 ? int.MaxValue : stage.ScoreGoal;

    private object Join(ServerCall call)
    {
        RaceGameEventConfig race = RequireRace(call);
        RaceStageConfig stage = RequireStage(call.Text("stageId"));
        Refusal.Unless(stage.RaceEventUid == race.Uid, Reason.BadInput, "The stage belongs to another race");
        if (Find(call.Player.Id, race.Uid)?.ExpiresAt > World.Now)
            return Describe(call.Player.Id, race);

        double windowEnd = WindowEndOf(race);
        Refusal.Unless(World.Now < windowEnd, Reason.BadInput, "The race is not on");
        State.Of(s_entries, call.Player.Id)[race.Uid] = new RaceEntry
        {
            RaceId = World.NewId(),
            StageId = stage.Uid,
            JoinedAt = World.Now,
            ScoredAt = World.Now,
            EndsAt = stage.RoundTimeLimit > 0 ? World.Now + stage.RoundTimeLimit : windowEnd,
            ExpiresAt = windowEnd + race.ExpirationTimeInSeconds,
        };
        return Describe(call.Player.Id, race);
    }

    /// <summary>Takes a lower score too, which is a lost streak. A racer who has reached the goal stays there.</summary>
    private object Submit(ServerCall call)
    {
        RaceGameEventConfig race = RequireRace(call);
        int score = call.Int("score");
        Refusal.Unless(score >= 0, Reason.BadInput, "The score is negative");
        if (Find(call.Player.Id, race.Uid) is { } entry && World.Now <= entry.EndsAt + GraceSeconds && score != entry.Score)
        {
            int goal = GoalOf(RequireStage(entry.StageId));
            if (entry.Score < goal)
                (entry.Score, entry.ScoredAt) = (Math.Min(score, goal), World.Now);
        }

        return Describe(call.Player.Id, race);
    }

    private object Leave(ServerCall call)
    {
        RaceGameEventConfig race = RequireRace(call);
        State.Of(s_entries, call.Player.Id).Remove(race.Uid);
        return Describe(call.Player.Id, race);
    }

    private object Describe(string profileId, RaceGameEventConfig race)
    {
        if (Find(profileId, race.Uid) is not { } entry)
        {
            ResultRaceStatus status = World.Now < WindowEndOf(race) ? ResultRaceStatus.Active : ResultRaceStatus.Closed;
            return new { uid = race.Uid, joined = false, raceStatus = (int)status };
        }

        RaceStageConfig stage = RequireStage(entry.StageId);
        double elapsed = Math.Min(World.Now, entry.EndsAt) - entry.JoinedAt;
        return new
        {
            uid = race.Uid,
            joined = true,
            raceStatus = (int)StatusOf(entry, stage),
            raceId = entry.RaceId,
            joinedTimestamp = (long)entry.JoinedAt,
            ownScore = entry.Score,
            ownScoreTimestamp = entry.ScoredAt,
            opponents = World.Population.Pick(entry.RaceId, race.BotsPerStage).Select((rival, lane) =>
            {
                (int score, double seconds) = new RivalRun(rival, lane, race, stage).ScoreAfter(elapsed);
                return new
                {
                    uid = rival.Id,
                    name = rival.Name,
                    avatarUrl = rival.Avatar,
                    country = rival.Country,
                    score,
                    scoreTimestamp = entry.JoinedAt + seconds,
                };
            }).ToList(),
        };
    }

    /// <summary>
    /// A race that may hold a prize stays active until it expires, because only then does the client keep its button.
    /// </summary>
    private ResultRaceStatus StatusOf(RaceEntry entry, RaceStageConfig stage)
    {
        if (World.Now >= entry.ExpiresAt)
            return ResultRaceStatus.Expired;

        bool isOutOfTime = World.Now >= entry.EndsAt && stage.RoundTimeLimit <= 0 && entry.Score < stage.ScoreGoal;
        return isOutOfTime ? ResultRaceStatus.Stopped : ResultRaceStatus.Active;
    }

    private double WindowEndOf(RaceGameEventConfig race) => EventPeriod.Latest(race, World).End;

    private RaceGameEventConfig RequireRace(ServerCall call) =>
        World.Tables.Rows<RaceGameEventConfig>().TryGetValue(call.Text("eventUid"), out RaceGameEventConfig race)
            ? race
            : throw new Refusal(Reason.MissingRecord, "There is no such race");

    private RaceStageConfig RequireStage(string uid) =>
        World.Tables.Rows<RaceStageConfig>().TryGetValue(uid, out RaceStageConfig stage)
            ? stage
            : throw new Refusal(Reason.MissingRecord, "There is no such stage");
}
