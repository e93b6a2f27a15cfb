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
    private const float DimmedAlpha = 0.55f;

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

    [Authored]
    private NotifierWidget _triviaNotifierWidget = null!;

    private SocialViewPresenter _screen = null!;
    private ISocialManager _socialManager = null!;
    private IChatManager _chatManager = null!;
    private ILocalizationManager _localization = null!;
    private ChallengeTriviaManager _trivia = null!;
    private IOverlayDialogManager _dialogs = null!;
    private int _refreshedSecond;

    public void ShowAttachmentLoading(bool isBusy) => _attachmentLoadingHolder.SetActive(isBusy);

    public void Refresh()
    {
        bool isConnected = _chatManager.IsChatConnected();
        bool canAsk = _socialManager.CanAskForLives();
        SetReady(_attachmentButton, isConnected);
        SetReady(_askLivesButton, canAsk);
        SetNote(_askLivesNote, canAsk ? null : Countdown(_socialManager.GetRemainingTimeToAskLives())
            ?? _localization.getLocalizedText("TEAM_CHAT_LIVES_FULL"));
        SetReady(_nudgeButton, isConnected && _socialManager.CanNudgeTeamCoop());
        SetNote(_nudgeNote, Countdown(_socialManager.GetRemainingTimeToNudgeTeamEvent()));
        _triviaButton.SceneObject.SetActive(_trivia.IsChallengeTriviaEnabled);
        SetReady(_triviaButton, !_trivia.IsWigglesOnSocialChatLocked);
    }

    internal static ChatActionBar Build(UiBuilder ui, SceneObject parent, float y)
    {
        const float size = 112;
        SceneObject root = ui.Object(parent, "Actions", new(500, size), new(198, y));
        root.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (14, Alignment.MiddleCenter));
        return root.Add<ChatActionBar>(bar =>
        {
            bar._attachmentButton = Round("Picture", "photo");
            bar._attachmentLoadingHolder = ui.Spinner(bar._attachmentButton.SceneObject, 88, new(0, 4));
            bar._askLivesButton = Round("AskLives", "life");
            bar._askLivesButton.SceneObject.NameForTutorials(TutorialElements.AskForLives);
            bar._askLivesNote = ui.Plate(bar._askLivesButton.SceneObject, "Note", "", 124, new(0, -56));
            bar._nudgeButton = Round("Nudge", "horn");
            bar._nudgeNote = ui.Plate(bar._nudgeButton.SceneObject, "Note", "", 124, new(0, -56));
            bar._triviaButton = Round("Trivia", "quiz");
            bar._triviaNotifierWidget = ui.Notifier(bar._triviaButton.SceneObject, at: new(46, 48), size: 48);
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
        _socialManager.CanAskLivesUpdated += Refresh;
        _attachmentButton.ReplaceOnClick(PostPicture);
        _askLivesButton.ReplaceOnClick(AskForLives);
        _nudgeButton.ReplaceOnClick(Nudge);
        _triviaButton.ReplaceOnClick(OpenTrivia);
    }

    protected override void UnInitWithContextInternal(IContext? context) => _socialManager?.CanAskLivesUpdated -= Refresh;

    protected override void OnFrame()
    {
        if (_refreshedSecond == (int)FrameTime.Now)
            return;

        _refreshedSecond = (int)FrameTime.Now;
        Refresh();
    }

    private static void SetReady(UiButton button, bool isReady) =>
        button.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!.Alpha = isReady ? 1 : DimmedAlpha;

    private static void SetNote(UiText note, string? text)
    {
        note.Transform.Parent!.SceneObject.SetActive(text is not null);
        note.Text = text ?? "";
    }

    private string? Countdown(double seconds) =>
        seconds > 0 ? ((long)Math.Ceiling(seconds)).ToLocalizedTimeFormat(_localization) : null;

    private void PostPicture()
    {
        if (!_chatManager.IsChatConnected())
            _dialogs.ShowFloatingText(Transform, "OFFLINE_CONNECTION_PROBLEM");
        else if (!_attachmentLoadingHolder.ActiveSelf)
            _screen.Gallery.Start();
    }

    /// <summary>The request shows at once, as a placeholder that the server confirms.</summary>
    private void AskForLives()
    {
        if (!_socialManager.CanAskForLives())
            return;

        if (!_chatManager.IsChatConnected())
        {
            _dialogs.ShowFloatingText(_askLivesButton.Transform, "OFFLINE_CONNECTION_PROBLEM");
            return;
        }

        ChatMessage placeholder = _chatManager.AddLocalMessage(MessageType.AskForLives);
        _socialManager.AskForLives(OnAnswer, placeholder.Id);

        void OnAnswer(bool isPosted)
        {
            if (isPosted)
                return;

            _chatManager.RemoveLocalMessage(placeholder);
            if (this.IsAlive() && ActiveAndEnabled)
                _dialogs.ShowFloatingText(_askLivesButton.Transform, "OFFLINE_CONNECTION_PROBLEM");
        }
    }

    private void Nudge()
    {
        if (_socialManager.CanNudgeTeamCoop())
            _screen.Chat.Nudge(Refresh);
    }

    private void OpenTrivia()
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
            _socialManager.HideSocialModal();
        }
    }
}
