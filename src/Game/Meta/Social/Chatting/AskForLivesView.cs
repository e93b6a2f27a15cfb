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

    private int _receivedHelp;
    private bool _isSending;

    public static int GetLivesProgress(ChatMessage message) => Math.Min(message.Helps?.Count ?? 0, MaxLivesHelp);

    public override void SetupTimestamp() => _timeStampText.Text = ChatTexts.AgeOf(Message, Localization);

    internal static AskForLivesView Build(UiBuilder ui, SceneObject parent) =>
        Build<AskForLivesView>(ui, parent, CardHeight, (view, card) =>
        {
            view._title = ui.PlayerText(card, "Title", TextStyle.Lead, 650, new(-6, 58));
            view._progress = ui.Bar(card, "Helps", 360, new(-122, -14), 56);
            view._progressText = ui.Value(card, "Count", "", TextStyle.Counter with { Size = 36 }, new(160, 56), new(-110, -12));
            ui.Icon(card, "Life", "life", 88, new(-304, -12));
            view._timeStampText = ui.PlayerText(card, "Age", TextStyle.Small with { Size = 24 }, 300, new(-104, -68));
            view._helpButton = ui.Button(card, "Help", "TEAM_CHAT_HELP", new(220, 108), new(226, -22));
        });

    protected override float Fill()
    {
        _title.Text = IsOwn
            ? Localization.getLocalizedText("TEAM_CHAT_YOU_ASKED")
            : Localization.getLocalizedTextWithArgs("TEAM_CHAT_NEEDS_LIVES", Message.SenderName());
        _helpButton.SceneObject.SetActive(!IsOwn);
        _helpButton.ReplaceOnClick(Help);
        ShowHelps(Math.Max(GetLivesProgress(Message), _isSending ? _receivedHelp : 0));
        return CardHeight;
    }

    private void ShowHelps(int count)
    {
        _progress.StopTweens();
        float share = count / (float)MaxLivesHelp;
        if (IsVisible && share > _progress.GetProgress())
            Tweens.Value(_progress.GetProgress(), share, FillingTime, shown => _progress.SetProgress(shown), _progress).After(
                FillingDelay).WithEase(Ease.InOutSine);
        else
            _progress.SetProgress(share);

        _receivedHelp = count;
        _progressText.Text = $"{count}/{MaxLivesHelp}";
        _helpButton.Interactable = !_isSending && count < MaxLivesHelp && !ChatManager.AlreadySentHelp(Message);
    }

    /// <summary>The help counts at once, and is taken back if it fails.</summary>
    private void Help()
    {
        _isSending = true;
        ShowHelps(_receivedHelp + 1);
        Handlers.Help(Message, error =>
        {
            if (!this.IsAlive())
                return;

            _isSending = false;
            ShowHelps(GetLivesProgress(Message));
            if (error is not null && IsVisible)
                Context!.Resolve<IOverlayDialogManager>().ShowFloatingText(_helpButton.Transform, error);
        });
    }
}
