namespace Tilewind.Backend.Records.Teams;

/// <summary>The reply of a script that answers with a team.</summary>
public sealed class BCTeamDataResponse : BCRunScriptResponse<BCBasicResponseData<BCTeamData>>;
