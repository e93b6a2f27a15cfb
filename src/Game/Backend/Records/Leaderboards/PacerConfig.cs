using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>A fixed score that the server can show on a leaderboard to set the pace.</summary>
public sealed class PacerConfig
{
    [JsonPropertyName("score")]
    public int Score { get; set; }

    [JsonPropertyName("pacerLeaderboardTag")]
    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? PacerLeaderboardTag { get; set; }

    [JsonPropertyName("pacerId")]
    public string? PacerId { get; set; }
}
