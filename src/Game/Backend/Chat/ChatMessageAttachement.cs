/*
 * Carries a received message's media as plain data, which GetAttachmentType classifies by the
 * first entry's Type.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records;

namespace Tilewind.Backend.Chat;

/// <summary>Media attached to a received message.</summary>
public sealed class ChatMessageAttachement
{
    public string? AssetUrl { get; set; }

    public string? ThumbUrl { get; set; }

    /// <summary>"image", "video" or "gif".</summary>
    public string? Type { get; set; }

    /// <summary>
    /// By default, System.Text.Json would read these object values as JsonElement.
    /// </summary>
    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? AdditionalProperties { get; set; }

    public int? OriginalHeight { get; set; }

    public int? OriginalWidth { get; set; }
}
