using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>The file service's description of an upload.</summary>
public sealed class BCFileDetails
{
    /// <summary>The id under which the upload reports its end.</summary>
    [JsonPropertyName("uploadId")]
    public string? UploadId { get; set; }

    /// <summary>Null until the upload has finished.</summary>
    [JsonPropertyName("downloadUrl")]
    public string? DownloadUrl { get; set; }
}
