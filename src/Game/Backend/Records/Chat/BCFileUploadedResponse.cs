using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>An upload that has finished.</summary>
public sealed class BCFileUploadedResponse
{
    [JsonPropertyName("fileDetails")]
    public BCFileDetails? FileDetails { get; set; }
}
