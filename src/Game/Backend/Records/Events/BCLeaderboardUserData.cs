/*
 * Forms the rows of UserDataList in BCCompEventLeaderboardData. Some JSON names differ from the
 * properties: "playerId" fills UserId, "name" fills UserName and "pictureUrl" fills AvatarUrl, so
 * the attributes, not the property names, must match the backend.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Events;

/// <summary>One row of a competition's leaderboard.</summary>
public sealed class BCLeaderboardUserData
{
    [JsonPropertyName("playerId")]
    public string? UserId { get; set; }

    [JsonPropertyName("score")]
    public int Score { get; set; }

    [JsonPropertyName("name")]
    public string? UserName { get; set; }

    [JsonPropertyName("pictureUrl")]
    public string? AvatarUrl { get; set; }

    [JsonPropertyName("summaryFriendData")]
    public BCSummaryFriendData? SummaryFriendData { get; set; }

    [JsonPropertyName("rank")]
    public int Rank { get; set; }
}
