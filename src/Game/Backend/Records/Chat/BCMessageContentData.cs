using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>The posted content of a chat message.</summary>
public sealed class BCMessageContentData
{
    [JsonPropertyName("text")]
    public string? Text { get; set; }

    [JsonPropertyName("rich")]
    public BCMessageContentRichData? Rich { get; set; }
}
