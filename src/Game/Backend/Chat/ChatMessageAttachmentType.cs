namespace Tilewind.Backend.Chat;

/// <summary>The kind of a chat message's first attachment.</summary>
public enum ChatMessageAttachmentType
{
    None = 0,
    Image = 1,
    Video = 2,
    Gif = 3,
}
