/*
 * Implements IMessagingService on top of SupportConversation, which does the server calls and
 * holds the latest data. Sign-in state and unread count are read from that data, so nothing here
 * has to be kept in step with it. Each change of the conversation is passed on to the subscribers
 * as an unread count. The two Show methods open a game modal and wait until it is up.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>Stands in for the messaging service, with two modals of the game and a conversation on the local server.</summary>
/// <remarks>Fields and tags are for the people who answer. There are none, so they stay in memory.</remarks>
public sealed class LocalMessagingService : IMessagingService
{
    /// <summary>
    /// Upper limit on the wait in ShowAsync.
    /// </summary>
    private const double LongestOpeningSeconds = 5;
    private const string NoAnswer = "The server did not answer";

    /// <summary>
    /// A set, so a handler that is passed with every query is still called once per change.
    /// Handlers stay subscribed across sign-outs.
    /// </summary>
    private readonly HashSet<Action<int>> _subscribers = [];
    private readonly SupportConversation _conversation;
    private readonly IContext _context;

    public LocalMessagingService(SupportConversation conversation, IContext context)
    {
        (_conversation, _context) = (conversation, context);
        conversation.Changed += ReportUnreadCount;
    }

    public bool IsLoggedIn => _conversation.Data.IsSignedIn;

    public IReadOnlyDictionary<string, string?> Fields { get; private set; } = new Dictionary<string, string?>();

    public IReadOnlyList<string> Tags { get; private set; } = [];

    public Task<InitialisationStatus> InitializeAsync(string channelId) => Task.FromResult(InitialisationStatus.Success);

    public async Task<LoginResult> LoginAsync(string token)
    {
        // False means no usable answer, for example offline or signed out meanwhile.
        // HelpDeskSignIn doesn't retry after this error.
        if (!await _conversation.SignInAsync(token))
            return new LoginResult(IsSuccess: false, LoginError.UnknownFailure, NoAnswer);

        // The server answered, so IsSignedIn now tells whether it took the token. A refusal is
        // reported as ExpiredJwt, which makes HelpDeskSignIn drop its stored token and try again
        // with a new one, for up to three attempts.
        return IsLoggedIn ? new LoginResult(IsSuccess: true) : new LoginResult(IsSuccess: false, LoginError.ExpiredJwt);
    }

    public ServiceResult Logout()
    {
        // This empties the data and raises Changed, so subscribers receive a count of 0.
        _conversation.SignOut();
        return new ServiceResult(IsSuccess: true);
    }

    public async Task<UnreadCountResult> GetUnreadMessageCountAsync(Action<int>? handler, bool subscribe)
    {
        // Subscribing comes before the refresh, so a new handler already hears the change that
        // this refresh raises.
        if (subscribe && handler is not null)
            _subscribers.Add(handler);

        // Only a reply changes the count, so the server is asked only while one is due.
        if (_conversation.Data.AwaitsReply && !await _conversation.RefreshAsync(markAsRead: false))
            return new UnreadCountResult(IsSuccess: false, Error: UnreadCountError.FailedToFetch, ErrorMessage: NoAnswer);

        // While signed out the data is empty and no reply is due, so the server isn't asked and
        // the result is NoUser.
        return IsLoggedIn
            ? new UnreadCountResult(IsSuccess: true, _conversation.Data.UnreadCount)
            : new UnreadCountResult(IsSuccess: false, Error: UnreadCountError.NoUser);
    }

    public Task<ServiceResult> SetConversationFieldsAsync(IReadOnlyDictionary<string, string?> fields)
    {
        Fields = fields;
        return Task.FromResult(new ServiceResult(IsSuccess: true));
    }

    public ServiceResult SetConversationTags(IReadOnlyList<string> tags)
    {
        Tags = tags;
        return new ServiceResult(IsSuccess: true);
    }

    public void ClearConversationTags() => Tags = [];

    public Task ShowHomeAsync() => ShowAsync(ModalsType.HelpCenterModal);

    public Task ShowMessagingAsync() => ShowAsync(ModalsType.HelpConversationModal);

    private async Task ShowAsync(ModalsType type)
    {
        var builder = _context.Resolve<IModalsBuilder>();
        var modals = _context.Resolve<IModalsManager>();
        builder.Show(builder.TryCreateModalView(type)!, uid: null, ShowMode.Immediate, setupParams: null);
        // Unscaled time is used, so the limit doesn't depend on the game's time scale. Opened at
        // 100 s, the wait ends at 105 s at the latest.
        double end = FrameTime.UnscaledNow + LongestOpeningSeconds;
        // Completes without an error in either case, so a modal that never shows can't hold up the
        // caller's loading view for good.
        await Frames.Until(() => modals.IsShowingModal(type, includingHidingModals: false) || FrameTime.UnscaledNow >= end);
    }

    private void ReportUnreadCount()
    {
        // Loops over a copy, because a handler may subscribe another one while it is called, and
        // changing the set would break the enumeration.
        foreach (Action<int> subscriber in _subscribers.ToArray())
            subscriber(_conversation.Data.UnreadCount);
    }
}
