using System.Text.Json.Serialization;

namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>One message of the conversation. A reply is the automatic one, and has no text of its own.</summary>
public sealed record SupportMessage(
    [property: JsonPropertyName("isReply")] bool IsReply,
    [property: JsonPropertyName("text")] string Text);
