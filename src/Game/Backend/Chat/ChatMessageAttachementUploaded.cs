namespace Tilewind.Backend.Chat;

/// <summary>A file that was uploaded for a message.</summary>
public sealed class ChatMessageAttachementUploaded
{
    public string? AssetUrl { get; set; }
}
