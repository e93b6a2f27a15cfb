using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player joined a team.</summary>
public sealed class TeamChangedEvent : BaseEvent
{
    public TeamChangedEvent(TeamData? team, TeamDataCacheState? previousTeam, bool isJoinedFromPopup)
    {
        OrderedDictionary<string, object?> parameters = [];
        if (team is not null)
        {
            parameters["team_uid"] = team.TeamUid;
            parameters["team_name"] = team.Name;
            parameters["team_size"] = team.Members?.Count ?? 0;
            parameters["is_joined_from_popup"] = isJoinedFromPopup;
        }

        if (previousTeam is not null)
        {
            parameters["previous_team_uid"] = previousTeam.LastTeamUid;
            parameters["previous_team_name"] = previousTeam.LastTeamName;
            parameters["previous_team_size"] = previousTeam.LastTeamSize;
        }

        Initialize("team_join", parameters);
    }
}
