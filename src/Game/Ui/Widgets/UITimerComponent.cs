using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Time;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets;

/// <summary>Counts down by server time and raises an event when the time is up.</summary>
public sealed class UITimerComponent : ContextedUiBehaviour
{
    [Authored]
    internal UiText _timeText = null!;

    private ILocalizationManager? _localizationManager;
    private TimeManager? _timeManager;
    private Routine? _timerRoutine;
    private double _endTime;
    private double _timeOfRefreshEnabling;
    private bool _wasSetup;

    /// <summary>A parent that wakes first may set the time before this component is ready.</summary>
    private bool _isAwake;

    public event Action? TimerExpired;

    public void SetupTime(TimeManager timeManager, long remainingSeconds)
    {
        _timeManager = timeManager;
        _wasSetup = true;
        _endTime = timeManager.CurrentTimeStamp() + remainingSeconds;
        RefreshText();
        RestartRoutine();
    }

    /// <summary>Pauses the updates of the text for <paramref name="seconds"/>.</summary>
    public void DisableTimerRefreshForDuration(float seconds)
    {
        if (_timeManager is { } clock)
            _timeOfRefreshEnabling = clock.CurrentTimeStamp() + seconds;
    }

    /// <summary>Shows a time once; the countdown goes on.</summary>
    public void SetRawTime(long seconds)
    {
        LazyInit();
        if (_localizationManager is { } texts)
            _timeText.Text = seconds.ToLocalizedTimeFormat(texts);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _localizationManager = context.Resolve<ILocalizationManager>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isAwake = true;

        // The end may have passed while the timer was hidden.
        if (_wasSetup)
            RefreshText();

        RestartRoutine();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _isAwake = false;
        _timerRoutine = null;
    }

    private void RestartRoutine()
    {
        if (_timerRoutine is { } running)
            StopRoutine(running);

        _timerRoutine = _wasSetup && _isAwake ? StartRoutine(Refreshing()) : null;
    }

    private IEnumerator Refreshing()
    {
        while (_wasSetup)
        {
            yield return Wait.Seconds(1);
            RefreshText();
        }
    }

    private void RefreshText()
    {
        if (_timeManager is not { } clock)
        {
            QzvDebug.LogError(LogCat.Ui, "TimeManager was not provided to timer");
            return;
        }

        double now = clock.CurrentTimeStamp();
        if (now < _timeOfRefreshEnabling)
            return;

        if (_endTime >= now)
        {
            SetRawTime((long)(_endTime - now));
            return;
        }

        _wasSetup = false;
        TimerExpired?.Invoke();
    }
}
