using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.Chat;

/// <summary>Writes chat messages in the form that the chat service stores.</summary>
public static class BrainCloudChatExtensions
{
    public static string ToBcJson(this ChatMessageRequest request) => JsonSerializer.Serialize(
        new { text = request.Text, rich = new { request.MessageType, request.Attachments, request.AdditionalProperties } },
        GameJson.Options);
}
