using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Leaderboards;

/// <summary>The weekly trophy tournament, from Monday to Monday at 08:00 UTC. A player's posts of a week add up.</summary>
/// <remarks>Nothing is stored but the posts, so a finished week gives the same standings whenever it is asked for.</remarks>
public sealed class WeeklyTournament : ServerFeature
{
    private const string LeaderboardId = "weeklyleaderboard";
    private const string TournamentCode = "weekly";
    private const long MillisecondsPerWeek = 7 * 86_400_000L;

    /// <summary>Monday, 5 January 1970, 08:00 UTC.</summary>
    private const long FirstStart = ((4 * 24) + 8) * 3_600_000L;

    /// <summary>Keener players stay out, so that ten wins a day are enough for a prize.</summary>
    private const double MostRivalWinsPerDay = 9;

    /// <summary>No rival has won a larger share of its trophies in a single week.</summary>
    private const double LargestShareOfWeek = 0.75;

    private static readonly object[] s_payoutRules =
    [
        Pay(new { rankAbs = 1 }, new() { ["regular"] = 1000, ["lightningstrike"] = 3, ["cardpack"] = 5, ["wildcard"] = 1 }),
        Pay(new { rankAbs = 2 }, new() { ["regular"] = 700, ["bomb"] = 3, ["cardpack"] = 4 }),
        Pay(new { rankAbs = 3 }, new() { ["regular"] = 500, ["linecrush"] = 2, ["cardpack"] = 3 }),
        Pay(new { rankUpTo = 10 }, new() { ["regular"] = 300, ["shovel"] = 1, ["cardpack"] = 2 }),
    ];

    /// <summary>The standings of the week that the caller has joined, or else of the current one.</summary>
    internal object Describe(ServerCall call)
    {
        string id = call.Flag("debugMode") ? LeaderboardId + "_debug" : LeaderboardId;
        Joined? joined = call.Optional<Dictionary<string, Joined>>("joinedPeriodsParams")?.GetValueOrDefault(id);
        long joinedEnd = joined?.EndTimeOfLastJoinedPeriod ?? 0;
        long start = StartOfWeekAt(joinedEnd > 0 ? joinedEnd - 1 : World.NowMilliseconds);
        if (start > World.NowMilliseconds)
            return new { leaderboard = Array.Empty<PlayerRow>(), payoutRules = s_payoutRules, periodNotFound = true };

        double from = start / 1000.0;
        double end = (start + MillisecondsPerWeek) / 1000.0;
        double until = Math.Min(World.Now, end);
        var accounts = Feature<Accounts>();
        List<PlayerRow> humans =
        [
            .. accounts.All.Select(account => PlayerRow.Of(
                accounts.Describe(account.Id)!,
                (int)Feature<PostedScores>().Of(account.Id, id, from, end).Sum(static post => post.Score))),
        ];
        IEnumerable<PlayerRow> rivals = World.Population.Pick($"week-{start}", 2 * StandingBoards.RowCount)
            .Where(static player => player.WinsPerDay <= MostRivalWinsPerDay)
            .Take(Math.Max(0, StandingBoards.RowCount - humans.Count))
            .Select(player => Describe(player, from, until));
        return new { leaderboard = PlayerRow.Ranked(humans.Concat(rivals)), payoutRules = s_payoutRules };
    }

    protected internal override void Register(Routes routes) => routes.Script("GetLeaderboardConfig", call =>
        (call.Optional<string[]>("leaderboardIds") ?? [])
            .Where(static id => id is LeaderboardId or LeaderboardId + "_debug")
            .Distinct()
            .ToDictionary(static id => id, DescribeSchedule));

    private static long StartOfWeekAt(long milliseconds) => milliseconds - ((milliseconds - FirstStart) % MillisecondsPerWeek);

    private static object Pay(object rank, Dictionary<string, int> amounts) => new { rank, reward = new { custom = amounts } };

    private PlayerRow Describe(ComputerPlayer rival, double from, double until)
    {
        int level = rival.Level(until, World.Tables.MainLevelCount);
        int score = Math.Min(rival.Wins(from, until), (int)(level * LargestShareOfWeek));
        return PlayerRow.Of(rival, rival.Country, level, score);
    }

    private object DescribeSchedule(string leaderboardId)
    {
        long start = StartOfWeekAt(World.NowMilliseconds);
        return new
        {
            leaderboardId,
            leaderboardType = "CUMULATIVE",
            rotationType = "WEEKLY",
            currentPeriod = new { startingAt = start, endingAt = start + MillisecondsPerWeek },
            tConfigs = new Dictionary<string, object> { [TournamentCode] = new { tConfigCode = TournamentCode } },
        };
    }

    private sealed record Joined(long EndTimeOfLastJoinedPeriod);
}
