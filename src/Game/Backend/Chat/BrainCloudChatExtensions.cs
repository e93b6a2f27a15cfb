using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.Chat;

/// <summary>Writes chat messages in the form that the chat service stores.</summary>
public static class BrainCloudChatExtensions
{
    public static string ToBcJson(this ChatMessageRequest request) => JsonSerializer.Serialize(
        new { text = request.Text, rich = new { request.MessageType, request.Attachments, request.AdditionalProperties } },
        GameJson.Options);

    /// <summary>Only the first attachment counts, and its type is compared exactly.</summary>
    public static ChatMessageAttachmentType GetAttachmentType(this ChatMessage? message) =>
        message?.Attachments?.FirstOrDefault()?.Type switch
        {
            "image" => ChatMessageAttachmentType.Image,
            "video" => ChatMessageAttachmentType.Video,
            "gif" => ChatMessageAttachmentType.Gif,
            _ => ChatMessageAttachmentType.None,
        };
}
