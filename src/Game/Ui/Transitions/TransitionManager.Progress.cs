/*
 * Drives the loading bar and the tips of the current change. StartProgress resets both and starts
 * the tip timer, SetProgressValue moves the bar towards each reported value, and StopProgress
 * hides both and drops the timer and tween. The bar and the label may be missing, and the steps
 * then skip them.
 */
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Transitions;

public partial class TransitionManager
{
    private const float ShowTipsTime = 7;

    [Authored]
    internal Ease _progressEase = Ease.OutCubic;

    [Authored]
    internal float _progressTweenTime = 1;

    /// <summary>A change that is over sooner shows no bar.</summary>
    [Authored]
    internal float _timeBeforeShowingProgressBar = 0.5f;

    [Authored]
    internal float _timeBeforeShowingTips = 0.5f;

    [Authored]
    internal string[] _tipsIds = [];

    private ProgressBar? _progressBar;
    private UiText? _tipsText;
    private IDisposable? _showTipsTween;
    private Tween? _currentProgressTween;
    private float _progressTarget;
    private double _loadingStartTime;

    public float ProgressFillDuration => _progressTweenTime;

    /// <summary>
    /// With a start at 20 and a delay of 0.5, the bar may show only after 20.5. The curtain leaves
    /// _currentTransition null and so gets no bar.
    /// </summary>
    public virtual bool CanShowProgressBar() =>
        FrameTime.UnscaledNow > _loadingStartTime + _timeBeforeShowingProgressBar
        && _currentTransition is { AllowShowingProgressBar: true } transition
        && transition.IsShown();

    /// <summary>The bar runs after the latest value and never jumps.</summary>
    public virtual void SetProgressValue(float value)
    {
        if (_progressBar.OrNull() is not { } bar || !CanShowProgressBar())
            return;

        // Comes before the comparison because the target starts at 0: a first value of 0 must
        // still bring up the bar.
        bar.SceneObject.SetActive(true);
        if (value == _progressTarget)
            return;

        _progressTarget = value;
        _currentProgressTween?.Stop();
        _currentProgressTween = null;
        if (value == 0)
        {
            bar.SetProgress(0);
            return;
        }

        // Starts from where the bar stands: at 0.2 on its way to 0.4, a value of 0.7 runs from 0.2
        // to 0.7.
        _currentProgressTween = Tweens.Value(bar.GetProgress(), value, _progressTweenTime, bar.SetProgress, this)
            .WithEase(_progressEase);
    }

    private void StartProgress()
    {
        _tipsText.OrNull()?.SceneObject.SetActive(false);
        _showTipsTween?.Dispose();
        _showTipsTween = _currentTransition is { AllowShowingTips: true }
            ? Rx.InvokeRepeating(_timeBeforeShowingTips, ShowTipsTime, _ => ShowTip())
            : null;
        _progressBar.OrNull()?.SetProgress(0);
        _progressTarget = 0;
    }

    private void StopProgress()
    {
        _progressBar.OrNull()?.SceneObject.SetActive(false);
        _tipsText.OrNull()?.SceneObject.SetActive(false);
        _showTipsTween?.Dispose();
        _showTipsTween = null;
        _currentProgressTween?.Stop();
        _currentProgressTween = null;
        _progressTarget = 0;
    }

    private void ShowTip()
    {
        if (_tipsText.OrNull() is not { } label || _tipsIds.GetRandomItem() is not { } id)
            return;

        string tip = _localizationManager?.getLocalizedText(id) ?? "";
        label.Text = tip;
        // An empty tip hides the label.
        label.SceneObject.SetActive(tip.Length > 0);
    }
}
