/*
 * Turns fetched standings into list entries, keeping the order of the data and marking the
 * player's own row by comparing ids.
 */
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.TeamEvents.Standings;

namespace Tilewind.Meta.TeamEvents.Lists;

public static class TeamCoopUIHelper
{
    /// <summary>Returns the entries of one list. Among members, a separator precedes each new kind of contribution.</summary>
    public static List<EventLeaderboardItemBase> ConvertToLeaderboardItems(
        string? ownUid, string? teamUid, TeamCoopLeaderboardData data, TeamEventLeaderboardType type)
    {
        if (type == TeamEventLeaderboardType.Battle)
        {
            return data.TeamVsTeamLeaderboardEntries.ConvertAll<EventLeaderboardItemBase>(
                team => new TeamVsTeamEventTeamLeaderboardStandardItem(team, team.TeamUid == teamUid));
        }

        List<EventLeaderboardItemBase> items = [];
        // Starting from Contributed means that a list led by a contributor has no separator on
        // top. Two contributors followed by two members of another type give one separator, at
        // index 2. The data has to arrive grouped by type, as each change of type adds a
        // separator.
        ContributionType group = ContributionType.Contributed;
        foreach (TeamCoopLeaderboardEntryData member in data.TeamLeaderboardEntries)
        {
            if (member.ContributionType != group)
                items.Add(new TeamCoopEventLeaderboardSeparatorItem());

            group = member.ContributionType;
            items.Add(new TeamCoopEventLeaderboardStandardItem(member, member.PlayerId == ownUid));
        }

        return items;
    }
}
