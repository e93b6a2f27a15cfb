/*
 * Answers each command by filling in the result fields of the command message itself. Only the
 * caller's own entries are stored, per player and by event id, with a start time and a score;
 * rivals are picked from the computer players and scored by their wins since that start. Races go
 * through DescribeRace, while event boards and rankings share Field, which puts the caller first.
 * DescribeEvent, Rank and GetLeaderboards all rely on that position to find the caller.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Events;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Commands;

/// <summary>
/// The game server's commands for races, event leaderboards and rankings. Only the developers' command tester sends them; the
/// game's own events use the backend's scripts and share no state with these.
/// </summary>
public sealed class ContestCommands : ServerFeature
{
    private const int RivalsInRace = 4;
    /// <summary>
    /// The caller is added to these, for a board of up to 20 rows.
    /// </summary>
    private const int RivalsOnBoard = 19;
    private const double SecondsPerWeek = 7 * 86400;

    private static readonly StateKey<Dictionary<string, Entry>> s_races = new("commandRaces");
    private static readonly StateKey<Dictionary<string, Entry>> s_events = new("commandEvents");

    protected internal override void Register(Routes routes)
    {
        routes.Command<JoinRace>((call, m) =>
        {
            // TryAdd leaves an existing entry alone, so joining the same race twice resets neither
            // the start time nor the score.
            Races(call).TryAdd(m.EventUid ?? "", new Entry(World.Now, 0));
            (m.ResultRaceStatus, m.Joined, m.OwnScore, m.JoinTimestamp, m.OpponentsStates) = DescribeRace(call, m.EventUid);
        });
        routes.Command<SubmitRaceScore>((call, m) =>
        {
            Refusal.Unless(Races(call).TryGetValue(m.EventUid ?? "", out Entry? race), Reason.MissingRecord, "Not in this race");
            // Replaces the score, unlike the event command below, which adds to it. The start time
            // stays, so the rivals' wins are still counted from the moment of joining.
            Races(call)[m.EventUid ?? ""] = race with { Score = m.Score };
            (m.ResultRaceStatus, m.Joined, m.OwnScore, m.JoinTimestamp, m.OpponentsStates) = DescribeRace(call, m.EventUid);
        });
        routes.Command<FetchRaceState>((call, m) =>
            (m.ResultRaceStatus, m.Joined, m.OwnScore, m.JoinTimestamp, m.OpponentsStates) = DescribeRace(call, m.EventUid));
        routes.Command<LeaveRace>((call, m) =>
        {
            // Leaving a race that was never joined changes nothing and gets the same answer.
            Races(call).Remove(m.EventUid ?? "");
            m.ResultRaceStatus = ResultRaceStatus.Stopped;
        });
        routes.Command<GameEventSubmitScore>((call, m) =>
        {
            Entry entry = FindEvent(call, m.EventId);
            // The message brings an increment: a stored 10 and an unsubmitted 5 give 15. No
            // joining is needed, as the first submission stores the entry and thereby fixes its
            // start time.
            State.Of(s_events, call.Player.Id)[m.EventId ?? ""] = entry with { Score = entry.Score + m.UnsubmittedScore };
            (m.Dtos, m.OwnDto, m.League) = DescribeEvent(call, m.EventId, m.CurrentLeague);
        });
        routes.Command<GameEventGetLeaderboard>((call, m) =>
            (m.Dtos, m.OwnDto, m.League) = DescribeEvent(call, m.EventId, m.CurrentLeague));
        routes.Command<GetLastLeaderboard>((call, m) => m.Users = DescribeEvent(call, m.EventUid, m.League).Rows);
        routes.Command<GetLeaderboards>(GetLeaderboards);
    }

    /// <summary>
    /// The trophies are passed separately because this field also carries weekly and event scores.
    /// </summary>
    private static SocialUserInfo ToUser(PublicPlayer player, int trophies) => new()
    {
        Uid = player.Id,
        Name = player.Name,
        Avatar = player.Avatar,
        Country = player.Country,
        HighestPassedLevel = player.Summary.HighestPassedLevelId,
        Trophies = trophies,
    };

    /// <summary>Ranks those of the users who are admitted; null when the board was not asked for.</summary>
    private static LeaderboardData? Rank(bool isWanted, List<SocialUserInfo> users, Func<SocialUserInfo, bool> isAdmitted)
    {
        // Builds a list of positions in the users list, not of users. The sort is stable, so the
        // caller, at index 0, stands ahead of rivals with the same score. Scores of 50 (caller),
        // 80, 20 and 50 give the order 1, 0, 3, 2 and the caller position 2. A caller who was not
        // admitted would get position 0.
        List<int> order =
        [
            .. Enumerable.Range(0, users.Count).Where(i => isAdmitted(users[i])).OrderByDescending(i => users[i].Trophies),
        ];
        return isWanted ? new() { Indexes = order, UserPosition = order.IndexOf(0) + 1, UserTrophies = users[0].Trophies } : null;
    }

    private Dictionary<string, Entry> Races(ServerCall call) => State.Of(s_races, call.Player.Id);

    /// <summary>
    /// A missing entry is made up but not stored, so reading a leaderboard does not start the event
    /// for the player.
    /// </summary>
    private Entry FindEvent(ServerCall call, string? eventId) =>
        State.Of(s_events, call.Player.Id).GetValueOrDefault(eventId ?? "") ?? new Entry(World.Now, 0);

    private (ResultRaceStatus, bool, int, long, List<RaceEventUserDto>?) DescribeRace(ServerCall call, string? eventUid)
    {
        // Without an entry the race is still reported as active, but as not joined and without
        // opponents.
        if (Races(call).GetValueOrDefault(eventUid ?? "") is not { } race)
            return (ResultRaceStatus.Active, false, 0, 0, null);

        // The time of a rival's score is that of the last win, or the start of the race if there
        // is no win yet.
        var rivals = World.Population.Pick($"{eventUid}", RivalsInRace).Select(rival => new RaceEventUserDto
        {
            Uid = rival.Id,
            Name = rival.Name,
            AvatarUrl = rival.Avatar,
            Country = rival.Country,
            Score = rival.Wins(race.Since, World.Now),
            ScoreTimestamp = rival.WinTimes(race.Since, World.Now).LastOrDefault(race.Since),
        });
        return (ResultRaceStatus.Active, true, race.Score, (long)race.Since, [.. rivals]);
    }

    private (List<PlayerEventLeaderboardDto> Rows, PlayerEventLeaderboardDto Own, string? League) DescribeEvent(
        ServerCall call, string? eventId, string? league)
    {
        Entry entry = FindEvent(call, eventId);
        // ConvertAll keeps the order of Field, so the first row is the caller.
        List<PlayerEventLeaderboardDto> rows = Field(call, $"{eventId}", entry.Score, entry.Since).ConvertAll(user =>
            new PlayerEventLeaderboardDto
            {
                Uid = user.Uid,
                Name = user.Name,
                AvatarUrl = user.Avatar,
                Country = user.Country,
                Score = user.Trophies,
                League = league,
            });
        // The sorted rows go into a new list; the original one keeps its order, which is why its
        // first row is still the caller's.
        return ([.. rows.OrderByDescending(static row => row.Score)], rows[0], league);
    }

    private void GetLeaderboards(ServerCall call, GetLeaderboards m)
    {
        // Categories choose which user lists are filled, and types choose which rankings of them
        // are made. A category without a type still returns its users and the caller's score.
        bool hasWorld = m.Types.HasFlag(LeaderboardType.LeaderboardTypeWorld);
        bool hasCountry = m.Types.HasFlag(LeaderboardType.LeaderboardTypeCountry);
        if (m.Categories.HasFlag(LeaderboardCategory.LeaderboardCategoryGlobal))
        {
            List<SocialUserInfo> users = m.Users = Field(call, "trophies", ownScore: null, since: null);
            m.Score = users[0].Trophies;
            m.LeaderboardWorldData = Rank(hasWorld, users, static _ => true);
            m.LeaderboardCountryData = Rank(hasCountry, users, user => user.Country == users[0].Country);
        }

        if (m.Categories.HasFlag(LeaderboardCategory.LeaderboardCategoryWeekly))
        {
            // Rounds down to a whole number of weeks since the Unix epoch, so a week starts on
            // Thursday at 00:00 UTC. For example, 1,000,000 seconds is 1.65 weeks, which gives a
            // start of 604,800.
            double weekStart = Math.Floor(World.Now / SecondsPerWeek) * SecondsPerWeek;
            // The caller's weekly score comes from the message and is not stored; the rivals'
            // scores are their wins since the start of the week.
            List<SocialUserInfo> users = m.WeeklyUsers = Field(call, "weekly", m.LastSubmittedWeeklyScore, weekStart);
            m.WeeklyScore = users[0].Trophies;
            m.LeaderboardWeeklyWorldData = Rank(hasWorld, users, static _ => true);
            m.LeaderboardWeeklyCountryData = Rank(hasCountry, users, user => user.Country == users[0].Country);
        }
    }

    /// <summary>The caller, then the rivals. Without a score and a time, everybody stands with his or her trophies.</summary>
    private List<SocialUserInfo> Field(ServerCall call, string key, int? ownScore, double? since)
    {
        PublicPlayer own = Feature<Accounts>().Describe(call.Player.Id)!;
        IEnumerable<SocialUserInfo> rivals = World.Population.Pick(key, RivalsOnBoard).Select(rival =>
        {
            PublicPlayer player = rival.Describe(World.Now, World.Tables.MainLevelCount);
            return ToUser(player, since is { } start ? rival.Wins(start, World.Now) : player.Trophies);
        });
        // The caller has to stay first; the ranking methods read index 0 as the caller.
        return [ToUser(own, ownScore ?? own.Trophies), .. rivals];
    }

    /// <summary>
    /// Since is in Unix seconds and marks where the counting of the rivals' wins begins.
    /// </summary>
    private sealed record Entry(double Since, int Score);
}
