/*
 * Shows the star count less one, waits, fires the trigger named after the currency, and then shows
 * the full count and calls back. An interruption only sets a flag: a running sequence isn't
 * stopped, but its waits end early, so its remaining steps and the callback still run. Schedule
 * has to clear the flag before the next flight, or Animate skips the sequence.
 */
using System.Collections;
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Player;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>Counts the star counter up by one when a won star lands.</summary>
public sealed class StarsTopBarWidgetAnimator : QzvComponent
{
    /// <summary>Its triggers are named after the star currencies.</summary>
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal UiText[] _scoresText = [];

    [Authored]
    internal float _delayBeforeAnimation = 0.8f;

    [Authored]
    internal float _additionalDelayBeforeScoreUpdate = 0.05f;

    [Authored]
    internal float _additionalDelayBeforeHiding = 0.3f;

    private IPlayerManager _playerManager = null!;
    private bool _canceled;

    public void Init(IContext context) => _playerManager = context.Resolve<IPlayerManager>();

    /// <summary>Ends an interruption, because a new flight is about to start.</summary>
    public void Schedule() => _canceled = false;

    public void InterruptAnimation() => _canceled = true;

    public void Animate(string currency, Action onComplete)
    {
        if (!_canceled)
        {
            StartRoutine(CountUp(currency, onComplete));
            return;
        }

        // The caller gets the final count and its callback even after an interruption, only
        // without the waits.
        SetScore(_playerManager.StarCount);
        onComplete();
    }

    public void SetScore(int score)
    {
        foreach (UiText label in _scoresText)
            label.Text = score.ToString(CultureInfo.InvariantCulture);
    }

    private IEnumerator CountUp(string currency, Action onComplete)
    {
        // Read once at the start, so a stored count of 12 shows as 11 and then as 12.
        int target = _playerManager.StarCount;
        SetScore(Math.Max(0, target - 1));
        yield return WaitUnlessCanceled(_delayBeforeAnimation);
        _animator.SetTrigger(currency);
        yield return WaitUnlessCanceled(_additionalDelayBeforeScoreUpdate);
        SetScore(target);
        yield return WaitUnlessCanceled(_additionalDelayBeforeHiding);
        onComplete();
    }

    /// <summary>
    /// Waits frame by frame, so that an interruption takes hold at the next frame. A delay of 0
    /// still waits one frame; a negative one doesn't wait.
    /// </summary>
    private IEnumerator WaitUnlessCanceled(float seconds)
    {
        for (; seconds >= 0 && !_canceled; seconds -= FrameTime.Delta)
            yield return null;
    }
}
