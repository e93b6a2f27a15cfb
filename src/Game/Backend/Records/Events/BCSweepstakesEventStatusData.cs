/*
 * Adds the leaderboard's id and version to the script status inherited from BCBasicResponseData; a
 * missing "versionId" reads as 0.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The leaderboard of the running sweepstakes.</summary>
public sealed class BCSweepstakesEventStatusData : BCBasicResponseData
{
    [JsonPropertyName("leaderboardId")]
    public string? LeaderboardId { get; set; }

    [JsonPropertyName("versionId")]
    public int VersionId { get; set; }
}
