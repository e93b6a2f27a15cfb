namespace Tilewind.Backend.Chat;

/// <summary>The chat of the player's team: its messages, who is online or typing, and what the player can do in it.</summary>
public interface IChatManager
{
    /// <summary>Raised for every incoming message about a removed member, not only for the player.</summary>
    event Action? KickedFromChat;

    /// <summary>Raised when the history has replaced <see cref="Messages"/>. After a change of team they are empty until then.</summary>
    event Action? ConnectedToChatSuccess;

    /// <summary>Raised when chat could not be connected, and when a connection was lost.</summary>
    event Action? ConnectedToChatFailure;

    /// <summary>Raised for incoming messages and placeholders, but not for the history.</summary>
    event Action<ChatMessage>? ChatMessageAdded;

    /// <summary>Raised when a message changes, or when the server confirms a placeholder.</summary>
    event Action<ChatMessage>? ChatMessageUpdated;

    event Action<ChatMessage>? ChatMessageDeleted;

    event Action<int>? UnreadMessagesUpdated;

    event Action<int>? UnreadIceBreakerAnswersUpdated;

    event Action<IReadOnlyDictionary<string, ChatPresence>>? OnlinePresenceUpdated;

    event Action<IReadOnlyDictionary<string, ChatPresence>>? UserTypingEvent;

    /// <summary>The messages by id, in order of arrival.</summary>
    IReadOnlyDictionary<string, ChatMessage> Messages { get; }

    /// <summary>The members who are online, by profile id, including the player.</summary>
    IReadOnlyDictionary<string, ChatPresence> OnlineUsers { get; }

    /// <summary>The members who are typing, by profile id.</summary>
    IReadOnlyDictionary<string, ChatPresence> TypingUsers { get; }

    /// <summary>Tells the team whether the player is typing.</summary>
    bool IsTyping { set; }

    bool IsChatConnected();

    /// <summary>True while an attempt to connect is under way.</summary>
    bool IsConnecting { get; }

    /// <summary>Drops the connection if the device is offline.</summary>
    void HandleNoInternetConnection();

    /// <summary>
    /// Connects to the current team's chat, or connects again. <see cref="ConnectionKeeper"/> calls it while there is no
    /// connection.
    /// </summary>
    void UpdateChatConnection();

    bool IsLocalUser(string? profileId);

    /// <summary>Fails at once when the player is in no team. After a lost answer, it first looks for the message.</summary>
    void SendMessage(ChatMessageRequest request, Action? success, Action? failure);

    /// <summary>Asks the server for a message as it is now, which settles a call whose answer was lost.</summary>
    /// <param name="onAnswer">Receives null if there is no such message, or no answer.</param>
    void FetchMessage(Func<ChatMessage, bool> isWanted, Action<ChatMessage?> onAnswer);

    bool AlreadySentHelp(ChatMessage message);

    bool HasOwnReactionOnMessage(ChatMessage message, string reactionId);

    void SendReaction(ChatMessage message, string reactionId, Action? success, Action? failure);

    void DeleteMessage(ChatMessage message, Action? success, Action? failure);

    /// <summary>Marks the message as helped until the server's update replaces it.</summary>
    void SetLocalHelpSent(ChatMessage message);

    void ClaimIap(ChatMessage message, Action? success, Action? failure);

    /// <summary>Marks the message as claimed until the server's update replaces it.</summary>
    void SetLocalIapClaimed(ChatMessage message);

    bool AlreadyClaimedChatMessage(ChatMessage message);

    /// <summary>Lists a placeholder. Post the real message with its id as <see cref="ChatProperties.LocalMessageId"/>.</summary>
    ChatMessage AddLocalMessage(MessageType type);

    void RemoveLocalMessage(ChatMessage message);

    /// <summary>Confirms a placeholder: the same object takes the id and the content of the server's copy.</summary>
    void UpdateLocalMessageToReal(ChatMessage local, ChatMessage server);

    /// <param name="success">Receives the cover, then the GIF.</param>
    void UploadGifToChat(string path, Action<ChatMessageAttachementUploaded[]>? success, Action? failure);

    void UploadFileToChat(string path, Action<ChatMessageAttachementUploaded>? success, Action? failure);

    /// <param name="success">Receives the cover, if one could be made, then the video.</param>
    void UploadVideoToChat(string path, Action<ChatMessageAttachementUploaded[]>? success, Action? failure);

    /// <summary>Raises no event.</summary>
    void MarkAllAsRead();

    /// <summary>Raises no event.</summary>
    void MarkAllIceBreakerAnswersAsRead();

    void FlagMessage(ChatMessage message, Action? success, Action? failure);

    /// <summary>The ISO code of the player's language, in lower case.</summary>
    string GetLanguage();
}
