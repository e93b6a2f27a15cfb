/*
 * Moves the column of steps and its two bars together. Init must run first, as it gives the steps
 * their durations. SetStepSelected then puts the column at a step at once, and TweenStepSelected
 * goes on from there, using _lastSetStep to tell which steps were passed. MakeStepsFade plays a
 * loss as one chain of waits and calls. The tweens it starts in its own name are stopped by
 * ResetToDefault, which also restores the faded fills.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Royale.Round.Steps;

/// <summary>The column of steps. A win fills its bar to the next step; a loss drains it, and leaves a grey one behind.</summary>
/// <remarks>Durations are in seconds, unless their names say otherwise.</remarks>
public sealed class StepRectanglesPanel : QzvComponent
{
    private const int NoStep = -1;

    [Authored]
    internal ProgressBar _verticalProgressBar = null!;

    [Authored]
    internal ProgressBar _verticalProgressBarGrayScale = null!;

    /// <summary>One for each step, from step 0.</summary>
    [Authored]
    internal StepRectangleView[] _stepRectangleView = [];

    /// <summary>Faded out at the end of a loss.</summary>
    [Authored]
    internal UiGraphic[] _graphicsToFade = [];

    [Authored]
    internal float _fadeAlphaTweenDuration = 0.33f;

    [Authored]
    internal float _stepSelectionDuration = 0.33f;

    [Authored]
    internal float _progressBarStepMotionDuration = 0.33f;

    [Authored]
    internal float _progressBarGrayScaleStepMotionDuration = 0.33f;

    [Authored]
    internal float _lossStateDuration = 0.33f;

    /// <summary>
    /// The wait after a step begins its loss, before the bar moves on to the next step down.
    /// </summary>
    [Authored]
    internal int _lossStateStepIncrementInMilliSeconds = 330;

    [Authored]
    internal int _progressBarGrayScaleStepMotionDelayInMilliSeconds = 330;

    [Authored]
    internal int _highlightFxDelayInMilliSeconds = 200;

    [Authored]
    internal Ease _progressBarMotionEase = Ease.InOutQuad;

    [Authored]
    internal Ease _progressBarGrayScaleMotionEase = Ease.InOutQuad;

    /// <summary>The step that was last selected without an animation.</summary>
    private int _lastSetStep = NoStep;

    public void Init()
    {
        foreach (StepRectangleView rectangle in _stepRectangleView)
            rectangle.Init(_stepSelectionDuration, _lossStateDuration);

        ResetToDefault();
    }

    /// <summary>Resets the steps and stops any running animation.</summary>
    public void ResetToDefault()
    {
        this.StopTweens();
        foreach (StepRectangleView rectangle in _stepRectangleView)
            rectangle.ResetToDefault();

        // A loss ends with the fills at alpha 0, so they would stay invisible without this.
        StepRectangleView.SetAlpha(_graphicsToFade, 1);
        _verticalProgressBar.Clean();
        _verticalProgressBarGrayScale.SetProgress(0);
        SetProgressBarToStepInstantly(0);
        _lastSetStep = NoStep;
    }

    /// <summary>
    /// Ignores a step outside the column.
    /// </summary>
    public void SetStepSelected(int step)
    {
        if (!HasStep(step))
            return;

        SetProgressBarToStepInstantly(step);
        for (int i = 0; i < _stepRectangleView.Length; i++)
        {
            _stepRectangleView[i].SetSelectedInstantly(i == step);
            // Must follow SetSelectedInstantly, which has just shown the lower steps as not
            // reached. For step 2, steps 0 to 2 end up activated and only step 2 gets the pointer.
            if (i <= step)
                _stepRectangleView[i].SetActivated();
        }

        _lastSetStep = step;
    }

    public void TweenStepDeselected(int step)
    {
        if (HasStep(step))
            _stepRectangleView[step].TweenSelected(false);
    }

    public void TweenStepSelected(int step)
    {
        if (!HasStep(step))
            return;

        _stepRectangleView[step].TweenSelected(true);
        // The bar already stands at this step, so only the selection is played.
        if (step == _lastSetStep)
            return;

        // Several levels may have been won since the last showing.
        for (int passed = _lastSetStep + 1; passed < step; passed++)
            _stepRectangleView[passed].SetActivated();

        // From a last set step of 1 to step 4, steps 2 and 3 are marked at once, and the bar runs
        // to step 4. Its callback then activates steps 0 to 4, each after its own selection time.
        float fill = StepToFillPercent(step);
        _verticalProgressBar.AnimateProgressTo(fill, _progressBarStepMotionDuration, _progressBarMotionEase, _ =>
        {
            for (int i = 0; i <= step; i++)
                _stepRectangleView[i].Activate();
        });
    }

    /// <summary>Plays the loss of a round from the given step down.</summary>
    public void MakeStepsFade(int currentStep)
    {
        foreach (StepRectangleView rectangle in _stepRectangleView)
            rectangle.SetSelectedVfxState(false);

        TweenChain loss = Tweens.Chain(this).ThenWait(Seconds(_highlightFxDelayInMilliSeconds)).ThenCall(() =>
        {
            _verticalProgressBarGrayScale.SetProgress(StepToFillPercent(currentStep));
            SetProgressBarToStepInstantly(currentStep);
        });
        // Goes from the current step down to 0. The count must not be negative, so currentStep may
        // be -1, which gives no steps, but nothing lower. Each pass has its own step variable, so
        // the delayed calls keep the right number.
        foreach (int step in Enumerable.Range(0, currentStep + 1).Where(HasStep).Reverse())
        {
            // The brass bar shrinks to the step while the grey one stays at the full loss height.
            // With the default waits a step takes 0.66 seconds, so a loss at step 2 takes 0.2 + 3
            // × 0.66 = 2.18 seconds before the fade.
            loss.ThenCall(() => _verticalProgressBar.AnimateProgressTo(
                    StepToFillPercent(step), _progressBarGrayScaleStepMotionDuration, _progressBarGrayScaleMotionEase))
                .ThenWait(Seconds(_progressBarGrayScaleStepMotionDelayInMilliSeconds))
                .ThenCall(() => _stepRectangleView[step].SetLossState(highlight: step == currentStep))
                .ThenWait(Seconds(_lossStateStepIncrementInMilliSeconds));
        }

        loss.Then(Tweens.Value(1, 0, _fadeAlphaTweenDuration, alpha => StepRectangleView.SetAlpha(_graphicsToFade, alpha)));
    }

    /// <summary>
    /// The cast matters: whole-number division would give 0 for every step below the last.
    /// </summary>
    private static float StepToFillPercent(int step) => step / (float)RoyaleEvent.MaxStep;

    private static double Seconds(int milliseconds) => TimeSpan.FromMilliseconds(milliseconds).TotalSeconds;

    private bool HasStep(int step) => step >= 0 && step < _stepRectangleView.Length;

    /// <summary>
    /// Clamps to the column's ends. The column needs at least one step, because Math.Clamp throws
    /// when the upper bound, here -1 for an empty array, is below the lower one.
    /// </summary>
    private void SetProgressBarToStepInstantly(int step) =>
        _verticalProgressBar.SetProgress(StepToFillPercent(Math.Clamp(step, 0, _stepRectangleView.Length - 1)));
}
