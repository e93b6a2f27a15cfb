/*
 * Serializes to the JSON body that reports a score for one event and league, together with the id
 * and version of the local leaderboard.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The input of "/comp_event/SubmitCompEventScore".</summary>
public sealed class SubmitCompEventScoreInput
{
    [JsonPropertyName("eventId")]
    public string? EventId { get; set; }

    [JsonPropertyName("league")]
    public string? League { get; set; }

    [JsonPropertyName("score")]
    public int Score { get; set; }

    /// <summary>
    /// An int, so a version held as the long of GetCompLeaderboardInput needs a narrowing
    /// conversion, which fits only up to 2147483647.
    /// </summary>
    [JsonPropertyName("localLeaderboardVersion")]
    public int LocalLeaderboardVersion { get; set; }

    [JsonPropertyName("localLeaderboardId")]
    public string? LocalLeaderboardId { get; set; }
}
