namespace Tilewind.Backend.Records.Teams;

/// <summary>The reply of "/team_vs_team/GetEventStatus".</summary>
public sealed class BCTeamEventStatusResponse : BCRunScriptResponse<BCTeamEventStatus>;
