using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>The history of a chat channel.</summary>
public sealed class BCChannelResponse
{
    [JsonPropertyName("messages")]
    public BCMessageData[]? Messages { get; set; }
}
