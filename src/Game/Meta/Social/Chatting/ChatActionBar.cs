/*
 * Runs the buttons beside the chat's input field and keeps their state current. Build creates
 * them, InitWithContextInternal resolves the managers and connects the handlers, and Setup
 * supplies the screen that the picture and nudge handlers call. From then on OnFrame refreshes the
 * bar when a new second begins, which greys buttons and updates countdowns. Grey is only a look,
 * so each handler checks for itself whether its action is possible.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Services.Notifiers;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>The buttons beside the chat's input field: post a picture, ask for lives, nudge the team, open the quiz.</summary>
public sealed class ChatActionBar : ContextedUiBehaviour
{
    private const string TriviaLock = "wiggles_on_social";

    [Authored]
    private UiButton _attachmentButton = null!;

    [Authored]
    private SceneObject _attachmentLoadingHolder = null!;

    [Authored]
    private UiButton _askLivesButton = null!;

    [Authored]
    private UiText _askLivesNote = null!;

    [Authored]
    private UiButton _nudgeButton = null!;

    [Authored]
    private UiText _nudgeNote = null!;

    [Authored]
    private UiButton _triviaButton = null!;

    /// <summary>A second way to the quiz.</summary>
    [Authored]
    private UiButton _ranksButton = null!;

    [Authored]
    private NotifierWidget _triviaNotifierWidget = null!;

    private SocialViewPresenter _screen = null!;
    private ISocialManager _socialManager = null!;
    private IChatManager _chatManager = null!;
    private ILocalizationManager _localization = null!;
    private ChallengeTriviaManager _trivia = null!;
    private IOverlayDialogManager _dialogs = null!;
    /// <summary>
    /// The whole second of the latest refresh by OnFrame.
    /// </summary>
    private int _refreshedSecond;
    /// <summary>
    /// Holds back further nudges until OnNudged reports the end of the current one.
    /// </summary>
    private bool _isNudging;

    /// <summary>
    /// The spinner is also the state that GalleryButtonHandler reads: while it is active, a click
    /// on the button starts nothing.
    /// </summary>
    public void ShowAttachmentLoading(bool isBusy) => _attachmentLoadingHolder.SetActive(isBusy);

    /// <summary>
    /// Reads the managers, so it must not run before InitWithContextInternal has resolved them.
    /// </summary>
    public void Refresh()
    {
        SetReady(_attachmentButton, _chatManager.IsChatConnected());
        RefreshAskLivesButton();
        RefreshNudgeButton();
        RefreshTriviaButton();
    }

    internal static ChatActionBar Build(UiBuilder ui, SceneObject parent, float y)
    {
        const float size = 98;
        SceneObject root = ui.Object(parent, "Actions", new(514, size), new(191, y));
        root.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (6, Alignment.MiddleCenter));
        return root.Add<ChatActionBar>(bar =>
        {
            bar._attachmentButton = Round("Picture", "photo");
            bar._attachmentLoadingHolder = ui.Spinner(bar._attachmentButton.SceneObject, 76, new(0, 4));
            bar._askLivesButton = Round("AskLives", "life");
            bar._askLivesButton.SceneObject.NameForTutorials(TutorialElements.AskForLives);
            bar._askLivesNote = ui.Plate(bar._askLivesButton.SceneObject, "Note", "", 142, new(0, -52));
            bar._ranksButton = Round("Ranks", "trophy");
            bar._nudgeButton = Round("Nudge", "horn");
            bar._nudgeNote = ui.Plate(bar._nudgeButton.SceneObject, "Note", "", 142, new(0, -52));
            bar._triviaButton = Round("Trivia", "quiz");
            bar._triviaNotifierWidget = ui.Notifier(bar._triviaButton.SceneObject, at: new(38, 42), size: 48);
        });

        UiButton Round(string name, string icon)
        {
            UiButton button = ui.RoundButton(root, name, icon, size);
            button.SceneObject.KeepSize(size);
            return button;
        }
    }

    internal void Setup(SocialViewPresenter screen)
    {
        LazyInit();
        _screen = screen;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _socialManager = context.Resolve<ISocialManager>();
        _chatManager = context.Resolve<IChatManager>();
        _localization = context.Resolve<ILocalizationManager>();
        _trivia = context.Resolve<ChallengeTriviaManager>();
        _dialogs = context.Resolve<IOverlayDialogManager>();
        _triviaNotifierWidget.Init(context.Resolve<GameNotificationManager>().GetTriviaChallengeNotifier());
        // Brings a change to the button without waiting for the next second. The manager holds a
        // reference to the bar through this handler, so UnInitWithContextInternal has to remove it
        // again.
        _socialManager.CanAskLivesUpdated += RefreshAskLivesButton;
        _attachmentButton.ReplaceOnClick(GalleryButtonHandler);
        _askLivesButton.ReplaceOnClick(AskLivesButtonHandler);
        _nudgeButton.ReplaceOnClick(NudgeButtonHandler);
        _triviaButton.ReplaceOnClick(TriviaButtonHandler);
        _ranksButton.ReplaceOnClick(TriviaButtonHandler);
    }

    /// <summary>
    /// The manager is still null if the bar was never initialized, and then there is nothing to
    /// remove.
    /// </summary>
    protected override void UnInitWithContextInternal(IContext? context) =>
        _socialManager?.CanAskLivesUpdated -= RefreshAskLivesButton;

    protected override void OnFrame()
    {
        // Compares whole seconds: after a refresh at 12.1 nothing happens at 12.9, and the next
        // one comes at 13.0. That is enough for countdowns that change by the second.
        if (_refreshedSecond == (int)FrameTime.Now)
            return;

        _refreshedSecond = (int)FrameTime.Now;
        Refresh();
    }

    /// <summary>
    /// Changes the style of the icon and the face but leaves the button clickable, so that a
    /// handler can still explain why nothing happens. The button needs a child called "Icon" with
    /// an image, and a face that is an image.
    /// </summary>
    private static void SetReady(UiButton button, bool isReady)
    {
        DrawStyle style = isReady ? DrawStyle.Normal : DrawStyle.Grey;
        button.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!.Style = style;
        ((UiImage)button.Face!).Style = style;
    }

    private static void SetNote(UiText note, string? text)
    {
        // Switches the parent, not just the text, so that an empty plate does not stay behind.
        // Null hides the note.
        note.Transform.Parent!.SceneObject.SetActive(text is not null);
        note.Text = text ?? "";
    }

    private void RefreshAskLivesButton()
    {
        bool canAsk = _socialManager.CanAskForLives();
        string? cooldown = Countdown(_socialManager.GetRemainingTimeToAskLives());
        SetReady(_askLivesButton, canAsk);
        // A running cooldown takes precedence. The text about full lives is for a player who
        // cannot ask although no waiting time is left.
        SetNote(_askLivesNote, canAsk ? null : cooldown ?? _localization.getLocalizedText("TEAM_CHAT_LIVES_FULL"));
    }

    private void RefreshNudgeButton()
    {
        // The look needs both the connection and the permission to nudge, while the note below
        // depends on the waiting time alone.
        SetReady(_nudgeButton, _chatManager.IsChatConnected() && _socialManager.CanNudgeTeamCoop());
        SetNote(_nudgeNote, Countdown(_socialManager.GetRemainingTimeToNudgeTeamEvent()));
    }

    private void RefreshTriviaButton()
    {
        foreach (UiButton button in (ReadOnlySpan<UiButton>)[_triviaButton, _ranksButton])
        {
            // A disabled quiz hides both buttons. A locked one leaves them in grey, so that a
            // click can name the level it needs.
            button.SceneObject.SetActive(_trivia.IsChallengeTriviaEnabled);
            SetReady(button, !_trivia.IsWigglesOnSocialChatLocked);
        }
    }

    private void ShowErrorMessage(UiButton button) => _dialogs.ShowFloatingText(button.Transform, "OFFLINE_CONNECTION_PROBLEM");

    /// <summary>
    /// Rounds up, so 0.2 seconds still count as 1 and the note stays until the wait is over. Null
    /// means that there is no wait, which SetNote takes as the sign to hide the note.
    /// </summary>
    private string? Countdown(double seconds) =>
        seconds > 0 ? ((long)Math.Ceiling(seconds)).ToLocalizedTimeFormat(_localization) : null;

    private void GalleryButtonHandler()
    {
        if (!_chatManager.IsChatConnected())
            ShowErrorMessage(_attachmentButton);
        else if (!_attachmentLoadingHolder.ActiveSelf)
            _screen.Gallery.GalleryRequestHandler();
    }

    private void AskLivesButtonHandler()
    {
        // A refused click needs no message, because the note on the button already shows the
        // cooldown or the text about full lives.
        if (_socialManager.CanAskForLives())
            HandleLocalMessageRequest(MessageType.AskForLives, _askLivesButton, _socialManager.AskForLives);
    }

    /// <summary>Shows a message at once, as a placeholder that the server confirms. A failure removes it again.</summary>
    /// <param name="post">Receives the callback for the outcome, and the placeholder's id.</param>
    private void HandleLocalMessageRequest(MessageType type, UiButton button, Action<Action<bool>, string?> post)
    {
        if (!_chatManager.IsChatConnected())
        {
            ShowErrorMessage(button);
            return;
        }

        // Added before posting, because the post carries the placeholder's id and OnAnswer has to
        // remove this very message on failure.
        ChatMessage placeholder = _chatManager.AddLocalMessage(type);
        post(OnAnswer, placeholder.Id);

        void OnAnswer(bool isPosted)
        {
            if (isPosted)
                return;

            // Comes before the check of the bar, since the placeholder belongs to the chat and has
            // to go even if the bar is destroyed or hidden by now. Only the error text needs a
            // visible button.
            _chatManager.RemoveLocalMessage(placeholder);
            if (this.IsAlive() && ActiveAndEnabled)
                ShowErrorMessage(button);
        }
    }

    /// <summary>While the player has to wait for the next nudge, the countdown on the button says so.</summary>
    private void NudgeButtonHandler()
    {
        if (_isNudging)
            return;

        if (_socialManager.CanNudgeTeamCoop())
        {
            // Set before the request, so that an answer that comes back at once clears the flag
            // instead of being overwritten by it.
            _isNudging = true;
            _screen.Chat.NudgeTeamEventRequestHandler(OnNudged);
        }
        else if (_socialManager.GetRemainingTimeToNudgeTeamEvent() <= 0)
        {
            // Reached when nudging is not possible and no countdown on the button gives the
            // reason.
            _dialogs.ShowFloatingText(_nudgeButton.Transform, "TEAMS_NUDGE_COOLDOWN_ERROR");
        }
    }

    private void OnNudged()
    {
        _isNudging = false;
        // Shows the new countdown at once instead of at the next second.
        RefreshNudgeButton();
    }

    private void TriviaButtonHandler()
    {
        if (_trivia.IsWigglesOnSocialChatLocked)
        {
            string level =
                Context!.Resolve<ILockManager>().LockedReasonText(TriviaLock, LockItemType.Social, LockReasonTextType.Short);
            _dialogs.ShowFloatingText(Transform, "LEVEL_REACH", level);
        }
        else if (_trivia.Modals.TryShowChallengeTriviaModal(
            _triviaButton.Transform, ShowMode.Delayed, () => _socialManager.ShowSocialModal()))
        {
            // The social modal closes only if the quiz could be shown. The callback passed along
            // above is the way back to it.
            _socialManager.HideSocialModal();
        }
    }
}
