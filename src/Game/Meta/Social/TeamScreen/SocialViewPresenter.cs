/*
 * Switches the team screen between its main views and passes connection, chat and team events on
 * to whichever view is up. OnContextInitialized resolves the services and builds the handler
 * objects, which call back into this presenter; OnShow then subscribes and draws, and OnHide
 * undoes both. RefreshTeamState is the one place that picks a main view, and it starts by hiding
 * everything. Most event handlers first check whether the chat view is shown, because a later
 * refresh loads what they skipped. Answers that come after closing are stopped by _isOpen.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend;
using Tilewind.Backend.Chat;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.IceBreaking;
using Tilewind.Meta.Social.Info;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Decides what the team screen shows.</summary>
/// <remarks>
/// Exactly one main view shows: the no-connection note, the browse view without a team, or the chat. Every action of the player
/// begins with <see cref="TryHandleConnectionProblem"/>; the actions themselves live in <see cref="Membership"/>,
/// <see cref="Chat"/>, <see cref="Gallery"/> and <see cref="IceBreaker"/>.
/// </remarks>
public sealed class SocialViewPresenter : ModalsViewPresenter, ISocialViewPresenter
{
    [Authored]
    internal SceneObject _loaderHolder = null!;

    [Authored]
    internal SceneObject _noConnectionView = null!;

    [Authored]
    internal BrowseTeamView _browseTeamView = null!;

    [Authored]
    internal TeamChatView _teamChatView = null!;

    [Authored]
    internal TeamInfoView _teamInfoView = null!;

    [Authored]
    internal ErrorScreen _errorScreen = null!;

    [Authored]
    internal DialogScreen _dialogScreen = null!;

    [Authored]
    internal TeamEditScreen _teamEditScreen = null!;

    [Authored]
    internal TeamLogoSelectionScreen _logoSelectionScreen = null!;

    [Authored]
    internal IceBreakerScreen _iceBreakerScreen = null!;

    [Authored]
    internal IceBreakerPanel _iceBreakerPanel = null!;

    [Authored]
    internal IceBreakerAnswersScreen _iceBreakerAnswersScreen = null!;

    [Authored]
    internal MessageContextDialog _messageContextDialog = null!;

    [Authored]
    internal AttachmentScreen _attachmentScreen = null!;

    [Authored]
    internal PictureChooser _pictureChooser = null!;

    private ISocialManager _socialManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private IChatManager _chatManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private ConnectionKeeper _connection = null!;
    private IEventDispatcher _eventDispatcher = null!;
    /// <summary>
    /// True from OnShow until OnHide or OnDestroyed. Errors, refreshes and the loader depend on it,
    /// because answers to requests can arrive after the player has left the screen.
    /// </summary>
    private bool _isOpen;
    /// <summary>
    /// Set while the loader waits for the chat after joining or founding, and cleared by the first
    /// success, the first failure or closing. Without it, any later reconnect would also take down
    /// a loader that belongs to another action.
    /// </summary>
    private bool _awaitsFirstConnection;

    public bool IsLoading
    {
        get => _loaderHolder.ActiveSelf;
        // A late request to show the loader on a closed screen turns into hiding it, so the screen
        // does not reopen with a stale loader.
        internal set => _loaderHolder.SetActive(value && _isOpen);
    }

    internal MembershipHandlers Membership { get; private set; } = null!;

    internal ChatHandlers Chat { get; private set; } = null!;

    internal GalleryFlow Gallery { get; private set; } = null!;

    internal IceBreakerFlow IceBreaker { get; private set; } = null!;

    /// <summary>Returns true, and says so at the target, when the device is offline.</summary>
    /// <param name="target">Null for the middle of the screen.</param>
    /// <param name="needsChat">Also applies while the chat is still being connected.</param>
    internal bool TryHandleConnectionProblem(Transform? target = null, bool needsChat = false)
    {
        // Reachability alone is enough unless needsChat is set. For example, with the device
        // online and the chat still connecting, a plain action goes ahead, while one that needs
        // the chat gets the floating text and true.
        if (ConnectivityStatusManager.ConnectivityReachable && (!needsChat || _chatManager.IsChatConnected()))
            return false;

        _overlayDialogManager.ShowFloatingText(target ?? Transform, "OFFLINE_CONNECTION_PROBLEM");
        return true;
    }

    /// <summary>Does nothing once the screen is closed.</summary>
    internal void ShowError(string textId)
    {
        if (_isOpen)
            _errorScreen.SetupError(textId);
    }

    /// <summary>Shows an error whose text names something. Does nothing once the screen is closed.</summary>
    internal void ShowError(string textId, string subject)
    {
        // The subject is escaped so that markup characters in it appear as typed. The finished
        // text goes to SetupErrorRaw, whereas the overload above hands over a text id.
        if (_isOpen)
            _errorScreen.SetupErrorRaw(_localizationManager.getLocalizedTextWithArgs(textId, RichText.Escape(subject)));
    }

    /// <summary>Shows the main view that fits the connection and the membership.</summary>
    internal void RefreshTeamState()
    {
        if (!_isOpen)
            return;

        // Being offline outranks membership, so a team member gets the note too.
        // OnConnectionChanged later recognises this state by the active note and refreshes again.
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            ShowNoConnectionView();
            return;
        }

        // Also closes open sheets other than the error screen, so a refresh interrupts whatever
        // dialog the player has open.
        ResetViews();
        if (_socialManager.CurrentTeam is { } team)
        {
            _teamChatView.Show(team);
            _teamChatView.RefreshMessages();
            _teamChatView.UpdateConnectionState();
            IceBreaker.FollowDate();
            // Messages count as read only on this branch, where the chat is in view.
            _socialManager.MarkAllAsRead();
        }
        else
        {
            _browseTeamView.Show();
        }
    }

    /// <summary>After joining or founding, keeps the loader up until the chat has connected or failed to.</summary>
    internal void SubscribeChatConnect() => IsLoading = _awaitsFirstConnection = true;

    protected override void OnContextInitialized(IContext context)
    {
        // The services must be resolved before the handlers are built, since GalleryFlow is given
        // _chatManager itself. Until this has run, the services and handlers are null.
        base.OnContextInitialized(context);
        _socialManager = context.Resolve<ISocialManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _chatManager = context.Resolve<IChatManager>();
        _connection = context.Resolve<ConnectionKeeper>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        TeamsLogoConfig.Validate();

        // Chat and gallery share this one instance; the cap on rewards is kept in the player's
        // data, not here.
        var activityRewards = new ActivityRewardsManager(context);
        Membership = new MembershipHandlers(this, context);
        Chat = new ChatHandlers(this, context, activityRewards);
        Gallery = new GalleryFlow(this, _chatManager, activityRewards);
        IceBreaker = new IceBreakerFlow(this, context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Must precede RefreshTeamState, which returns at once while this is false.
        _isOpen = true;
        Subscribe();
        _browseTeamView.Setup(Membership, _socialManager.BrowsedTeams);
        _teamChatView.Setup(this);
        RefreshTeamState();
        // Comes after Subscribe, so that whatever the attempt raises reaches the handlers, and
        // after the first draw, so that they find a main view in place.
        _connection.TryNow();
    }

    protected override void OnHide()
    {
        // A hide without an earlier show skips the cleanup, and the base class still gets its
        // call.
        if (_isOpen)
        {
            _isOpen = _awaitsFirstConnection = IsLoading = _chatManager.IsTyping = false;
            Gallery.StopWaiting();
            ResetViews();
            // ResetViews spares the error screen, so it has to be closed separately here.
            _errorScreen.Hide();
            Unsubscribe();
        }

        base.OnHide();
    }

    protected override void OnDestroyed()
    {
        _isOpen = false;
        // Null when the object is destroyed before OnContextInitialized has run; Unsubscribe would
        // then fail on the missing services.
        if (_chatManager is not null)
            Unsubscribe();

        base.OnDestroyed();
    }

    private void ShowNoConnectionView()
    {
        ResetViews();
        _noConnectionView.SetActive(true);
    }

    private void ResetViews()
    {
        _noConnectionView.SetActive(false);
        _browseTeamView.Hide();
        _messageContextDialog.Hide();
        _teamChatView.Hide();
        // The error screen is left out so that an error raised just before a change of the main
        // view stays readable on top of the new one. Sheets that are not shown are skipped.
        foreach (TeamSheet sheet in SceneObject.GetAllInChildren<TeamSheet>(includeInactive: true))
        {
            if (sheet != _errorScreen && sheet.IsShown)
                sheet.Hide();
        }
    }

    private void Subscribe()
    {
        // Removing first keeps one subscription each if OnShow runs twice without a hide;
        // otherwise every new message would be handled twice.
        Unsubscribe();
        _socialManager.CurrentTeamFetched += CurrentTeamFetchedHandler;
        _chatManager.ChatMessageAdded += ChatMessagesAddedHandler;
        _chatManager.ChatMessageUpdated += ChatMessagesUpdatedHandler;
        _chatManager.ChatMessageDeleted += ChatMessagesDeletedHandler;
        _chatManager.ConnectedToChatSuccess += UpdateChatConnectionComplete;
        _chatManager.ConnectedToChatFailure += UpdateChatConnectionFailed;
        _connection.Changed += OnConnectionChanged;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    /// <summary>
    /// Mirrors Subscribe line by line. A handler added there but not removed here would keep
    /// running on a closed screen.
    /// </summary>
    private void Unsubscribe()
    {
        _socialManager.CurrentTeamFetched -= CurrentTeamFetchedHandler;
        _chatManager.ChatMessageAdded -= ChatMessagesAddedHandler;
        _chatManager.ChatMessageUpdated -= ChatMessagesUpdatedHandler;
        _chatManager.ChatMessageDeleted -= ChatMessagesDeletedHandler;
        _chatManager.ConnectedToChatSuccess -= UpdateChatConnectionComplete;
        _chatManager.ConnectedToChatFailure -= UpdateChatConnectionFailed;
        _connection.Changed -= OnConnectionChanged;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        // A boundary passed while the chat is hidden is not lost, because RefreshTeamState calls
        // FollowDate when it brings the chat up.
        if (_teamChatView.IsShown)
            IceBreaker.FollowDate();
    }

    private void OnConnectionChanged()
    {
        // Only a visible note leads to a new choice of view. When the connection drops under the
        // chat or the browse view, that view stays and merely updates itself. The checks below run
        // after the refresh, so they also reach a view it has just shown.
        if (_noConnectionView.ActiveSelf)
            RefreshTeamState();

        if (_teamChatView.IsShown)
            _teamChatView.UpdateConnectionState();

        if (_browseTeamView.SceneObject.ActiveSelf)
            _browseTeamView.OnConnectionChanged();
    }

    private void UpdateChatConnectionComplete()
    {
        if (_awaitsFirstConnection)
            IsLoading = _awaitsFirstConnection = false;

        // With the chat hidden, the full refresh picks the view, which is how a player who has
        // just joined gets from browsing to the chat. With the chat already up, the steps below
        // update it in place, so open sheets survive a reconnect.
        if (!_teamChatView.IsShown)
        {
            RefreshTeamState();
            return;
        }

        _teamChatView.UpdateConnectionState();
        _teamChatView.RefreshMessages();
        Chat.WithdrawArrivedTexts();
        _socialManager.MarkAllAsRead();
    }

    private void UpdateChatConnectionFailed()
    {
        // A new member is still moved on when the first connection fails, because the choice of
        // view depends on the membership and not on the chat. Later failures change only the
        // connection state in the chat view.
        if (_awaitsFirstConnection)
        {
            IsLoading = _awaitsFirstConnection = false;
            RefreshTeamState();
        }

        _teamChatView.UpdateConnectionState();
    }

    private void ChatMessagesAddedHandler(ChatMessage message)
    {
        if (!_teamChatView.IsShown)
            return;

        _teamChatView.AddMessage(message);
        Chat.WithdrawArrivedTexts();
        _iceBreakerAnswersScreen.AddMessage(message);
    }

    private void ChatMessagesUpdatedHandler(ChatMessage message)
    {
        if (!_teamChatView.IsShown)
            return;

        // The same message can be on display in several places at once, so the update is passed to
        // each of them.
        _teamChatView.UpdateMessage(message);
        _iceBreakerAnswersScreen.UpdateMessage(message);
        _messageContextDialog.UpdateMessage(message);
        _attachmentScreen.Interactions.UpdateMessage(message);
    }

    private void ChatMessagesDeletedHandler(ChatMessage message)
    {
        if (!_teamChatView.IsShown)
            return;

        _teamChatView.DeleteMessage(message);
        _iceBreakerAnswersScreen.DeleteMessage(message);
    }

    private void CurrentTeamFetchedHandler()
    {
        if (!_teamChatView.IsShown)
            return;

        // No team any more means the player is out of it, and the refresh replaces the chat with
        // the browse view, or with the note when offline.
        if (_socialManager.CurrentTeam is not { } team)
        {
            RefreshTeamState();
            return;
        }

        _teamChatView.SetupCurrentTeam(team);
        // A sheet that is fading out still counts as shown; filling it again then could bring back
        // what the player has just closed.
        if (_teamInfoView is { IsShown: true, IsClosing: false })
            Membership.ShowCurrentTeamInfoHandler();
    }
}
