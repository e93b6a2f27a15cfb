namespace Tilewind.Backend.Records.Teams;

/// <summary>The reply of a team event's fetch or score submission.</summary>
public sealed class BCTeamEventResponse : BCRunScriptResponse<BCTeamEventResponseData>;
