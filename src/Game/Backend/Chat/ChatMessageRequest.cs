namespace Tilewind.Backend.Chat;

/// <summary>A message to post.</summary>
public sealed class ChatMessageRequest
{
    public string? Text { get; set; }

    /// <summary>The name of a <see cref="Chat.MessageType"/> value.</summary>
    public string? MessageType { get; set; }

    public List<ChatMessageAttachementRequest>? Attachments { get; set; }

    public Dictionary<string, object?>? AdditionalProperties { get; set; }
}
