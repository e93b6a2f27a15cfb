using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The leaderboard that a sweepstakes score went to.</summary>
public sealed class BCSweepstakesEventData : BCBasicResponseData
{
    [JsonPropertyName("localLeaderboardId")]
    public string? LocalLeaderboardId { get; set; }

    /// <summary>A text here, unlike in <see cref="BCSweepstakesEventStatusData"/>.</summary>
    [JsonPropertyName("localLeaderboardVersion")]
    public string? LocalLeaderboardVersion { get; set; }
}
