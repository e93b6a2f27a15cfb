using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The tournament that a leaderboard's periods run as.</summary>
public sealed class TConfig
{
    [JsonPropertyName("activeUpUntil")]
    public long ActiveUpUntil { get; set; }

    [JsonPropertyName("tConfigCode")]
    public string? TConfigCode { get; set; }
}
