using System.Text.Json.Serialization;
using Tilewind.Backend.Records;

namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>The result of "/helpdesk/Conversation".</summary>
public sealed class ConversationData : BCBasicResponseData
{
    /// <summary>False if the token was refused; the rest is empty then.</summary>
    [JsonPropertyName("isSignedIn")]
    public bool IsSignedIn { get; init; }

    /// <summary>Oldest first.</summary>
    [JsonPropertyName("messages")]
    public IReadOnlyList<SupportMessage> Messages { get; init; } = [];

    [JsonPropertyName("unreadCount")]
    public int UnreadCount { get; init; }

    [JsonPropertyName("awaitsReply")]
    public bool AwaitsReply { get; init; }
}
