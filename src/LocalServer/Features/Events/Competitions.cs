using FBConfig;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.LocalServer.Features.Leaderboards;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Events;

/// <summary>The periods and league groups of competitions and side maps.</summary>
/// <remarks>
/// A player has a group of computer players for each period and league. The server keeps only the best score that the player sent
/// while the period ran, so a finished period gives the same answer forever.
/// </remarks>
public sealed class Competitions : ServerFeature
{
    private const int PeriodsListed = 12;

    /// <summary>The player's best scores by event uid and period version.</summary>
    private static readonly StateKey<Dictionary<string, int>> s_scores = new("competition-scores");

    private IEnumerable<GameEventConfig> Events =>
        World.Tables.Rows<GameEventConfig>().Values.Where(row => Rules.ContainsKey(row.Uid));

    private IDictionary<string, CompetitionGameEventConfig> Rules => World.Tables.Rows<CompetitionGameEventConfig>();

    protected internal override void Register(Routes routes)
    {
        routes.Script("/comp_event/GetCompEventRemoteData", _ => new { gameEventData = DescribeAll() });
        // The game asks after the end of any event, also of one that is no competition.
        routes.Script(
            "/comp_event/GetSingleEventRemoteData",
            call => new { gameEventData = Rules.ContainsKey(call.Text("eventId")) ? Describe(RequireEvent(call)) : null });

        routes.Script("/comp_event/GetCompEventLeaderboard", call => AnswerGroup(call, submitted: null));
        routes.Script("/comp_event/SubmitCompEventScore", call => AnswerGroup(call, call.Int("score")));
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        answer["GameEventData"] = DescribeAll();

    private object[] DescribeAll() => [.. Events.Select(Describe).OfType<object>()];

    /// <summary>Returns null for an event that will not run again.</summary>
    private object? Describe(GameEventConfig row) =>
        EventPeriod.Coming(row, World).Take(PeriodsListed).Select(static period => period.Describe()).ToList()
            is [var current, .. var later]
            ? new { eventId = row.Uid, currentPeriod = current, schedule = later }
            : null;

    private GameEventConfig RequireEvent(ServerCall call)
    {
        string uid = call.Text("eventId");
        return Rules.ContainsKey(uid) && World.Tables.Rows<GameEventConfig>().TryGetValue(uid, out GameEventConfig row)
            ? row
            : throw new Refusal(Reason.MissingRecord, "There is no such competition");
    }

    private object AnswerGroup(ServerCall call, int? submitted)
    {
        GameEventConfig row = RequireEvent(call);
        bool isLeague = Enum.TryParse(call.Text("league"), out League league) && Enum.IsDefined(league);
        Refusal.Unless(isLeague, Reason.BadInput, "There is no such league");
        Refusal.Unless(submitted is not < 0, Reason.BadInput, "The score is negative");

        // A client that has had no answer in this period yet does not know the version.
        int version = call.Int("localLeaderboardVersion");
        EventPeriod period = version > 0 ? EventPeriod.WithVersion(row, version) : EventPeriod.Latest(row, World);
        Dictionary<string, int> scores = State.Of(s_scores, call.Player.Id);
        string key = $"{row.Uid}/{period.Version}";
        if (submitted is { } score && score > scores.GetValueOrDefault(key) && period.Contains(World.Now))
            scores[key] = score;

        string groupId = $"{key}/{league}/{call.Player.Id}";
        var rivals = new LeagueRivals(World.Population, groupId, row, Rules[row.Uid].SpecialType, league);
        double until = Math.Min(World.Now, period.End);
        IEnumerable<PlayerRow> rows = rivals.Players
            .Select(rival => PlayerRow.Of(
                rival.Describe(until, World.Tables.MainLevelCount), rivals.ScoreOf(rival, period.Start, until)))
            .Append(PlayerRow.Of(Feature<Accounts>().Describe(call.Player.Id)!, scores.GetValueOrDefault(key)));
        return new
        {
            userDataList = rows.OrderByDescending(static entry => entry.Score)
                .Select(static (entry, index) => entry with { Rank = index + 1 }).ToList(),
            currentPeriod = period.Describe(),
            updatedLeaderboardVersion = period.Version,
            updatedLeaderboardId = groupId,
        };
    }
}
