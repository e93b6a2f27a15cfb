/*
 * Fills the list of groups with teams of computer players, one for each name in the table.
 * FoundOnce does the whole job and keeps the new ids in shared state, where a list that is not
 * empty tells later calls that the teams exist. MakeTeam derives a team's size, logo, motto,
 * required level and activity from its index.
 */
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>The teams of computer players that a player can join.</summary>
public sealed class ComputerTeams : ServerFeature
{
    private const int LogoCount = 24;
    private const int ActivityCount = 3;
    private const int MottoCount = 4;
    private const int FullTeam = 2;
    private const int FewestMembers = 6;
    /// <summary>
    /// The remainder runs from 0 to 22, so a team other than the full one has 6 to 28 members.
    /// </summary>
    private const int SizeSpread = 23;

    private static readonly StateKey<List<string>> s_founded = new("computer-teams");

    private static readonly int[] s_requiredLevels = [0, 0, 0, 10, 0, 20, 0, 40];

    private static readonly string[] s_names =
    [
        "Harbour Lights", "Postcard Club", "Full Steam", "Sunday Sailors", "Paper Planes", "Tradewind Crew",
        "Night Owls", "Balloon Brigade", "Compass Roses", "Tea and Tiles", "Island Hoppers", "Lucky Anchors",
        "Slow Tortoises", "Penguin Parade", "Northern Stars", "Café Marisol", "Dune Drifters", "Early Birds",
        "Les Voyageurs", "Wanderlust", "Los Viajeros", "Pinwheel Pals", "Salty Biscuits", "Cloud Chasers",
        "Buon Viaggio", "Maple Mariners", "Sakura Breeze", "Lantern League", "Coral Cousins", "Golden Trunks",
    ];

    /// <summary>Founds the teams, unless that has been done. Their mottos are in the language of the first player.</summary>
    public void FoundOnce()
    {
        List<string> founded = State.Shared(s_founded);
        if (founded.Count > 0)
            return;

        string? language = Feature<Accounts>().All.FirstOrDefault()?.Language;
        int firstPlayer = World.Population.Pick("teams", 1).First().Number;
        for (int index = 0; index < s_names.Length; index++)
        {
            // Each team draws on its own block of player numbers, MostMembers wide: team 3 starts
            // at firstPlayer + 3 * MostMembers. No computer player lands in two teams as long as a
            // team's size stays within that width.
            Group team = MakeTeam(index, firstPlayer + (index * Group.MostMembers), language);
            Feature<Groups>().All.Add(team);
            founded.Add(team.Id);
        }
    }

    private Group MakeTeam(int index, int firstPlayer, string? language)
    {
        int size =
            index == FullTeam ? Group.MostMembers : FewestMembers + (int)(World.Population.Roll((ulong)index) % SizeSpread);
        long now = World.NowMilliseconds;
        List<GroupMember> members =
        [
            .. Enumerable.Range(
                firstPlayer, size).Select(number => new GroupMember { Id = World.Population[number].Id, JoinedAt = now }),
        ];
        // These two roles need a team of at least two, which FewestMembers ensures.
        members[0].Role = GroupRole.Owner;
        members[1].Role = GroupRole.Admin;
        // The remainders make the short tables start over: team 27 gets required level 10, logo_4,
        // motto 4 and activity 0.
        return new Group
        {
            Id = World.NewId(),
            Name = s_names[index],
            Members = members,
            CreatedAt = now,
            UpdatedAt = now,
            Summary = new GroupSummary(
                World.Tables.Text(language, $"TEAMMATE_MOTTO_{(index % MottoCount) + 1}"),
                s_requiredLevels[index % s_requiredLevels.Length],
                $"logo_{(index % LogoCount) + 1}",
                World.Population[firstPlayer].Country,
                index % ActivityCount),
        };
    }
}
