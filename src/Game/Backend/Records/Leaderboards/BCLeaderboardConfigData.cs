namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The reply of "GetLeaderboardConfig". The top-level status alone decides its success.</summary>
public sealed class BCLeaderboardConfigData : BCResponse<BCLeaderboardConfigDataEntry>;
