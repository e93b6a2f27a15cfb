/*
 * Polls a getter for the remaining time and writes the answer to a text. Init stores the getter
 * and writes at once; OnFrame then asks again when the frame time reaches a new whole second,
 * until Uninit, SetAsFinished or destruction drops the getter. Reaching zero does not stop the
 * polling, so a getter that later returns more time brings the countdown back.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets;

/// <summary>Shows the remaining time, updated once a second, and an end text when it has run out.</summary>
public sealed class ClockCountdownText : QzvComponent
{
    [Authored]
    internal string _finishedLocUid = "FINISHED_LOC";

    [Authored]
    internal UiText _clockText = null!;

    [Authored]
    internal bool _hideWhenFinished;

    private ILocalizationManager? _localizationManager;
    private Func<string?, TimeSpan>? _timeLeftGetter;
    private string? _specificArgument;
    /// <summary>
    /// The end text id from before the first override; null as long as it was never replaced.
    /// </summary>
    private string? _defaultFinishLocUid;
    private int _lastTimeTextUpdateTime;
    private string _zeroTimeText = "";

    /// <summary>Raised once a second for as long as the end text is shown.</summary>
    public event Action? TimerExpired;

    /// <param name="timeLeftGetter">Is asked once a second.</param>
    /// <param name="argument">Handed to the getter.</param>
    public void Init(ILocalizationManager localizationManager, Func<string?, TimeSpan> timeLeftGetter, string? argument = null)
    {
        _localizationManager = localizationManager;
        _timeLeftGetter = timeLeftGetter;
        _specificArgument = argument;
        _zeroTimeText = TimeSpan.Zero.ToLocalizedTimeFormat(localizationManager);
        UpdateText((int)FrameTime.Now);
    }

    /// <param name="secondsLeftGetter">Is asked once a second.</param>
    public void Init(ILocalizationManager localizationManager, Func<double> secondsLeftGetter) =>
        Init(localizationManager, _ => TimeSpan.FromSeconds(Math.Max(0, secondsLeftGetter())));

    /// <summary>Stops the updates and keeps the current text.</summary>
    public void Uninit()
    {
        _localizationManager = null;
        _timeLeftGetter = null;
    }

    public void SetAsFinished(ILocalizationManager localizationManager)
    {
        // Dropping the getter keeps the next frame from overwriting the end text. The manager is
        // set afterwards because Uninit clears it.
        Uninit();
        _localizationManager = localizationManager;
        ShowFinished();
    }

    public void SetFinishedLocUid(string textId)
    {
        // Only the first call saves the id, so after setting A and then B a reset still returns to
        // the one from before A.
        _defaultFinishLocUid ??= _finishedLocUid;
        _finishedLocUid = textId;
    }

    public void ResetFinishedLocUid() => _finishedLocUid = _defaultFinishLocUid ?? _finishedLocUid;

    protected override void OnFrame()
    {
        // The cut to whole seconds limits the polling: after an update at 12.1, nothing happens at
        // 12.9, and at 13.0 the getter is asked again.
        int now = (int)FrameTime.Now;
        if (_timeLeftGetter is not null && now > _lastTimeTextUpdateTime)
            UpdateText(now);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TimerExpired = null;
        _timeLeftGetter = null;
    }

    private void UpdateText(int second)
    {
        _lastTimeTextUpdateTime = second;
        TimeSpan left = _timeLeftGetter?.Invoke(_specificArgument) ?? TimeSpan.Zero;
        // The comparison is exact, so a getter has to stop at zero itself. The Init overload that
        // takes seconds does this, turning -0.4 into 0.
        if (left == TimeSpan.Zero)
            ShowFinished();
        else
            _clockText.Text = left.ToLocalizedTimeFormat(_localizationManager!);
    }

    private void ShowFinished()
    {
        // Subscribers run before the text is chosen, so a handler that calls SetFinishedLocUid
        // already affects the text written below.
        TimerExpired?.Invoke();
        if (_hideWhenFinished)
            _clockText.Text = "";
        else if (_localizationManager is { } texts && _finishedLocUid.Length > 0)
            _clockText.Text = texts.getLocalizedText(_finishedLocUid);
        else
            _clockText.Text = _zeroTimeText;
    }
}
