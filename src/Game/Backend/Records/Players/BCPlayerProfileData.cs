using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Players;

/// <summary>Another player in trivia challenges; also the data of a favourite or suggestion entity.</summary>
public sealed class BCPlayerProfileData
{
    [JsonPropertyName("playerId")]
    public string? UserId { get; set; }

    [JsonPropertyName("name")]
    public string? UserName { get; set; }

    [JsonPropertyName("pictureUrl")]
    public string? AvatarUrl { get; set; }

    [JsonPropertyName("summaryFriendData")]
    public BCSummaryFriendData? SummaryFriendData { get; set; }
}
