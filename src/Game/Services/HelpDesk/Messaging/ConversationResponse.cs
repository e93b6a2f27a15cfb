using Tilewind.Backend.Records;

namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>The reply of "/helpdesk/Conversation".</summary>
public sealed class ConversationResponse : BCRunScriptResponse<ConversationData>;
