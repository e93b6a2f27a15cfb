/*
 * Fills the round's modal from a view model and animates the change since the last showing. Setup
 * clears the previous showing, writes the texts, and puts the counters and the balloon panel
 * either at the last shown values or at the current ones. It then waits for the opening to end,
 * after which OnShowAnimationFinished moves the counters and the panel to the current values. Both
 * stages ask the same ChangeType whether to animate, so they agree. The tweens belong to this
 * object, which lets ResetState cancel the pending wait.
 */
using System.Globalization;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Royale.Round.Balloon;
using Tilewind.Meta.Royale.Round.Guidance;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Royale.Round;

/// <summary>Opens on what the player saw last, and then plays what has changed since.</summary>
public sealed class RoyaleEventMainModalPresenter : ModalsViewPresenter, IRoyaleEventMainModalPresenter
{
    /// <summary>The seconds that the modal takes to open.</summary>
    [Authored]
    internal float _showAnimationDuration = 0.35f;

    [Authored]
    internal float _stepsTextAnimUpDuration = 0.5f;

    [Authored]
    internal float _stepsTextAnimDownDuration = 0.5f;

    [Authored]
    internal float _playersNumberTextAnimDuration = 1;

    [Authored]
    internal LocalizedTextPro _mainTitleText = null!;

    [Authored]
    internal UiText _descriptionText = null!;

    [Authored]
    internal UiText _finalStateText = null!;

    [Authored]
    internal UiText _prizeNumberText = null!;

    /// <summary>
    /// Active only while the view model has a finish text; Setup hides it for null or empty.
    /// </summary>
    [Authored]
    internal SceneObject _finalStatePanel = null!;

    [Authored]
    internal AnimatableNumberText _stepsFinishedText = null!;

    [Authored]
    internal AnimatableNumberText _playersLeftText = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal RoyaleEventBalloonPanel _royaleEventRacePanel = null!;

    [Authored]
    internal UiButton _tapToContinueOverlayButton = null!;

    [Authored]
    internal UiButton _infoModalButton = null!;

    [Authored]
    internal RoyaleEventTutorialView _royaleEventTutorialView = null!;

    /// <summary>The target of each tutorial step.</summary>
    [Authored]
    internal Transform[] _tutorialStepObjects = [];

    [Authored]
    internal SceneObject _fireworksCanvas = null!;

    /// <summary>
    /// Kept from Setup because the animation starts later and reads its targets from here.
    /// </summary>
    private RoyaleEventMainModalViewModel _viewModel = null!;

    public event Action? TapToContinueButtonPressed;

    public event Action? InfoModalButtonPressed;

    public void Setup(RoyaleEventMainModalViewModel viewModel)
    {
        // The modal may open again before its last showing has faded out.
        ResetState();
        _viewModel = viewModel;
        _mainTitleText.SetRawText(viewModel.MainTitle);
        _descriptionText.Text = viewModel.DescText;
        _finalStatePanel.SetActive(!string.IsNullOrEmpty(viewModel.FinishStateText));
        _finalStateText.Text = viewModel.FinishStateText ?? "";
        // The invariant culture gives plain digits, such as 10000, whatever the player's locale.
        _prizeNumberText.Text = viewModel.PrizePoolSize.ToString(CultureInfo.InvariantCulture);
        _clockCountdownText.Init(Localization, viewModel.TimeLeftGetter);
        _stepsFinishedText.SetMaxScore(viewModel.MaxStep);
        _playersLeftText.SetMaxScore(viewModel.TotalPlayers);
        _royaleEventRacePanel.Setup(viewModel);
        if (viewModel.ChangeType.ShouldAnimateStatusChange())
        {
            // The panel and the counters must start from the same past state. With a last shown
            // step of 2 and a current step of 3, the counter opens at 2 and runs to 3 once the
            // modal is open.
            _royaleEventRacePanel.PrepareStatusChange();
            ShowCounters(viewModel.LastShownStep, viewModel.LastShownPlayersLeftInRound);
        }
        else
        {
            _royaleEventRacePanel.SetupToCurrentStatus();
            ShowCounters(viewModel.CurrentStep, viewModel.CurrentPlayersLeftInRound);
        }

        _royaleEventTutorialView.Launch(viewModel.ShouldShowTutorial);
        // Must come after ResetState, which would stop this wait too. With the default duration
        // the change starts 0.35 seconds after Setup.
        Tweens.Delay(_showAnimationDuration, OnShowAnimationFinished, this);
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        if (!_viewModel.ChangeType.ShouldAnimateStatusChange())
            return;

        AnimateCounters();
        _royaleEventRacePanel.AnimateStatusChange();
    }

    protected override void OnContextInitialized(IContext context)
    {
        // The lambdas read the events at the time of the press, so the controller may subscribe
        // after this has run, and a press without subscribers does nothing.
        _tapToContinueOverlayButton.ReplaceOnClick(() => TapToContinueButtonPressed?.Invoke());
        _infoModalButton.ReplaceOnClick(() => InfoModalButtonPressed?.Invoke());
        _royaleEventRacePanel.Init(context);
        _royaleEventTutorialView.Init(context, _tutorialStepObjects);
    }

    protected override void OnHide()
    {
        // The view may already be destroyed when it is hidden, and its widgets must not be touched
        // then.
        if (this.IsAlive())
            ResetState();

        base.OnHide();
    }

    /// <summary>
    /// Brings the widgets back to rest for Setup and OnHide. Stopping the tweens first keeps an old
    /// wait from starting its animation on a new showing.
    /// </summary>
    private void ResetState()
    {
        this.StopTweens();
        _stepsFinishedText.KillIfNeeded();
        _playersLeftText.KillIfNeeded();
        _fireworksCanvas.SetActive(false);
        _royaleEventTutorialView.ResetState();
        _royaleEventRacePanel.ResetState();
    }

    private void ShowCounters(int step, int playersLeft)
    {
        _stepsFinishedText.SetScoreInstant(step);
        _playersLeftText.SetScoreInstant(playersLeft);
    }

    private void AnimateCounters()
    {
        // An upward change counts to the current step; any other animated change counts down to 0.
        // The players' counter runs to its current value in both cases.
        if (_viewModel.ChangeType.AnimateUp())
            _stepsFinishedText.SetScoreAnimated(_viewModel.CurrentStep, _stepsTextAnimUpDuration);
        else
            _stepsFinishedText.SetScoreAnimated(0, _stepsTextAnimDownDuration);

        _playersLeftText.SetScoreAnimated(_viewModel.CurrentPlayersLeftInRound, _playersNumberTextAnimDuration);
        // Fireworks and the victory sound are only for a round that has reached the last step.
        if (_viewModel.CurrentStep < _viewModel.MaxStep)
            return;

        _fireworksCanvas.SetActive(true);
        AudioProxy.PlaySound("RoyaleVictory");
    }
}
