namespace Tilewind.Backend.Records.Teams;

/// <summary>The reply of "/team_vs_team/NudgePlayer".</summary>
public sealed class BCTeamNudgeResponse : BCRunScriptResponse<BCTeamNudgeResponseData>;
