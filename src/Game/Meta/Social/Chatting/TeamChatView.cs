/*
 * Runs the team chat panel: its header, connection state, typing mode and the room left above a
 * phone's keyboard. Build creates it hidden, and Setup must come before Show, since it resolves
 * the managers and creates the factory through which rows are added, changed and removed. Show
 * subscribes to the chat manager and draws the present state, while RefreshMessages fills the
 * list. Focus on the input field starts the writing mode and its loss ends it. No flag holds that
 * mode: a hidden action bar means that the player is writing.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Haptics;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>The team's chat: a header, the messages, and the input field with the action buttons.</summary>
/// <remarks>It listens to who is online and typing between <see cref="Show"/> and <see cref="Hide"/>.</remarks>
public sealed class TeamChatView : ContextedUiBehaviour
{
    /// <summary>
    /// Limits the input field and the phone's keyboard alike, and is the number named in the
    /// warning.
    /// </summary>
    private const int MaxMessageCharacterLimit = 500;
    /// <summary>
    /// The list's upper edge, counted from the middle of the chat. With a height of 950 the list
    /// reaches down to 439 - 950 = -511, and its middle lies at -36.
    /// </summary>
    private const float ListTop = 439;
    private const float ListHeight = 950;
    private const float BarY = -652;
    private const float FieldHeight = 112;
    private const float NarrowField = 372;

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    [Authored]
    private UiText _teamName = null!;

    [Authored]
    private UiText _teamUid = null!;

    [Authored]
    private UiText _teamMembersOnline = null!;

    [Authored]
    private UiText _teamMembersTyping = null!;

    [Authored]
    private UiButton _showTeamInfoButton = null!;

    [Authored]
    private UiInputField _messageInputField = null!;

    [Authored]
    private ChatActionBar _actionBar = null!;

    [Authored]
    private MessageList _messageList = null!;

    [Authored]
    private SceneObject _loadingRow = null!;

    private SocialViewPresenter _screen = null!;
    private ILocalizationManager _localization = null!;
    private IChatManager _chatManager = null!;
    /// <summary>
    /// Null until Setup. Since it is created after the managers are resolved, Unsubscribe takes it
    /// as the sign that the chat manager is there.
    /// </summary>
    private MessageViewFactory? _factory;
    private int _memberCount;
    /// <summary>
    /// Kept through Hide, so that opening the chat again for the same team doesn't drop the draft.
    /// </summary>
    private string? _shownTeamUid;

    public bool IsShown => SceneObject.ActiveSelf;

    /// <summary>The text in the input field.</summary>
    public string Draft
    {
        get => _messageInputField.Text;
        set => _messageInputField.SetQuietly(value);
    }

    /// <summary>Shows whether a picture is on its way to the chat.</summary>
    public void ShowAttachmentLoading(bool isBusy) => _actionBar.ShowAttachmentLoading(isBusy);

    public void Show(TeamData team)
    {
        SceneObject.SetActive(true);
        // Show may run while the chat is already open; without this, each handler would be
        // subscribed twice.
        Unsubscribe();
        _chatManager.UserTypingEvent += RefreshTypingState;
        _chatManager.OnlinePresenceUpdated += UpdateOnlineUsers;
        SetupCurrentTeam(team);
        // Must precede UpdateConnectionState, which reads the writing mode from the action bar. A
        // bar still hidden from before would leave the field usable without a connection.
        SetWriting(false);
        UpdateConnectionState();
        RefreshTypingState(_chatManager.TypingUsers);
    }

    /// <summary>Also destroys the messages' views, and with them their pictures.</summary>
    public void Hide()
    {
        Unsubscribe();
        _messageList.Clear();
        SceneObject.SetActive(false);
    }

    /// <summary>Shows the team in the header. What was written for another team is dropped.</summary>
    public void SetupCurrentTeam(TeamData team)
    {
        // Compared before the id below is overwritten, or a change of team would go unnoticed.
        if (_shownTeamUid != team.TeamUid)
            Draft = "";

        _shownTeamUid = team.TeamUid;
        _teamName.Text = team.Name ?? "";
        _teamUid.Text = team.TeamUid + " (debug only)";
        _teamUid.SceneObject.SetActive(AppDefinesConverter.QzvDebugBuild);
        _teamLogoView.Setup(team.Icon);
        // Without a member list the total falls back to the number online, so three players online
        // are shown as 3 of 3.
        _memberCount = team.Members?.Count ?? 0;
        UpdateOnlineUsers(_chatManager.OnlineUsers);
    }

    /// <summary>
    /// Shows whether the chat is still being connected. Writing can't begin without a connection, but a player who is writing may
    /// finish the sentence.
    /// </summary>
    public void UpdateConnectionState()
    {
        // The spinner stands for a connection that can still come about, so it stays hidden while
        // the device itself is offline.
        _loadingRow.SetActive(ConnectivityStatusManager.ConnectivityReachable && !_chatManager.IsChatConnected());
        bool isWriting = !_actionBar.SceneObject.ActiveSelf;
        _messageInputField.Interactable = isWriting || _chatManager.IsChatConnected();
        _actionBar.Refresh();
        _factory!.SetConnectionState(_chatManager.IsChatConnected());
    }

    /// <summary>Rebuilds the list from the messages that the chat manager holds.</summary>
    public void RefreshMessages()
    {
        // Oldest first, because the factory leaves out a sender by comparing each message with the
        // row above it. Messages with equal times keep their order, as OrderBy is stable.
        _factory!.Rebuild(_chatManager.Messages.Values.OrderBy(static message => message.CreatedAt));
        _messageList.ScrollToBottom();
        UpdateOnlineUsers(_chatManager.OnlineUsers);
    }

    public void AddMessage(ChatMessage message)
    {
        // Read before the row is added, so that the glide starts from where the player was looking
        // and not from the position after arranging.
        float offset = _messageList.ScrollOffset;
        _factory!.AddMessage(message);
        _messageList.GlideToBottom(from: offset);
        // Finds nothing when the factory has left the message out. The player's own messages do
        // appear with the animation, but without sound or vibration.
        _messageList.Find(message)?.Appear();
        if (_chatManager.IsLocalUser(message.Sender?.Id))
            return;

        AudioProxy.PlaySound("ChatMessage");
        Context!.Resolve<IVibrationsWrapper>().PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
    }

    public void UpdateMessage(ChatMessage message) => _factory!.UpdateMessage(message);

    public void DeleteMessage(ChatMessage message) => _factory!.DeleteMessage(message);

    internal static TeamChatView Build(UiBuilder ui, SceneObject panel)
    {
        SceneObject root = ui.Object(panel, "Chat");
        // Switched off before the view is added, so the chat counts as not shown until Show.
        root.SetActive(false);
        return root.Add<TeamChatView>(view =>
        {
            view._teamLogoView = TeamLogoView.Build(ui, root, 132, new(-378, 650));
            view._teamName = ui.PlayerText(root, "TeamName", TeamLook.Title, 580, new(0, 680));
            view._teamMembersOnline = ui.PlayerText(root, "Online", TextStyle.Name with { Size = 34 }, 580, new(0, 620));
            view._teamUid = ui.PlayerText(root, "TeamUid", TextStyle.Small with { Size = 20 }, 580, new(0, 584));
            view._showTeamInfoButton = ui.IconButton(root, "TeamInfo", "info", 92, new(344, 648));
            ui.ListRecess(root, "Recess", new(TeamLook.RecessWidth, 1130), Vector2.Zero);
            view._messageList = MessageList.Build(ui, root, ListHeight, y: ListTop - (ListHeight / 2));
            view._teamMembersTyping = ui.PlayerText(root, "Typing", TextStyle.Small, 800, new(-6, -534));
            view._loadingRow = ui.Spinner(root);
            view._actionBar = ChatActionBar.Build(ui, root, BarY);
            view._messageInputField = ui.Field(root, "Write", "TEAM_CHAT_WRITE", new(NarrowField, FieldHeight), new(0, BarY));
            view._messageInputField.CharacterLimit = MaxMessageCharacterLimit;
            (view._messageInputField.SelectsAllOnFocus, view._messageInputField.KeepsFocusOnSubmit) = (false, true);
            // The icon ends at 26 + 64 = 90 and the text begins at 104, which leaves a gap of 14.
            ui.Icon(view._messageInputField.SceneObject, "Icon", "chat").Transform.PlaceAt(26, 20, 64, 64);
            ((UiRect)view._messageInputField.Label!.Transform.Parent!).Fill(left: 104, bottom: 12, right: 24, top: 4);
        });
    }

    internal void Setup(SocialViewPresenter screen)
    {
        // Comes first, as the factory below needs the context.
        LazyInit();
        _screen = screen;
        // Later calls keep the first factory, and with it its pool and the chat handlers it was
        // given.
        _factory ??= new MessageViewFactory(Context!, _messageList, screen.Chat);
        _actionBar.Setup(screen);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _localization = context.Resolve<ILocalizationManager>();
        _chatManager = context.Resolve<IChatManager>();
        _showTeamInfoButton.ReplaceOnClick(ShowTeamInfoButtonHandler);
        _messageInputField.LimitExceeded.Add(ShowCharacterLimit);
        _messageInputField.Focused.Add(_ => MessageButtonHandler());
        _messageInputField.FocusLost.Add(_ => SetWriting(false));
        // The field keeps its focus on submit, so the player stays in the writing mode and can go
        // on with the next message.
        _messageInputField.Submitted.Add(_ => SendMessageButtonHandler());

        CustomChatKeyboard keyboard = SceneObject.Add<CustomChatKeyboard>();
        keyboard.OnKeyboardVisible += AnchorToTouchScreenKeyboard;
        keyboard.OnKeyboardHidden += OnKeyboardHidden;
    }

    /// <summary>
    /// Covers a chat that is taken down while open. After Hide it changes nothing, since removing a
    /// handler that isn't subscribed has no effect.
    /// </summary>
    protected override void UnInitWithContextInternal(IContext? context) => Unsubscribe();

    private void Unsubscribe()
    {
        if (_factory is null)
            return;

        _chatManager.UserTypingEvent -= RefreshTypingState;
        _chatManager.OnlinePresenceUpdated -= UpdateOnlineUsers;
    }

    private void ShowTeamInfoButtonHandler()
    {
        Context!.Resolve<ISocialManager>().FetchTeamData();
        _screen.Membership.ShowCurrentTeamInfoHandler();
    }

    private void MessageButtonHandler()
    {
        SetWriting(true);
        CustomChatKeyboard.ShowKeyboard(MaxMessageCharacterLimit);
    }

    /// <summary>Closing a phone's keyboard sends what was typed on it.</summary>
    private void OnKeyboardHidden(float seconds, string text)
    {
        // The list gets its full height back even if nothing was typed.
        DeAnchorToTouchScreenKeyboard(seconds);
        if (text.Length == 0)
            return;

        // Put into the field first, because sending reads the text from there.
        _messageInputField.Text = text;
        SendMessageButtonHandler();
    }

    private void DeAnchorToTouchScreenKeyboard(float seconds)
    {
        AnchorToTouchScreenKeyboard(seconds, heightShare: 0);
        // Losing the focus raises FocusLost, which ends the writing mode.
        UiFocus.Set(null);
    }

    /// <summary>While the player writes, the input field takes the room of the action buttons.</summary>
    private void SetWriting(bool isWriting)
    {
        float width = isWriting ? TeamLook.RecessWidth : NarrowField;
        _messageInputField.Rect.SizeDelta = new Vector2(width, FieldHeight);
        // Keeps the left edge at minus half the recess width for both widths, so the field grows
        // only to the right. At full width the middle comes out as 0.
        _messageInputField.Rect.AnchoredPosition = new Vector2((width - TeamLook.RecessWidth) / 2, BarY);
        _actionBar.SceneObject.SetActive(!isWriting);
        // Follows the focus and not the keystrokes: a player with an empty but focused field
        // counts as typing.
        _chatManager.IsTyping = isWriting;
    }

    /// <summary>Raises the end of the message list by as much as a phone's keyboard covers of it.</summary>
    private void AnchorToTouchScreenKeyboard(float seconds, float heightShare)
    {
        var window = (UiRect)_messageList.Transform;
        float screenHeight = ((UiRect)_screen.Transform).Size.Y;
        // Takes the keyboard's upper edge from the middle of the screen into the chat's own
        // coordinates, then measures from the list's lower edge. For a screen of 2400, a share of
        // 0.4 and a panel at 0, that is -240 + 511 = 271, so the list shrinks to 679. A negative
        // result means that nothing is covered, and the list keeps 950.
        float covered = (screenHeight * (heightShare - 0.5f)) - TeamLook.PanelPlace.Y - (ListTop - ListHeight);
        // Ends a resize still under way, so that two don't set the height in turns. The new one
        // starts from the height reached so far.
        _messageList.StopTweens();
        Tweens.Value(window.Size.Y, ListHeight - Math.Max(0, covered), seconds, SetHeight, _messageList);

        void SetHeight(float height)
        {
            // The position changes with the height so that the upper edge stays at ListTop and
            // only the lower one moves. Each step arranges the rows for the new window and holds
            // the newest message in view.
            window.SizeDelta = window.SizeDelta with { Y = height };
            window.AnchoredPosition = new Vector2(0, ListTop - (height / 2));
            _messageList.Arrange();
            _messageList.ScrollToBottom();
        }
    }

    private void SendMessageButtonHandler()
    {
        // Blank text isn't sent. The field is emptied only by the callback, so the text stays
        // until the handler runs it.
        if (!string.IsNullOrWhiteSpace(_messageInputField.Text))
            _screen.Chat.SendMessageRequestHandler(_messageInputField.Text, () => _messageInputField.Text = "");
    }

    private void ShowCharacterLimit() => Context!.Resolve<IOverlayDialogManager>()
        .ShowFloatingText(Transform, "TEAM_CHAT_CHARACTER_LIMIT_EXCEEDED", MaxMessageCharacterLimit);

    /// <summary>
    /// One player is named, with an empty name if the user is unknown; from two on only the number
    /// is given.
    /// </summary>
    private void RefreshTypingState(IReadOnlyDictionary<string, ChatPresence> users) =>
        _teamMembersTyping.Text = users.Count switch
        {
            0 => "",
            1 => _localization.getLocalizedTextWithArgs("TEAM_CHAT_SINGLE_TYPING", users.Values.First().User?.Name ?? ""),
            _ => _localization.getLocalizedTextWithArgs("TEAM_CHAT_MULTIPLE_TYPING", users.Count),
        };

    /// <summary>
    /// Newcomers are online before the next fetch of the team counts them. The player is online too, so none at all means that
    /// the count has yet to arrive.
    /// </summary>
    private void UpdateOnlineUsers(IReadOnlyDictionary<string, ChatPresence> users) => _teamMembersOnline.Text = users.Count == 0
        ? ""
        : _localization.getLocalizedTextWithArgs(
            "TEAM_CHAT_HEADER_TEAM_MEMBERS_ONLINE", users.Count, Math.Max(users.Count, _memberCount));
}
