/*
 * Describes a team change by the team joined and the one before it, each included only if known.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player joined a team.</summary>
public sealed class TeamChangedEvent : BaseEvent
{
    public TeamChangedEvent(TeamData? team, TeamDataCacheState? previousTeam, bool isJoinedFromPopup)
    {
        OrderedDictionary<string, object?> parameters = [];
        // Without a team its keys are left out, including the popup flag.
        if (team is not null)
        {
            parameters[Social.Team.TeamUid] = team.TeamUid;
            parameters[Social.Team.TeamName] = team.Name;
            // A missing member list counts as size 0.
            parameters[Social.Team.TeamSize] = team.Members?.Count ?? 0;
            parameters[Social.Team.IsTeamJoinedFromPopup] = isJoinedFromPopup;
        }

        // Independent of the block above, so the event may carry either team, both or none.
        if (previousTeam is not null)
        {
            parameters[Social.Team.PrevTeamUid] = previousTeam.LastTeamUid;
            parameters[Social.Team.PrevTeamName] = previousTeam.LastTeamName;
            parameters[Social.Team.PrevTeamSize] = previousTeam.LastTeamSize;
        }

        Initialize(Social.Team.JoinName, parameters);
    }
}
