using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>A chat message as the chat service stores it.</summary>
public sealed class BCMessageData
{
    /// <summary>Unix milliseconds.</summary>
    [JsonPropertyName("date")]
    public long Date { get; set; }

    [JsonPropertyName("msgId")]
    public string? MsgId { get; set; }

    [JsonPropertyName("chId")]
    public string? ChId { get; set; }

    /// <summary>The sender's "id", "name" and "pic".</summary>
    [JsonPropertyName("from")]
    public Dictionary<string, string?>? From { get; set; }

    [JsonPropertyName("content")]
    public BCMessageContentData? Content { get; set; }
}
