/*
 * Mirrors one team's chat, with BrainCloudManager doing the network work. Calls that post, delete
 * or react don't touch the message list; the change shows up when the backend's real-time event
 * reaches OnChatEvent. The exception is a placeholder: AddLocalMessage lists it at once, the real
 * message is posted with its id, and Receive or the caller then merges the two through
 * UpdateLocalMessageToReal. InitializeByContext must run before anything else, as the other
 * members use the services it resolves. Answers can arrive after the player has changed teams, so
 * the connection callbacks compare the team they were asked for with the current one.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Chat;
using Tilewind.Backend.Records.Players;
using Tilewind.Core;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Store;
using Tilewind.Meta.Social.Teams;
using Tilewind.Player;

namespace Tilewind.Backend.Chat;

/// <summary>Keeps the chat of the player's team in memory, and current from the backend's real-time events.</summary>
/// <remarks>
/// <see cref="UpdateChatConnection"/> opens the real-time channel and then fetches the history and the presence list. Chat counts
/// as connected from the history on, until any failure or a change of team.
/// </remarks>
public sealed class BrainCloudChatManager : IChatManager, IContextInitializable, IContextReleasable
{
    private const string LocalIdPrefix = "local_";
    private const string Incoming = "INCOMING";

    /// <summary>
    /// Kept in order of arrival, since Receive drops the entry at index 0 as the oldest. Assigning
    /// to an id that is already listed keeps its position.
    /// </summary>
    private readonly OrderedDictionary<string, ChatMessage> _messages = [];
    private readonly Dictionary<string, ChatPresence> _onlineUsers = [];
    private readonly Dictionary<string, ChatPresence> _typingUsers = [];
    /// <summary>
    /// Ids of placeholders that still wait for their server copy. Clearing _messages leaves them
    /// here, so Receive checks both collections before it merges.
    /// </summary>
    private readonly HashSet<string> _pendingLocalMessageIds = [];
    private BrainCloudManager _brainCloudManager = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _dispatcher = null!;
    private IceBreakerManager _iceBreakerManager = null!;
    private IPlayerManager _playerManager = null!;
    /// <summary>
    /// A running count that CountUnread raises. Unread ice breaker answers have no such field,
    /// because RaiseUnreadCounts counts them afresh from _messages.
    /// </summary>
    private int _unreadCount;
    private bool _hasHistory;
    /// <summary>
    /// True only while the channel is being opened, whereas IsConnecting stays true until the
    /// history arrives. OnTeamChanged depends on the difference.
    /// </summary>
    private bool _isEnablingRtt;

    public event Action? KickedFromChat;

    public event Action? ConnectedToChatSuccess;

    public event Action? ConnectedToChatFailure;

    public event Action<ChatMessage>? ChatMessageAdded;

    public event Action<ChatMessage>? ChatMessageUpdated;

    public event Action<ChatMessage>? ChatMessageDeleted;

    public event Action<int>? UnreadMessagesUpdated;

    public event Action<int>? UnreadIceBreakerAnswersUpdated;

    public event Action<IReadOnlyDictionary<string, ChatPresence>>? OnlinePresenceUpdated;

    public event Action<IReadOnlyDictionary<string, ChatPresence>>? UserTypingEvent;

    public IReadOnlyDictionary<string, ChatMessage> Messages => _messages;

    public IReadOnlyDictionary<string, ChatPresence> OnlineUsers => _onlineUsers;

    public IReadOnlyDictionary<string, ChatPresence> TypingUsers => _typingUsers;

    public bool IsTyping
    {
        set
        {
            if (_accountManager.IsInTeam)
                SendUserActivity(new Dictionary<string, object?> { [ChatPresence.TypingKey] = value });
        }
    }

    /// <summary>
    /// Keeps UpdateChatConnection from starting a second attempt. The history or a failure ends it;
    /// the presence list has no influence.
    /// </summary>
    public bool IsConnecting { get; private set; }

    private string OwnId => _brainCloudManager.ProfileId;

    /// <summary>
    /// Null outside a team. It is read afresh on each use, which lets late answers be checked
    /// against the team of that moment.
    /// </summary>
    private string? TeamUid => _accountManager.Profile.CurrentTeam?.TeamUid;

    /// <summary>
    /// Needs a loaded player: counting unread messages and marking them as read both go through it.
    /// </summary>
    private IPlayer LocalPlayer => _accountManager.LocalPlayer!;

    public void InitializeByContext(IContext context)
    {
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _dispatcher = context.Resolve<IEventDispatcher>();
        _iceBreakerManager = context.Resolve<IceBreakerManager>();
        _playerManager = context.Resolve<IPlayerManager>();

        // Prevents a repeated call with the same services from handling each event twice. It has
        // to follow the resolving above, because it uses those fields.
        Unsubscribe();
        _brainCloudManager.RTTChatCallbackReceived += OnChatEvent;
        _brainCloudManager.RTTPresenceCallbackReceived += OnPresenceEvent;
        _accountManager.TeamChanged += OnTeamChanged;
        _dispatcher.AddListener<IapPurchasedEvent>(OnIapPurchased);
        _dispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    /// <summary>
    /// History without an open channel would grow stale, and an open channel without history has
    /// nothing to show yet, so both are required.
    /// </summary>
    public bool IsChatConnected() => _hasHistory && _brainCloudManager.IsRTTEnabled();

    public void HandleNoInternetConnection()
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
            return;

        _brainCloudManager.DisableRTT();
        // Also resets IsConnecting, without which the next UpdateChatConnection would return early
        // and never start a new attempt.
        OnConnectionFailed();
    }

    public void UpdateChatConnection()
    {
        // Done before the early return, so that leaving a team empties the list too.
        // OnPresenceList only adds typing members and relies on this step to remove stale ones.
        _typingUsers.Clear();
        UserTypingEvent?.Invoke(_typingUsers);
        if (!_accountManager.IsInTeam || IsConnecting)
            return;

        // Set before the call, so that a callback that ran at once would not have its reset
        // overwritten.
        IsConnecting = _isEnablingRtt = true;
        _brainCloudManager.EnableRTT(OnRttEnabled, OnConnectionFailed);
    }

    public bool IsLocalUser(string? profileId) => profileId == OwnId;

    public void SendMessage(ChatMessageRequest request, Action? success, Action? failure)
    {
        if (!_accountManager.IsInTeam)
        {
            failure?.Invoke();
            return;
        }

        // Writes into the caller's request, creating the map if there is none. A caller with a
        // placeholder has already put its id there; otherwise a new GUID identifies the message.
        Dictionary<string, object?> properties = request.AdditionalProperties ??= [];
        properties[ChatProperties.Country] = _accountManager.Profile.Country;
        string localId = properties.GetValueOrDefault(ChatProperties.LocalMessageId) as string ?? Guid.NewGuid().ToString();
        properties[ChatProperties.LocalMessageId] = localId;
        // LookForMessage stands in for the failure callback. If the history holds a message with
        // this localId, success is called; if it doesn't, or can't be fetched either, failure is.
        _brainCloudManager.SendMessage(TeamUid, request, success, LookForMessage);

        // The message may have arrived although its answer was lost.
        void LookForMessage() => FetchMessage(
            message => ReadProperty(message, ChatProperties.LocalMessageId) == localId,
            found => (found is null ? failure : success)?.Invoke());
    }

    /// <summary>
    /// Searches a freshly fetched history and leaves Messages alone. Null entries are skipped, and
    /// if several messages match, the last in the history wins.
    /// </summary>
    public void FetchMessage(Func<ChatMessage, bool> isWanted, Action<ChatMessage?> onAnswer) => _brainCloudManager.ConnectToChat(
        TeamUid,
        history => onAnswer(
            (history.Messages ?? []).OfType<BCMessageData>().Select(ChatMessage.LoadFromResponse).LastOrDefault(isWanted)),
        () => onAnswer(null));

    public void SendUserActivity(IReadOnlyDictionary<string, object?> activity) =>
        _brainCloudManager.UpdateActivity(activity, null, null);

    /// <summary>
    /// Comparing with true turns the null set of an unconfirmed placeholder into false.
    /// </summary>
    public bool AlreadySentHelp(ChatMessage message) => message.Helps?.Contains(OwnId) == true;

    public bool HasOwnReactionOnMessage(ChatMessage message, string reactionId) =>
        message.Reactions?.GetValueOrDefault(reactionId)?.Contains(OwnId) == true;

    public void SendReaction(ChatMessage message, string reactionId, Action? success, Action? failure) =>
        _brainCloudManager.SendReaction(message, reactionId, success, failure);

    public void DeleteMessage(ChatMessage message, Action? success, Action? failure)
    {
        // Reverses the test in SendMessage: still finding the id in the history means failure, and
        // not finding it means success. The message leaves the local list when the DELETE event
        // arrives.
        _brainCloudManager.DeleteMessage(message, success, LookForMessage);

        // The message may be gone although the answer was lost.
        void LookForMessage() => _brainCloudManager.ConnectToChat(
            TeamUid,
            history => (Array.Exists(history.Messages ?? [], data => data?.MsgId == message.Id) ? failure : success)?.Invoke(),
            failure);
    }

    /// <summary>
    /// Changes the set without raising an event, so the caller has to refresh its own view. Adding
    /// twice has no effect, and a placeholder without a set is left as it is.
    /// </summary>
    public void SetLocalHelpSent(ChatMessage message) => message.Helps?.Add(OwnId);

    public void ClaimIap(ChatMessage message, Action? success, Action? failure) =>
        _brainCloudManager.ClaimIap(message, success, failure);

    public void SetLocalIapClaimed(ChatMessage message) => message.IapClaims?.Add(OwnId);

    public bool AlreadyClaimedChatMessage(ChatMessage message) => message.IapClaims?.Contains(OwnId) == true;

    public ChatMessage AddLocalMessage(MessageType type)
    {
        var message = new ChatMessage
        {
            Id = LocalIdPrefix + Guid.NewGuid(),
            Type = type.ToString(),
            CreatedAt = Util.UnixUtcTimestamp(),
            ChannelId = _accountManager.IsInTeam ? BrainCloudManager.GetChannelIdForTeam(TeamUid) : null,
            Sender = CreateOwnUser(),
        };
        // Registered before the event is raised, so a listener may already post the real message
        // with this id.
        _pendingLocalMessageIds.Add(message.Id);
        _messages[message.Id] = message;
        ChatMessageAdded?.Invoke(message);
        return message;
    }

    public void RemoveLocalMessage(ChatMessage message)
    {
        // Once the id is gone from both collections, a real message that still arrives for it is
        // added as an ordinary one.
        if (message.Id is not null && _messages.Remove(message.Id))
            _pendingLocalMessageIds.Remove(message.Id);

        // Raised even if the message was not listed.
        ChatMessageDeleted?.Invoke(message);
    }

    public void UpdateLocalMessageToReal(ChatMessage local, ChatMessage server)
    {
        // Saved first, because CopyServerData overwrites local.Id while the entry is still listed
        // under the old one.
        string localId = local.Id ?? "";
        _pendingLocalMessageIds.Remove(localId);
        // CopyServerData writes into this map without a null check, so it must exist by then.
        local.AdditionalProperties ??= [];
        local.AdditionalProperties[ChatProperties.IsConfirmed] = true;
        local.AdditionalProperties[ChatProperties.IsServerMessage] = true;
        local.AdditionalProperties[ChatProperties.ResponseData] = server;
        CopyServerData(server, local);
        // The key changes, so the entry is removed and added again, which moves it to the end:
        // "local_a" at index 3 of 5 becomes the server's id at index 4. A placeholder that is no
        // longer listed is not put back, though the event below is still raised.
        if (_messages.Remove(localId) && local.Id is not null)
            _messages[local.Id] = local;

        ChatMessageUpdated?.Invoke(local);
    }

    /// <summary>
    /// ConvertAll keeps the order of the files, by which callers tell the cover from the GIF.
    /// </summary>
    public void UploadGifToChat(string path, Action<ChatMessageAttachementUploaded[]>? success, Action? failure) =>
        _brainCloudManager.UploadGifToChat(path, files => success?.Invoke(Array.ConvertAll(files, ToAttachment)), failure);

    public void UploadFileToChat(string path, Action<ChatMessageAttachementUploaded>? success, Action? failure) =>
        _brainCloudManager.UploadFileToChat(path, file => success?.Invoke(ToAttachment(file)), failure);

    public void UploadVideoToChat(string path, Action<ChatMessageAttachementUploaded[]>? success, Action? failure) =>
        _brainCloudManager.UploadVideoToChat(path, files => success?.Invoke(Array.ConvertAll(files, ToAttachment)), failure);

    public void MarkAllAsRead()
    {
        _unreadCount = 0;
        // Survives the count: when the history is loaded again, CountUnread compares each message
        // with this time, so messages seen before it stay read.
        LocalPlayer.LastSeenMessageTimestamp = Util.UnixUtcTimestamp();
        _playerManager.MarkDirty(force: false);
    }

    public void MarkAllIceBreakerAnswersAsRead()
    {
        // There is no counter to reset, since the next RaiseUnreadCounts compares the answers with
        // this time.
        LocalPlayer.LastSeenIceBreakerAnswersTimestamp = Util.UnixUtcTimestamp();
        _playerManager.MarkDirty(force: false);
    }

    public void FlagMessage(ChatMessage message, Action? success, Action? failure) =>
        _brainCloudManager.FlagMessage(message, success, failure);

    public string GetLanguage() => LanguageHelper.GetISOCodeFromSystemLanguageEx().ToLowerInvariant();

    private static ChatMessageAttachementUploaded ToAttachment(BCFileUploadedResponse file) =>
        new() { AssetUrl = file.FileDetails?.DownloadUrl };

    private static string ReadProperty(ChatMessage message, string key) =>
        message.AdditionalProperties?.GetStringProperty(key) ?? "";

    private static void CopyServerData(ChatMessage server, ChatMessage local)
    {
        local.Id = server.Id;
        local.ChannelId = server.ChannelId;
        local.CreatedAt = server.CreatedAt;
        local.Text = server.Text;
        local.Type = server.Type;
        if (server.Sender is { } sender)
        {
            local.Sender ??= new ChatUser();
            (local.Sender.Id, local.Sender.Name, local.Sender.Pic) = (sender.Id, sender.Name, sender.Pic);
        }

        // Merged, not replaced, so that the confirmation entries set by UpdateLocalMessageToReal
        // stay beside the server's.
        foreach ((string key, object? value) in server.AdditionalProperties ?? [])
            local.AdditionalProperties![key] = value;

        // These collections are shared with the server copy, not cloned, so a later
        // SetLocalHelpSent on the message shows in its ResponseData as well.
        local.Reactions = server.Reactions ?? [];
        local.Helps = server.Helps ?? [];
        local.IapClaims = server.IapClaims ?? [];
        local.Attachments = server.Attachments ?? [];
    }

    private ChatUser CreateOwnUser() =>
        new() { Id = OwnId, Name = _accountManager.Profile.Name, Pic = _accountManager.Profile.Avatar };

    private void Unsubscribe()
    {
        _brainCloudManager.RTTChatCallbackReceived -= OnChatEvent;
        _brainCloudManager.RTTPresenceCallbackReceived -= OnPresenceEvent;
        _accountManager.TeamChanged -= OnTeamChanged;
        _dispatcher.RemoveListener<IapPurchasedEvent>(OnIapPurchased);
        _dispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    /// <summary>Nothing of the former team stays, whether or not the new one's chat can be reached.</summary>
    private void OnTeamChanged()
    {
        // Reset before the events below, so that listeners who ask IsChatConnected get false.
        _hasHistory = false;
        _unreadCount = 0;
        _messages.Clear();
        _onlineUsers.Clear();
        OnlinePresenceUpdated?.Invoke(_onlineUsers);
        RaiseUnreadCounts();

        // An attempt that is still opening the channel will connect to the new team.
        IsConnecting = _isEnablingRtt;
        // Clears the typing members as well. If the channel was still opening, it returns there
        // and OnRttEnabled picks up the new team; if only the old team's history was awaited, a
        // new attempt starts now.
        UpdateChatConnection();
    }

    private void OnRttEnabled()
    {
        _isEnablingRtt = false;
        // Takes the team of this moment, not the one from when the attempt began. Without a team
        // the attempt ends quietly, with no failure event.
        if (TeamUid is not { } team)
        {
            IsConnecting = false;
            return;
        }

        _brainCloudManager.ConnectToChat(team, IfStillIn<BCChannelResponse>(team, OnHistory), () =>
        {
            // A late failure for the former team must not end the attempt that now runs for the
            // new one.
            if (team == TeamUid)
                OnConnectionFailed();
        });
        // Requested without waiting for the history, so neither handler may count on the other
        // having run. With no failure callback, a missing presence list doesn't end the
        // connection.
        _brainCloudManager.RegisterListenersForGroup(team, IfStillIn<BCPresenceResponse>(team, OnPresenceList), null);
    }

    /// <summary>
    /// Wraps a handler so that the team is compared when the answer arrives. If the player moves
    /// from team A to B while A's history is on its way, that history is dropped and can't fill B's
    /// chat.
    /// </summary>
    private Action<T> IfStillIn<T>(string team, Action<T> handle) => answer =>
    {
        if (team == TeamUid)
            handle(answer);
    };

    private void OnConnectionFailed()
    {
        // Messages and online members stay listed, so the chat can still be read until the next
        // history replaces it.
        _hasHistory = IsConnecting = _isEnablingRtt = false;
        ConnectedToChatFailure?.Invoke();
    }

    private void OnHistory(BCChannelResponse history)
    {
        _hasHistory = true;
        IsConnecting = false;
        // The loop below counts from the start. Without the reset, 3 unread messages would become
        // 6 after a reconnect.
        _unreadCount = 0;
        // Waiting placeholders go too; their real messages, if not in this history, are later
        // added as ordinary ones.
        _messages.Clear();
        foreach (BCMessageData data in history.Messages ?? [])
        {
            if (data?.MsgId is not null)
                CountUnread(_messages[data.MsgId] = ChatMessage.LoadFromResponse(data));
        }

        // Raised once the messages and flags are in place, so listeners can read Messages and
        // IsChatConnected right away.
        ConnectedToChatSuccess?.Invoke();
        RaiseUnreadCounts();
    }

    private void OnPresenceList(BCPresenceResponse list)
    {
        _onlineUsers.Clear();
        // Lists the player even if the service leaves them out. An online entry for the same id in
        // the list replaces this one.
        _onlineUsers[OwnId] = new ChatPresence { User = CreateOwnUser(), IsOnline = true };
        foreach (ChatPresence presence in (list.presence ?? []).Select(ChatPresence.FromBcPresenceData))
        {
            if (presence.User?.Id is not { } id)
                continue;

            if (presence.IsOnline == true)
                _onlineUsers[id] = presence;

            // Only adds; UpdateChatConnection emptied the typing members when the attempt began.
            if (presence.IsTyping == true)
                _typingUsers[id] = presence;
        }

        OnlinePresenceUpdated?.Invoke(_onlineUsers);
        UserTypingEvent?.Invoke(_typingUsers);
    }

    private void OnChatEvent(BCRTTChatResponse chatEvent)
    {
        if (chatEvent is not { Service: "chat", Data: { MsgId: { } id } data })
            return;

        ChatMessage message = ChatMessage.LoadFromResponse(data);
        switch (chatEvent.Operation)
        {
            // An id that is already listed matches no case and is ignored. This happens when the
            // history already held the message, or when the caller confirmed the placeholder
            // before the event came.
            case Incoming when !_messages.ContainsKey(id):
                Receive(id, message);
                break;
            case "UPDATE":
                // Puts a new object in place of the old one, so marks such as SetLocalHelpSent
                // give way to the server's state, and listeners must match by id, not by
                // reference. An unlisted message is added at the end.
                _messages[id] = message;
                ChatMessageUpdated?.Invoke(message);
                break;
            case "DELETE":
                _messages.Remove(id);
                // Carries an object built from the event, not the listed one, and is raised even
                // if nothing was listed.
                ChatMessageDeleted?.Invoke(message);
                break;
        }
    }

    private void Receive(string id, ChatMessage message)
    {
        string localId = ReadProperty(message, ChatProperties.LocalMessageId);
        // Merges only if the player sent the message, the id is still waiting and its placeholder
        // is still listed. Anything else is treated as a new message.
        if (IsLocalUser(message.Sender?.Id)
            && _pendingLocalMessageIds.Contains(localId)
            && _messages.TryGetValue(localId, out ChatMessage? placeholder))
        {
            // Replaces one entry by another, so neither the size limit nor the unread count needs
            // a look.
            UpdateLocalMessageToReal(placeholder, message);
            return;
        }

        // The backend drops its oldest messages without a word, and their gifts can't be claimed any more.
        while (_messages.Count >= ChatCalls.MaxChatMessagesFetchCount)
        {
            // Makes room for the message added below: with a limit of 100 and 100 listed, one goes
            // and the list ends at 100 again. It loops because placeholders are added without this
            // check and can push the list over the limit.
            ChatMessage oldest = _messages.GetAt(0).Value;
            _messages.RemoveAt(0);
            ChatMessageDeleted?.Invoke(oldest);
        }

        _messages[id] = message;
        ChatMessageAdded?.Invoke(message);
        if (message.GetMessageType() == MessageType.KickFromTeam)
            KickedFromChat?.Invoke();

        CountUnread(message);
        RaiseUnreadCounts();
    }

    private void OnPresenceEvent(BCRTTPresenceResponse presenceEvent)
    {
        ChatPresence presence = ChatPresence.FromBcPresenceData(presenceEvent.Data);
        if (presenceEvent is not { Service: "presence", Operation: Incoming } || presence.User?.Id is not { } id)
            return;

        // Without an activity the event says nothing about typing, so the list stays as it is.
        if (presenceEvent.Data.activity is not null)
        {
            Apply(_typingUsers, presence.IsTyping);
            UserTypingEvent?.Invoke(_typingUsers);
        }

        if (presence.IsOnline is not null)
        {
            Apply(_onlineUsers, presence.IsOnline);
            OnlinePresenceUpdated?.Invoke(_onlineUsers);
        }

        // A null flag means not reported and changes nothing; true adds or replaces the member,
        // and false removes them.
        void Apply(Dictionary<string, ChatPresence> users, bool? belongs)
        {
            if (belongs == true)
                users[id] = presence;
            else if (belongs == false)
                users.Remove(id);
        }
    }

    private void OnIapPurchased(IapPurchasedEvent purchase)
    {
        if (!_accountManager.IsInTeam)
            return;

        // The type must be the enum's exact name, because ChatMessage.Type compares letter case.
        // There is no placeholder, so the message appears once its INCOMING event arrives.
        var request = new ChatMessageRequest
        {
            Text = _accountManager.Profile.Name,
            MessageType = nameof(MessageType.IAPShared),
            AdditionalProperties = new() { [ChatProperties.ProductId] = purchase.Arg0.Product?.Id },
        };
        SendMessage(request, null, null);
    }

    /// <summary>
    /// Only adds to the count; the caller raises the event afterwards, which lets OnHistory report
    /// once for the whole history.
    /// </summary>
    private void CountUnread(ChatMessage message)
    {
        if (IsLocalUser(message.Sender?.Id))
            return;

        MessageType type = message.GetMessageType();
        // Messages for leaders don't count for ordinary members, judged by the player's role at
        // this moment.
        bool isShown = type != MessageType.LeaderOnlyMessage || _accountManager.IsCurrentUserLeaderOrCoLeader;
        // A message from the very second of the last look counts as read: with last seen at 1000,
        // one created at 1000 is read and one at 1001 is unread.
        if (isShown && LocalPlayer.LastSeenMessageTimestamp < message.CreatedAt)
            _unreadCount++;
    }

    /// <summary>Whether this is a teammate's answer to the question of the day.</summary>
    private bool IsUnreadAnswer(ChatMessage message) =>
        message.GetMessageType() == MessageType.IceBreakerAnswer
        && !IsLocalUser(message.Sender?.Id)
        && ReadProperty(message, ChatProperties.IceBreakerQuestionUid) == _iceBreakerManager.GetTodayQuestion()?.Uid
        && LocalPlayer.LastSeenIceBreakerAnswersTimestamp < message.CreatedAt;

    private void RaiseUnreadCounts()
    {
        UnreadMessagesUpdated?.Invoke(_unreadCount);
        // Counted afresh because the result also depends on today's question, which can change
        // without any new message.
        UnreadIceBreakerAnswersUpdated?.Invoke(_messages.Values.Count(IsUnreadAnswer));
    }

    /// <summary>The answers to the last question of the day no longer count.</summary>
    private void OnDateBoundaryPassed(DateBoundaryPassed message) => RaiseUnreadCounts();
}
