using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>A period of a game event, any member of which may be missing. Times are Unix milliseconds.</summary>
public sealed class TScheduledTime
{
    [JsonPropertyName("versionId")]
    public int? VersionId { get; set; }

    [JsonPropertyName("startingAt")]
    public long? StartingAt { get; set; }

    [JsonPropertyName("endingAt")]
    public long? EndingAt { get; set; }
}
