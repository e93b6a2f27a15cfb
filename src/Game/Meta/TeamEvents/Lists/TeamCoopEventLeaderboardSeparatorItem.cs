using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The list entry between the members who have scored and those who have not.</summary>
public sealed class TeamCoopEventLeaderboardSeparatorItem : EventLeaderboardItemBase
{
    public override int PrefabIndex => 1;
}
