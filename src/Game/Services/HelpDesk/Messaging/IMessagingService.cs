namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>The client library of a messaging service, as the help desk uses it.</summary>
public interface IMessagingService
{
    /// <summary>Whether the service holds a sign-in that it accepts.</summary>
    bool IsLoggedIn { get; }

    Task<InitialisationStatus> InitializeAsync(string channelId);

    Task<LoginResult> LoginAsync(string token);

    ServiceResult Logout();

    /// <summary>With <paramref name="subscribe"/>, the handler is called whenever the count changes from now on.</summary>
    Task<UnreadCountResult> GetUnreadMessageCountAsync(Action<int>? handler, bool subscribe);

    /// <summary>Replaces the conversation's custom fields, which are given by their ids.</summary>
    Task<ServiceResult> SetConversationFieldsAsync(IReadOnlyDictionary<string, string?> fields);

    ServiceResult SetConversationTags(IReadOnlyList<string> tags);

    void ClearConversationTags();

    /// <summary>Completes when the help centre is up.</summary>
    Task ShowHomeAsync();

    /// <summary>Completes when the conversation is up.</summary>
    Task ShowMessagingAsync();
}
