/*
 * Maps the player and team halves of the reply to separate dictionaries, either of which stays
 * null when its key is absent from the JSON.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The fetched leaderboards by category name.</summary>
public sealed class BCLeaderboardsData : BCBasicResponseData
{
    [JsonPropertyName("playerLeaderboards")]
    public Dictionary<string, BCPlayerLeaderboardData>? PlayerLeaderboards { get; set; }

    [JsonPropertyName("groupLeaderboards")]
    public Dictionary<string, BCGroupLeaderboardData>? GroupLeaderboards { get; set; }
}
