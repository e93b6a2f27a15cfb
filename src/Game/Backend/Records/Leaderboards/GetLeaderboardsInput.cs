/*
 * Serializes to the request for several leaderboards at once, with player and team ids in separate
 * lists and the last joined periods in a map.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The input of "/leaderboard/GetLeaderboardsScore".</summary>
public sealed class GetLeaderboardsInput
{
    /// <summary>
    /// A read-only interface type, so an array or a List can be assigned without conversion.
    /// </summary>
    [JsonPropertyName("playerLeaderboardIds")]
    public IReadOnlyList<string>? PlayerLeaderboardIds { get; set; }

    [JsonPropertyName("groupLeaderboardIds")]
    public IReadOnlyList<string>? GroupLeaderboardIds { get; set; }

    [JsonPropertyName("debugMode")]
    public bool DebugMode { get; set; }

    /// <summary>By leaderboard id.</summary>
    [JsonPropertyName("joinedPeriodsParams")]
    public IReadOnlyDictionary<string, RotatingLeaderboardPeriodParams>? JoinedPeriodsParams { get; set; }
}
