using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Leaderboards;

namespace Tilewind.Backend.Records.Events;

/// <summary>The leaderboard instance that the player is in. Its id and version go back with the next call.</summary>
public sealed class BCCompEventLeaderboardData : BCBasicResponseData
{
    [JsonPropertyName("fireLeagueTotalCount")]
    public int FireLeagueTotalCount { get; set; }

    [JsonPropertyName("userDataList")]
    public List<BCLeaderboardUserData>? UserDataList { get; set; }

    [JsonPropertyName("currentPeriod")]
    public TScheduledTime? CurrentPeriod { get; set; }

    [JsonPropertyName("updatedLeaderboardVersion")]
    public int UpdatedLeaderboardVersion { get; set; }

    [JsonPropertyName("updatedLeaderboardId")]
    public string? UpdatedLeaderboardId { get; set; }
}
