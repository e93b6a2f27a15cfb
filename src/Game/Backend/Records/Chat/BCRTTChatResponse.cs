using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>One real-time chat event.</summary>
public sealed class BCRTTChatResponse
{
    /// <summary>"chat" for a chat event.</summary>
    [JsonPropertyName("service")]
    public string? Service { get; set; }

    /// <summary>"INCOMING", "UPDATE" or "DELETE".</summary>
    [JsonPropertyName("operation")]
    public string? Operation { get; set; }

    [JsonPropertyName("data")]
    public BCMessageData? Data { get; set; }
}
