/*
 * Serializes to the JSON body that picks one event's league and tells which leaderboard copy, by
 * id and version, the client holds.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The input of "/comp_event/GetCompEventLeaderboard".</summary>
public sealed class GetCompLeaderboardInput
{
    [JsonPropertyName("eventId")]
    public string? EventId { get; set; }

    [JsonPropertyName("league")]
    public string? League { get; set; }

    /// <summary>
    /// A long here, whereas SubmitCompEventScoreInput declares the same JSON key as an int.
    /// </summary>
    [JsonPropertyName("localLeaderboardVersion")]
    public long LocalLeaderboardVersion { get; set; }

    [JsonPropertyName("localLeaderboardId")]
    public string? LocalLeaderboardId { get; set; }
}
