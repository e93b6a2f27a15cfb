namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/comp_event/GetCompEventLeaderboard".</summary>
public sealed class BCCompEventLeaderboardResponse : BCRunScriptResponse<BCCompEventLeaderboardData>;
