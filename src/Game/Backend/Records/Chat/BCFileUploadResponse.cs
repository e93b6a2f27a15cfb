using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>An upload that has started.</summary>
public sealed class BCFileUploadResponse
{
    [JsonPropertyName("fileDetails")]
    public BCFileDetails? FileDetails { get; set; }
}
