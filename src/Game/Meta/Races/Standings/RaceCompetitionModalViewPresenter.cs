using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The base of the three race modals: the countdown, the loading state, the buttons and the prize bubble.</summary>
public abstract class RaceCompetitionModalViewPresenter : ModalsViewPresenter, IRaceCompetitionModalViewPresenter
{
    /// <summary>The time from a showing until the modal has stopped moving.</summary>
    private const double OpeningSeconds = 0.6;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal LocalizedTextPro _raceEventNameText = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal SceneObject _loadingStateCanvas = null!;

    [Authored]
    internal SceneObject _loadedStateCanvas = null!;

    [Authored]
    internal UiButton _hideSpeechBubbleButton = null!;

    [Authored]
    internal UiText _mainText = null!;

    [Authored]
    internal UiButton _continueButton = null!;

    [Authored]
    internal UiButton _claimButton = null!;

    /// <summary>What waits until the modal has opened.</summary>
    private readonly List<Tween> _onceOpen = [];

    public event Action? InfoButtonEvent;

    public event Action? ClaimButtonEvent;

    public event Action? ContinueButtonEvent;

    public event Action? StartAgainButtonEvent;

    protected IOverlayDialogManager OverlayDialogManager { get; private set; } = null!;

    /// <summary>Set at every showing.</summary>
    protected RaceEvent RaceEvent { get; private set; } = null!;

    protected bool IsWon => RaceEvent.IsFinished && RaceEvent.IsInPrizePlace(checkWon: true);

    protected virtual string Title => RaceEvent.Texts.EventNameText;

    /// <summary>The buttons that answer at once while the prize bubble is open.</summary>
    protected virtual UiButton[] LiveButtons => [_continueButton, _claimButton, _infoButton, CloseButton!];

    public void RefreshRemoteDataIndependent(RaceEvent raceEvent)
    {
        RaceEvent = raceEvent;
        _raceEventNameText.SetRawText(Title);
        _mainText.Text = "";
        _clockCountdownText.Init(Localization, _ => raceEvent.GetTimeLeft());
    }

    public virtual void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel)
    {
        _mainText.Text = viewModel.RaceEventMainModalText;
        UpdateButtons();
    }

    public abstract void StartTransitionToActualState(RaceCompetitionViewModel viewModel);

    public abstract void AutoShowRewardSpeechBubble();

    public void SetLoadingStateActive(bool isActive)
    {
        _loadingStateCanvas.SetActive(isActive);
        _loadedStateCanvas.SetActive(!isActive);
    }

    public void HandleFailedStart()
    {
        SetLoadingStateActive(false);
        OverlayDialogManager.ShowFloatingText(_mainText.Transform, "OFFLINE_CONNECTION_PROBLEM");
    }

    public override void Hide()
    {
        OverlayDialogManager.HideAllOverlayDialogs();
        base.Hide();
    }

    protected override void OnContextInitialized(IContext context)
    {
        OverlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _infoButton.ReplaceOnClick(() => InfoButtonEvent?.Invoke());
        _continueButton.ReplaceOnClick(() => ContinueButtonEvent?.Invoke());
        _claimButton.ReplaceOnClick(ClaimButtonHandler);
        _hideSpeechBubbleButton.ReplaceOnClick(OverlayDialogManager.HideAllOverlayDialogs);
        base.OnContextInitialized(context);
    }

    protected override void OnHide()
    {
        _clockCountdownText.Uninit();
        _onceOpen.ForEach(static wait => wait.Stop());
        _onceOpen.Clear();
        base.OnHide();
    }

    /// <summary>Runs an action when the modal has stopped moving. Hiding the modal cancels it.</summary>
    protected void OnceOpen(Action action) => _onceOpen.Add(Tweens.Delay(OpeningSeconds, action, this));

    /// <summary>Shows the one button that fits the race's state.</summary>
    protected abstract void UpdateButtons();

    protected void ClaimButtonHandler() => ClaimButtonEvent?.Invoke();

    protected void StartAgainButtonHandler()
    {
        if (!RaceEvent.WithinTimeSpan)
        {
            OverlayDialogManager.ShowFloatingText(_mainText.Transform, "START_LEVEL_EVENT_OVER");
            UpdateButtons();
            return;
        }

        SetLoadingStateActive(true);
        StartAgainButtonEvent?.Invoke();
    }

    /// <summary>Opens or closes the bubble with the prize of a place.</summary>
    protected void ShowRewardButtonCallback(int placeIndex, OverlayDialogConfig config)
    {
        // The race may end and be released while its standings are open.
        if (!RaceEvent.IsLaunched || RaceEvent.GetRewardForPlaceIndex(placeIndex) is not { } reward)
            return;

        config.RewardToDisplay = reward;
        config.DisplayType = DisplayType.RewardSpeechBubble;
        config.TextToDisplay = RaceTexts.GetRewardText(placeIndex);
        config.LiveButtons = LiveButtons;
        OverlayDialogManager.ToggleOverlayDialog(config);
    }
}
