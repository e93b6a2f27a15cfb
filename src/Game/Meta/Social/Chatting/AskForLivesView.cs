/*
 * Draws a request for lives as a card with a progress bar and a help button. Fill writes the title
 * and passes the number of helps to ShowHelps, which moves the bar and stores the number that
 * RefreshHelpButton reads. A click raises that number before the callback has answered; the answer
 * then draws the card again from the message's own helps. SetupHelpCallback has to come before the
 * first click, because only the callback's answer ends the loading state.
 */
using Engine.Motion;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A request for lives, with the helps so far.</summary>
public sealed class AskForLivesView : MessageView
{
    public const int MaxLivesHelp = 5;

    private const float CardHeight = 212;
    private const double FillingDelay = 0.2;
    private const double FillingTime = 0.5;
    private const float HelpScale = 1.4f;
    private const double HelpSeconds = 0.4;

    [Authored]
    private UiText _title = null!;

    [Authored]
    private UiText _timeStampText = null!;

    [Authored]
    private ProgressBar _progress = null!;

    [Authored]
    private UiText _progressText = null!;

    [Authored]
    private UiButton _helpButton = null!;

    [Authored]
    private UiImage _lifeIcon = null!;

    private Action<ChatMessage, Action<string?>>? _helpButtonClickedCallback;
    /// <summary>
    /// The number on display, which can be one ahead of the message's helps while a help is being
    /// sent.
    /// </summary>
    private int _receivedHelp;
    private bool _loading;

    /// <summary>
    /// A missing list counts as 0, and 7 helps count as 5, so the bar's share stays between 0 and
    /// 1.
    /// </summary>
    public static int GetLivesProgress(ChatMessage message) => Math.Min(message.Helps?.Count ?? 0, MaxLivesHelp);

    /// <param name="callback">Sends the help, and answers with null or the id of an error text.</param>
    public void SetupHelpCallback(Action<ChatMessage, Action<string?>> callback) => _helpButtonClickedCallback = callback;

    public override void SetConnectionState(bool isConnected) => RefreshHelpButton();

    public override void SetupTimestamp() => _timeStampText.Text = ChatTexts.AgeOf(Message, Localization);

    internal static AskForLivesView Build(UiBuilder ui, SceneObject parent) =>
        Build<AskForLivesView>(ui, parent, CardHeight, (view, card) =>
        {
            view._title = ui.PlayerText(card, "Title", TextStyle.Lead, 650, new(-6, 58));
            view._progress = ui.Bar(card, "Helps", 360, new(-122, -14), 56);
            view._progressText = ui.Value(card, "Count", "", TextStyle.Counter with { Size = 36 }, new(160, 56), new(-110, -12));
            view._lifeIcon = ui.Icon(card, "Life", "life", 88, new(-304, -12));
            view._timeStampText = ui.PlayerText(card, "Age", TextStyle.Small, 300, new(-104, -68));
            view._helpButton = ui.Button(card, "Help", "TEAM_CHAT_HELP", new(220, 108), new(226, -22));
        });

    protected override float Fill()
    {
        _title.Text = IsOwn
            ? Localization.getLocalizedText("TEAM_CHAT_YOU_ASKED")
            : Localization.getLocalizedTextWithArgs("TEAM_CHAT_NEEDS_LIVES", Message.SenderName());
        _helpButton.SceneObject.SetActive(!IsOwn);
        _helpButton.ReplaceOnClick(Help);
        // A refill must not drop a help that is still being sent: with 2 helps in the message and
        // 3 on display, 3 stays. Otherwise the message alone decides.
        ShowHelps(Math.Max(GetLivesProgress(Message), _loading ? _receivedHelp : 0));
        return CardHeight;
    }

    private void ShowHelps(int count)
    {
        // A tween that is still running would overwrite the value set below.
        _progress.StopTweens();
        // The cast avoids an integer division, which would give 0 for 3 of 5 instead of 0.6.
        float share = count / (float)MaxLivesHelp;
        if (IsVisible && share > _progress.GetProgress())
        {
            Tweens.Value(_progress.GetProgress(), share, FillingTime, shown => _progress.SetProgress(shown), _progress)
                .After(FillingDelay)
                .WithEase(Ease.InOutSine);
        }
        else
        {
            _progress.SetProgress(share);
        }

        _receivedHelp = count;
        _progressText.Text = $"{count}/{MaxLivesHelp}";
        RefreshHelpButton();
    }

    private void RefreshHelpButton() =>
        _helpButton.Interactable = !_loading && _receivedHelp < MaxLivesHelp && !ChatManager.AlreadySentHelp(Message);

    /// <summary>The help counts at once, and is taken back if it fails.</summary>
    private void Help()
    {
        // Set before ShowHelps, which refreshes the button and needs this flag to switch it off.
        _loading = true;
        ShowHelps(_receivedHelp + 1);
        _lifeIcon.Transform.Pulse(HelpScale, HelpSeconds);
        _helpButtonClickedCallback?.Invoke(Message, error =>
        {
            // The answer can arrive after the view has been destroyed.
            if (!this.IsAlive())
                return;

            _loading = false;
            ShowHelps(GetLivesProgress(Message));
            if (error is not null && IsVisible)
                Context!.Resolve<IOverlayDialogManager>().ShowFloatingText(_helpButton.Transform, error);
        });
    }
}
