/*
 * Shares the service, operation and data envelope of BCRTTChatResponse, with presence data in
 * place of a chat message; the Service text tells the two apart.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Chat;

/// <summary>One real-time presence event.</summary>
public sealed class BCRTTPresenceResponse
{
    /// <summary>"presence" for a presence event.</summary>
    [JsonPropertyName("service")]
    public string? Service { get; set; }

    [JsonPropertyName("operation")]
    public string? Operation { get; set; }

    [JsonPropertyName("data")]
    public BCPresenceData Data { get; set; }
}
