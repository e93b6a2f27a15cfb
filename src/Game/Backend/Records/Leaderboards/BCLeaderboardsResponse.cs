namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The reply of "/leaderboard/GetLeaderboardsScore".</summary>
public sealed class BCLeaderboardsResponse : BCRunScriptResponse<BCLeaderboardsData>;
