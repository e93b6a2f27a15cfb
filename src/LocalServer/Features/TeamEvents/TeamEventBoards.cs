/*
 * Keeps each team's scores for each period of a team event and answers the clients' scripts with
 * the standings. Requests find their event and team first, then go through RoundOf, which creates
 * the round if needed, enters the members and lets TeamPace raise the computer players' scores to
 * the present. Describe builds the answer from that round, and for a battle adds rival teams whose
 * scores are computed on the spot and not stored. Rounds lie in the state under the team's id and
 * freeze once they are brought up to the period's end.
 */
using FBConfig;
using Tilewind.LocalServer.Features.Events;
using Tilewind.LocalServer.Features.Social;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.TeamEvents;

/// <summary>The standings of the team co-op and the team battle, and the battle's nudges.</summary>
/// <remarks>A score replaces the one sent before. A period that has ended takes none, and its answer never changes.</remarks>
public sealed class TeamEventBoards : ServerFeature
{
    private const string Coop = "TeamCoop";
    private const string Battle = "TeamVsTeam";
    /// <summary>
    /// Sets a returning player's earlier points apart from the new score under the plain id. Both
    /// count in the team's sum.
    /// </summary>
    private const string FormerPrefix = "former/";
    private const double NudgePauseSeconds = 86400;

    /// <summary>A team's rounds by event uid and period version.</summary>
    private static readonly StateKey<Dictionary<string, TeamRound>> s_rounds = new("team-events");

    protected internal override void Register(Routes routes)
    {
        Feature<Groups>().Joined += KeepFormerScores;
        routes.Script("/team_coop/GetLeaderboard", call => Fetch(call, Coop));
        routes.Script("/team_coop/SubmitScore", call => Submit(call, Coop));
        routes.Script("/team_vs_team/GetLeaderboard", call => Fetch(call, Battle));
        routes.Script("/team_vs_team/SubmitScore", call => Submit(call, Battle));
        routes.Script("/team_vs_team/NudgePlayer", Nudge);
        routes.Script("/team_vs_team/GetEventStatus", call =>
            new { status = EventPeriod.Latest(RequireEvent(call, Battle), World).Contains(World.Now) ? 1 : 0 });
    }

    /// <summary>
    /// A player who comes back to a team starts again from nothing, while the team keeps what the player has added before.
    /// </summary>
    private void KeepFormerScores(Group team, GroupMember member)
    {
        foreach (TeamRound round in State.Of(s_rounds, team.Id).Values.Where(static round => !round.IsFrozen))
        {
            // With 120 points now and 30 from an earlier stay, the former entry becomes 150 and
            // the player's own entry is gone, so the next score sent cannot overwrite them. A
            // score of 0 is removed without leaving an entry.
            if (round.Scores.Remove(member.Id, out int score) && score > 0)
                round.Scores[FormerPrefix + member.Id] = round.Scores.GetValueOrDefault(FormerPrefix + member.Id) + score;
        }
    }

    private object Fetch(ServerCall call, string kind)
    {
        TeamEventConfig row = RequireEvent(call, kind);

        // A client that has had no answer in this period yet does not know the version.
        int version = call.Int("localLeaderboardVersion");
        // A known version keeps the client on its own period even after a newer one has begun, so
        // it can still fetch the final result.
        EventPeriod period = version > 0 ? EventPeriod.WithVersion(row, version) : EventPeriod.Latest(row, World);
        return Describe(RequireTeam(call), row, period, call.Player.Id);
    }

    private object Submit(ServerCall call, string kind)
    {
        (TeamEventConfig row, Group team, int score) = (RequireEvent(call, kind), RequireTeam(call), call.Int("score"));
        Refusal.Unless(score >= 0, Reason.BadInput, "The score is negative");
        EventPeriod period = EventPeriod.Latest(row, World);
        // A late score is ignored without a refusal, and the client gets the standings all the
        // same. RoundOf enters the members before the score is set.
        if (period.Contains(World.Now))
            RoundOf(team, row, period).Scores[call.Player.Id] = score;

        return Describe(team, row, period, call.Player.Id);
    }

    private object Nudge(ServerCall call)
    {
        (TeamEventConfig row, Group team, string mateId) = (RequireEvent(call, Battle), RequireTeam(call), call.Text("playerId"));
        EventPeriod period = EventPeriod.Latest(row, World);
        Refusal.Unless(period.Contains(World.Now), Reason.NotAllowed, "The battle is over");
        Refusal.Unless(mateId != call.Player.Id && team.FindMember(mateId) is not null, Reason.NotAMember, "That is no teammate");
        // The times belong to the round, so a new period starts with nobody nudged. A missing time
        // reads as 0, which is long enough ago to pass.
        Dictionary<string, double> times = RoundOf(team, row, period).NudgeTimes;
        bool isRested = World.Now - times.GetValueOrDefault(mateId) > NudgePauseSeconds;
        Refusal.Unless(isRested, Reason.NotAllowed, "That player has been nudged today");
        times[mateId] = World.Now;
        Feature<Teams>().Announce(team, call.Player.Id, "NudgeTeamVsTeamEvent", new { receiver_uid = mateId });
        return new { };
    }

    /// <summary>
    /// The co-op scripts take any event that is not a battle, and the battle scripts take battles
    /// alone. An event of the wrong kind is refused just like an unknown id.
    /// </summary>
    private TeamEventConfig RequireEvent(ServerCall call, string kind) =>
        World.Tables.Rows<TeamEventConfig>().TryGetValue(call.Text("eventId"), out TeamEventConfig row)
        && (row.TeamEventType == Battle) == (kind == Battle)
            ? row
            : throw new Refusal(Reason.MissingRecord, "There is no such team event");

    private Group RequireTeam(ServerCall call) =>
        Feature<Groups>().FindOf(call.Player.Id) ?? throw new Refusal(Reason.NotAMember, "The player is in no team");

    /// <summary>Returns a team's round, brought up to now.</summary>
    private TeamRound RoundOf(Group team, TeamEventConfig row, EventPeriod period)
    {
        Dictionary<string, TeamRound> rounds = State.Of(s_rounds, team.Id);
        string key = $"{row.Uid}/{period.Version}";
        TeamRound round = rounds[key] = rounds.GetValueOrDefault(key) ?? new TeamRound();
        // The clock is checked as well as the flag: if it has been set back into the period, the
        // round is worked on again and the flag is cleared below.
        if (round.IsFrozen && World.Now >= period.End)
            return round;

        List<string> memberIds = team.Members.ConvertAll(static member => member.Id);
        // Advance reads each active computer player's score by id and would throw on a missing
        // entry. TryAdd leaves existing scores alone.
        memberIds.ForEach(id => round.Scores.TryAdd(id, 0));
        new TeamPace(World.Population, row, period).Advance(round, memberIds, Math.Min(World.Now, period.End));
        // Set after Advance has run up to the period's end, so the first call after the end still
        // adds the last points.
        round.IsFrozen = World.Now >= period.End;
        return round;
    }

    private object Describe(Group team, TeamEventConfig row, EventPeriod period, string playerId)
    {
        TeamRound round = RoundOf(team, row, period);
        // Summed as long and then capped: two scores of 1.5 billion give 2147483647 instead of an
        // overflow.
        int teamScore = (int)Math.Min(int.MaxValue, round.Scores.Values.Sum(static score => (long)score));
        // The union adds a caller who is missing from the round, such as one who joined after it
        // froze. Those who left with 0 points are not listed.
        IEnumerable<object> members =
            from id in round.Scores.Keys.Union([playerId])
            let score = round.Scores.GetValueOrDefault(id)
            let player = Feature<Accounts>().Describe(id)
            where player is not null && (score > 0 || team.FindMember(id) is not null)
            select new
            {
                playerId = id,
                score,
                playerName = player.Name,
                pictureUrl = player.Avatar,
                summaryFriendData = new { country = player.Country },
                data = new { lastNudgedTimestamp = round.NudgeTimes.GetValueOrDefault(id) },
            };
        return new
        {
            members = members.ToList(),
            teams = row.TeamEventType == Battle ? DescribeBattle(team, teamScore, row, period) : null,
            teamScore,
            localLeaderboardId = $"{row.Uid}/{period.Version}/{team.Id}",
            localLeaderboardVersion = period.Version,
        };
    }

    private List<object> DescribeBattle(Group team, int teamScore, TeamEventConfig row, EventPeriod period)
    {
        // Has to come before Groups.All is read, so that the computer teams can be among the
        // rivals.
        Feature<ComputerTeams>().FoundOnce();
        var pace = new TeamPace(World.Population, row, period);
        double until = Math.Min(World.Now, period.End);
        // The own team comes first, then up to RivalCount teams whose first member is a computer
        // player. Chance is fixed for an id within a period, so the order does not change between
        // calls, and the position in it is the strength: 0 gets the highest share of the goal.
        return
        [
            Row(team, teamScore),
            .. Feature<Groups>().All
                .Where(rival => rival != team && World.Population.Find(rival.Members[0].Id) is not null)
                .OrderBy(rival => pace.Chance(rival.Id))
                .Take(TeamPace.RivalCount)
                .Select((rival, strength) => Row(rival, pace.ScoreOfRival(rival.Id, strength, until))),
        ];

        static object Row(Group group, int score) =>
            new { groupId = group.Id, groupName = group.Name, score, groupSummaryData = group.Summary };
    }
}
