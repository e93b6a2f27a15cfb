using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Leaderboards;

/// <summary>Answers the world and country leaderboards of players and teams, together with the weekly one.</summary>
/// <remarks>
/// Every country has a field of its own: established players from all over the world, some of them from that country, and many
/// more beginners from that country. Both leaderboards are cut from the same field, so they never contradict each other.
/// </remarks>
public sealed class StandingBoards : ServerFeature
{
    public const int RowCount = 200;

    private const int ForeignCount = 160;
    private const int EstablishedCompatriotCount = 40;

    /// <summary>Beginners stand in the first third of the levels.</summary>
    private const int BeginnerDivisor = 3;

    private const string DefaultCountry = "US";
    private const int LogoCount = 24;
    private const int FewestMembers = 5;
    private const int SizeSpread = 26;

    private static readonly string[] s_teamAdjectives =
    [
        "Amber", "Breezy", "Brave", "Copper", "Dawn", "Flying", "Gentle", "Happy", "Ivory", "Jolly",
        "Merry", "Misty", "Nimble", "Roaming", "Silver", "Sunny", "Swift", "Velvet", "Wild",
    ];

    private static readonly string[] s_teamNouns =
    [
        "Albatrosses", "Buoys", "Caravans", "Dolphins", "Explorers", "Ferries", "Gulls", "Herons", "Kites", "Lanterns",
        "Mariners", "Nomads", "Otters", "Pilots", "Puffins", "Rovers", "Sails", "Tides", "Zeppelins",
    ];

    protected internal override void Register(Routes routes) => routes.Script("/leaderboard/GetLeaderboardsScore", call =>
    {
        string country = call.Player.Country ?? DefaultCountry;
        List<Entrant> field = DrawField(country);
        var teams = new Lazy<List<TeamRow>>(() => RankTeams(field));
        return new
        {
            playerLeaderboards = Answer(call, "playerLeaderboardIds", id => id switch
            {
                "PlayersWorld" => RankPlayers(call.Player, field, null),
                "PlayersCountry" => RankPlayers(call.Player, field, country),
                "PlayersWeekly" => Feature<WeeklyTournament>().Describe(call),
                _ => null,
            }),
            groupLeaderboards = Answer(call, "groupLeaderboardIds", id => id switch
            {
                "TeamsWorld" => Number(teams.Value),
                "TeamsCountry" => Number(teams.Value.Where(team => team.GroupSummaryData.Country == country)),
                _ => null,
            }),
        };
    });

    /// <summary>
    /// The teams of the world leaderboard that the server does not store, because no human has joined them. The country is that
    /// of the player who asks.
    /// </summary>
    internal IEnumerable<Group> ListTeams(string? country) => ListTeams(DrawField(country ?? DefaultCountry));

    /// <summary>Describes each leaderboard that a member of the input names, and leaves out unknown ones.</summary>
    private static Dictionary<string, object> Answer(ServerCall call, string key, Func<string, object?> describe)
    {
        Dictionary<string, object> boards = [];
        foreach (string id in call.Optional<string[]>(key) ?? [])
        {
            if (describe(id) is { } board)
                boards[id] = board;
        }

        return boards;
    }

    private static object Number(IEnumerable<TeamRow> teams) =>
        new { leaderboard = teams.Take(RowCount).Select(static (row, index) => row with { Rank = index + 1 }).ToList() };

    private IEnumerable<Group> ListTeams(List<Entrant> field)
    {
        var groups = Feature<Groups>();
        return field.Select(MakeTeam).Where(team => groups.Find(team.Id) is null);
    }

    private List<Entrant> DrawField(string country)
    {
        bool isKnown = PlayerNames.Countries.Contains(country);
        IEnumerable<ComputerPlayer> crowd = World.Population.Pick("standings", 100 * RowCount);
        IEnumerable<ComputerPlayer> foreigners = crowd.Where(player => player.Country != country).Take(ForeignCount);
        IEnumerable<ComputerPlayer> compatriots =
            isKnown ? crowd.Where(player => player.Country == country) : crowd.Skip(RowCount);
        int levelCount = World.Tables.MainLevelCount;
        double now = World.Now;
        return
        [
            .. foreigners.Select(player => new Entrant(player, player.Country, player.Level(now, levelCount))),
            .. compatriots.Take(RowCount).Select((player, index) => new Entrant(
                player,
                country,
                player.Level(now, index < EstablishedCompatriotCount ? levelCount : levelCount / BeginnerDivisor))),
        ];
    }

    /// <summary>Leaves the caller out: the game places its own row, by trophies that are newer than the last upload.</summary>
    private object RankPlayers(Account caller, List<Entrant> field, string? country)
    {
        var accounts = Feature<Accounts>();
        IEnumerable<PlayerRow> humans = accounts.All
            .Where(account => account.Id != caller.Id)
            .Select(account => accounts.Describe(account.Id)!)
            .Select(static player => PlayerRow.Of(player, player.Trophies));
        IEnumerable<PlayerRow> rows = field
            .Select(static entrant => PlayerRow.Of(entrant.Player, entrant.Country, entrant.Level, entrant.Level))
            .Concat(humans)
            .Where(row => country is null || row.SummaryFriendData.Country == country);
        return new { leaderboard = PlayerRow.Ranked(rows) };
    }

    /// <summary>Returns the teams of all countries, the best first.</summary>
    private List<TeamRow> RankTeams(List<Entrant> field) =>
    [
        .. Feature<Groups>().All.Concat(ListTeams(field))
            .Select(team => new TeamRow(
                team.Id,
                team.Name,
                team.Members.Sum(member => TrophiesOf(member.Id)),
                new TeamSummary(team.Summary.Icon, team.Summary.Country)))
            .OrderByDescending(static row => row.Score),
    ];

    private int TrophiesOf(string profileId) =>
        World.Population.Find(profileId)?.Level(World.Now, World.Tables.MainLevelCount)
        ?? Feature<Accounts>().Describe(profileId)?.Trophies
        ?? 0;

    private Group MakeTeam(Entrant patron, int index)
    {
        string id = $"team-{patron.Player.Number}";
        ulong roll = World.Population.Roll((ulong)patron.Player.Number, SizeSpread);
        int memberCount = FewestMembers + (int)(roll % SizeSpread);
        long now = World.NowMilliseconds;
        return new Group
        {
            Id = id,
            Name = $"{s_teamAdjectives[index % s_teamAdjectives.Length]} {s_teamNouns[index / s_teamAdjectives.Length]}",
            Members =
            [
                .. World.Population.Pick(id, memberCount).Select((player, place) => new GroupMember
                {
                    Id = player.Id,
                    Role = place == 0 ? GroupRole.Owner : GroupRole.Member,
                    JoinedAt = now,
                }),
            ],
            CreatedAt = now,
            UpdatedAt = now,
            Summary = new GroupSummary(Icon: $"logo_{(roll / SizeSpread % LogoCount) + 1}", Country: patron.Country),
        };
    }

    private readonly record struct Entrant(ComputerPlayer Player, string Country, int Level);

    private sealed record TeamSummary(string? Icon, string? Country);

    private sealed record TeamRow(string GroupId, string GroupName, int Score, TeamSummary GroupSummaryData, int Rank = 0);
}
