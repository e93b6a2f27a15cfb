using System.Text.Json.Serialization;
using Tilewind.Backend.Chat;

namespace Tilewind.Backend.Records.Chat;

/// <summary>The structured part of a chat message. Only the backend writes reactions, helps and claims.</summary>
public sealed class BCMessageContentRichData
{
    public string? MessageType { get; set; }

    /// <summary>Profile ids by reaction id.</summary>
    [JsonPropertyName("reactions")]
    public Dictionary<string, HashSet<string>>? Reactions { get; set; }

    [JsonPropertyName("helps")]
    public HashSet<string>? Helps { get; set; }

    [JsonPropertyName("iapClaims")]
    public HashSet<string>? IapClaims { get; set; }

    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? AdditionalProperties { get; set; }

    public List<ChatMessageAttachement>? Attachments { get; set; }
}
