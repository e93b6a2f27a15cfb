namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The configurations of rotating leaderboards by leaderboard id.</summary>
public sealed class BCLeaderboardConfigDataEntry
{
    public Dictionary<string, BrainCloudLeaderboardConfig>? response { get; set; }

    public bool success { get; set; }
}
