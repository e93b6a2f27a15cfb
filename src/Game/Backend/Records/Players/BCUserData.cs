/*
 * Maps one found player from JSON to plain properties that raise no change events.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Players;

/// <summary>One player of an avatar lookup.</summary>
public sealed class BCUserData
{
    [JsonPropertyName("userId")]
    public string? UserId { get; set; }

    [JsonPropertyName("userName")]
    public string? UserName { get; set; }

    [JsonPropertyName("pictureUrl")]
    public string? PictureUrl { get; set; }

    /// <summary>
    /// SummaryFriendData, not BCSummaryFriendData: a missing country stays null here instead of
    /// becoming "US".
    /// </summary>
    [JsonPropertyName("summaryFriendData")]
    public SummaryFriendData? SummaryFriendData { get; set; }
}
