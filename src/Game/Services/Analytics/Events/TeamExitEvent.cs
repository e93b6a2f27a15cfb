using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player left a team or was removed from it.</summary>
public sealed class TeamExitEvent : BaseEvent
{
    public TeamExitEvent(TeamData? team)
    {
        Initialize("team_exit", team is null ? [] : [new("team_uid", team.TeamUid), new("team_name", team.Name)]);
    }
}
