using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player left a team or was removed from it.</summary>
public sealed class TeamExitEvent : BaseEvent
{
    public TeamExitEvent(TeamData? team)
    {
        Initialize(
            Social.Team.ExitName,
            team is null ? [] : [new(Social.Team.TeamUid, team.TeamUid), new(Social.Team.TeamName, team.Name)]);
    }
}
