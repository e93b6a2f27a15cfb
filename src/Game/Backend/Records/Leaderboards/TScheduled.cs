/*
 * Gives a tournament window its bounds, tournament codes and phase lengths; ContainsTime tests an
 * instant against the bounds alone.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>One scheduled tournament window. Times are Unix milliseconds.</summary>
public sealed class TScheduled
{
    [JsonPropertyName("startingAt")]
    public long StartingAt { get; set; }

    /// <summary>
    /// Exclusive in ContainsTime, so a window that starts exactly where another ends does not
    /// overlap it.
    /// </summary>
    [JsonPropertyName("endingAt")]
    public long EndingAt { get; set; }

    [JsonPropertyName("tConfigs")]
    public Dictionary<string, TConfig>? TConfigs { get; set; }

    [JsonPropertyName("tStates")]
    public TStates? TStates { get; set; }

    [JsonPropertyName("tAutoJoin")]
    public bool TAutoJoin { get; set; }

    [JsonPropertyName("tAutoClaim")]
    public bool TAutoClaim { get; set; }
}
