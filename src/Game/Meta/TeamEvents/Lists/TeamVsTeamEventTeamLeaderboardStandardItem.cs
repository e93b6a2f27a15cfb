using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.TeamEvents.Standings;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The list entry of a team in a battle.</summary>
public sealed class TeamVsTeamEventTeamLeaderboardStandardItem(TeamVsTeamLeaderboardEntryData entry, bool isOwnEntry)
    : EventLeaderboardItemBase
{
    public override int PrefabIndex => 0;

    public TeamVsTeamLeaderboardEntryData Team => entry;

    public bool IsOwnEntry => isOwnEntry;
}
