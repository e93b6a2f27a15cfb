/*
 * Lays out the warning for the given runs and plays their loss. Setup stores the exit callback,
 * fills the row of runs and lets ArrangeScore fit the panel to them. The back button closes at
 * once, while the exit button starts LoseScore, which locks the buttons, drains bar and row
 * together, and only then runs the callback and closes. The controller honours just the first of
 * the two signals it gets, so exit has to be reported before close.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Levels.Stakes;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Shows the runs that are at stake, and lets them drain away when the player gives up.</summary>
public sealed class GameEventLoseLevelWarningViewPresenter
    : ModalsViewPresenter, IGameEventLoseLevelWarningViewPresenter
{
    /// <summary>How far the guide moves aside for its speech bubble.</summary>
    private const float GuidePlaceWithSpeech = -236;

    private const float GuideHeightOverWarning = 30;

    [Authored]
    internal UiButton _backButton = null!;

    [Authored]
    internal UiButton _exitButton = null!;

    [Authored]
    internal StakeRow _runs = null!;

    [Authored]
    internal SceneObject? _outOfMovesState;

    [Authored]
    internal SceneObject _competitionProgressWarningText = null!;

    [Authored]
    internal UiRect _gameEventScorePanel = null!;

    [Authored]
    internal UiRect _buttonsPanel = null!;

    /// <summary>The modal's panel, which grows by the height of the score.</summary>
    [Authored]
    internal UiRect _panel = null!;

    /// <summary>
    /// The base for each resize in ArrangeScore; the template sets it to the panel's initial
    /// height.
    /// </summary>
    [Authored]
    internal float _heightWithoutScore;

    [Authored]
    internal UiRect _gameEventTopIcon = null!;

    [Authored]
    internal UiText _gameEventTopIndexText = null!;

    [Authored]
    internal SceneObject _gameEventTopIndexObject = null!;

    [Authored]
    internal UiText _gameEventLayoutIndexText = null!;

    [Authored]
    internal SceneObject _gameEventLayoutIndexObject = null!;

    [Authored]
    internal ProgressBar? _gameEventProgressBar;

    [Authored]
    internal bool _hideIndexNumbersIfOnlyOneEventIsActive;

    [Authored]
    internal Ease _progressBarEaseFunction = Ease.Linear;

    /// <summary>The duration of the progress bar's animation, in seconds.</summary>
    [Authored]
    internal float _progressBarDuration = 1;

    /// <summary>Holds the guide and what stands beside it.</summary>
    [Authored]
    internal UiRect _guidePlace = null!;

    [Authored]
    internal UiRect _guide = null!;

    /// <summary>Takes the place beside the guide when no score is lost.</summary>
    [Authored]
    internal SceneObject _guideSpeech = null!;

    private Action? _onExitClickEvent;

    public void Setup(IReadOnlyList<LevelStake> runs, bool isOutOfMoves, Action? onExitClick)
    {
        // Unlocks the buttons in case an earlier LoseScore was cut short before its end.
        SetButtonsInteractable(true);
        _onExitClickEvent = onExitClick;
        _outOfMovesState.OrNull()?.SetActive(isOutOfMoves);
        _runs.Show(runs);
        ArrangeScore(hasScore: runs.Count > 0);
        // One competition run among the others is enough to show the warning text, and the guide
        // then moves up by 30.
        bool isCompetition = runs.Any(static run => run.Kind == LevelStakeKind.CompetitionRun);
        _competitionProgressWarningText.SetActive(isCompetition);
        _guidePlace.AnchoredPosition = new Vector2(0, isCompetition ? GuideHeightOverWarning : 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _backButton.Clicked.Add(TriggerOnCloseClicked);
        _exitButton.Clicked.Add(() => StartRoutine(LoseScore()));
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _runs.Init(context);
    }

    /// <summary>
    /// Fits the modal to the presence of a score. With a score panel 300 high and a base height of
    /// 990, the buttons go to Y -300 and the panel becomes 1290 high; without a score they go to 0
    /// and 990.
    /// </summary>
    private void ArrangeScore(bool hasScore)
    {
        float offset = 0;
        _gameEventScorePanel.SceneObject.SetActive(hasScore);
        _gameEventTopIcon.SceneObject.SetActive(hasScore);
        _guideSpeech.SetActive(!hasScore);
        _guide.AnchoredPosition = new Vector2(hasScore ? 0 : GuidePlaceWithSpeech, 0);
        if (hasScore)
        {
            _gameEventScorePanel.AnchoredPosition = Vector2.Zero;
            _gameEventTopIcon.AnchoredPosition = Vector2.Zero;
            offset = _gameEventScorePanel.Size.Y;
            // Refills the bar, which an earlier LoseScore leaves at 0.
            _gameEventProgressBar.OrNull()?.SetProgress(1);
        }

        _buttonsPanel.AnchoredPosition = new Vector2(0, -offset);
        // Adds to the stored base height and not to the current one, so repeated calls don't make
        // the panel grow further.
        _panel.SizeDelta = _panel.SizeDelta with { Y = _heightWithoutScore + offset };
        bool hasNumbers = hasScore && !_hideIndexNumbersIfOnlyOneEventIsActive;
        _gameEventTopIndexObject.SetActive(hasNumbers);
        _gameEventLayoutIndexObject.SetActive(hasNumbers);
        _gameEventTopIndexText.Text = _gameEventLayoutIndexText.Text = "1";
    }

    private IEnumerator LoseScore()
    {
        // Keeps a second tap from starting another drain, and the player from closing the modal
        // halfway through.
        SetButtonsInteractable(false);
        AudioProxy.PlaySound("LifeLost");
        // Without a bar there is no callback to set the flag, so it starts as true; otherwise the
        // wait below would never end.
        bool isDrained = _gameEventProgressBar.OrNull() is null;
        _gameEventProgressBar.OrNull()?.AnimateProgressTo(
            0, _progressBarDuration, _progressBarEaseFunction, _ => isDrained = true);
        // The bar is already moving while the row counts down over the same duration. The wait
        // after it covers a bar that finishes later than the row.
        yield return CountDown();
        yield return Wait.Until(() => isDrained);

        SetButtonsInteractable(true);
        Action? onExit = _onExitClickEvent;
        // Cleared before the call, so the callback runs once, and a new one that is set through
        // Setup during the call isn't erased.
        _onExitClickEvent = null;
        onExit?.Invoke();
        // Must follow the exit callback. The controller drops both of its callbacks when either
        // signal arrives, so closing first would run its back action and lose the exit.
        TriggerOnCloseClicked();
    }

    /// <summary>
    /// Shows the remaining share once per frame. With a duration of 1 s and frames of 0.25 s, the
    /// row gets 1, 0.75, 0.5 and 0.25. With a duration of 0 the loop is skipped, so there is no
    /// division by zero.
    /// </summary>
    private IEnumerator CountDown()
    {
        float seconds = 0;
        while (seconds < _progressBarDuration)
        {
            _runs.ShowShare(1 - (seconds / _progressBarDuration));
            yield return null;
            seconds += FrameTime.Delta;
        }
    }

    /// <summary>
    /// Covers all three ways out of the modal, so that none stays open during the drain.
    /// </summary>
    private void SetButtonsInteractable(bool areInteractable)
    {
        CloseButton!.Interactable = areInteractable;
        _backButton.Interactable = areInteractable;
        _exitButton.Interactable = areInteractable;
    }
}
