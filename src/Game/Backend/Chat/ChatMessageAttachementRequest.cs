namespace Tilewind.Backend.Chat;

/// <summary>Media to attach to a message that is being posted.</summary>
public sealed class ChatMessageAttachementRequest
{
    public string? AssetUrl { get; set; }

    public string? ThumbUrl { get; set; }

    /// <summary>"image", "video" or "gif".</summary>
    public string? Type { get; set; }

    public Dictionary<string, object?>? AdditionalProperties { get; set; }

    public int? OriginalHeight { get; set; }

    public int? OriginalWidth { get; set; }
}
