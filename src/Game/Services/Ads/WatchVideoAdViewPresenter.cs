/*
 * Shows one of four states of the video modal and reports presses of its single button. The
 * controller calls Setup on each change of state; Setup switches the scene parts, the button and
 * the texts, and keeps the state and end date for OnFrame, which then redraws the countdown about
 * once a second. The view does not change state by itself when the countdown reaches zero.
 * OnContextInitialized has to run before Setup, because the clock text needs the time manager.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Ads;

/// <summary>Tells whether a video is loading, ready, missing or cooling down.</summary>
public sealed class WatchVideoAdViewPresenter : ModalsViewPresenter, IWatchVideoAdViewPresenter
{
    public const string TIME_FORMAT = "{0:00}:{1:00}:{2:00}";
    public const string DEFAULT_DESCRIPTION = "AD_MODAL_READY_STATE_TEXT";

    [Authored]
    internal UiButton _takeMeButton = null!;

    /// <summary>Moves the button while it can be pressed.</summary>
    [Authored]
    internal Component _buttonAnimator = null!;

    [Authored]
    internal List<SceneObject> _availableState = [];

    [Authored]
    internal List<SceneObject> _preloadingState = [];

    [Authored]
    internal List<SceneObject> _unavailableState = [];

    [Authored]
    internal List<SceneObject> _cooldownState = [];

    [Authored]
    internal UiText _cooldownTimeText = null!;

    [Authored]
    internal LocalizedTextPro _readyDescriptionText = null!;

    private IDictionary<string, AdPlacementConfig>? _placements;
    private TimeManager _timeManager = null!;
    /// <summary>
    /// Starts as Ready, the zero value, so OnFrame leaves the clock alone until Setup asks for
    /// Cooldown.
    /// </summary>
    private WatchVideoAdViewState _currentState;
    private long _cooldownEndDate;
    private float _tickTimer;

    public event Action? OnWatchAdClicked;

    public void Setup(WatchVideoAdViewState state, long cooldownEndDate, string placementUid)
    {
        (_currentState, _cooldownEndDate) = (state, cooldownEndDate);
        // Only Loading locks the button: in Cooldown and NotAvailable it reads as OK, and the
        // controller answers the press with its close callback.
        _takeMeButton.Interactable = _buttonAnimator.Enabled = state != WatchVideoAdViewState.Loading;
        List<SceneObject> shown = state switch
        {
            WatchVideoAdViewState.Ready => _availableState,
            WatchVideoAdViewState.Loading => _preloadingState,
            WatchVideoAdViewState.Cooldown => _cooldownState,
            _ => _unavailableState,
        };
        // Visibility depends only on membership of the shown list, so a part that sits in several
        // lists still ends up right.
        foreach (SceneObject part in _availableState.Concat(_preloadingState).Concat(_unavailableState).Concat(_cooldownState))
            part.SetActive(shown.Contains(part));

        bool isWatching = state is WatchVideoAdViewState.Ready or WatchVideoAdViewState.Loading;
        _takeMeButton.SceneObject.GetInChildren<LocalizedTextPro>()?.SetTextId(isWatching ? "AD_MODAL_WATCH" : "GENERIC_OK");
        // Drawn at once, so that a new cooldown does not show an old time until the next tick.
        RefreshClock();
        // The placement's own text id wins if its row exists and the id is not empty; otherwise
        // the default is used.
        _readyDescriptionText.SetTextId(
            _placements is not null && _placements.TryGetValue(placementUid, out AdPlacementConfig row)
            && row.DescriptionText is { Length: > 0 } description
                ? description
                : DEFAULT_DESCRIPTION);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _takeMeButton.Clicked.Add(() => OnWatchAdClicked?.Invoke());
    }

    protected override void OnContextInitialized(IContext context)
    {
        _timeManager = context.Resolve<TimeManager>();
        _placements = context.Resolve<IConfig>().Get<AdPlacementConfig>();
    }

    protected override void OnFrame()
    {
        _tickTimer -= FrameTime.UnscaledDelta;
        if (_tickTimer > 0)
            return;

        _tickTimer = 1;
        if (_currentState == WatchVideoAdViewState.Cooldown)
            RefreshClock();
    }

    private void RefreshClock()
    {
        // An end date in the past counts as zero. Total hours are used so that a day does not
        // wrap: 90061 seconds left give 25:01:01, not 01:01:01.
        var left = TimeSpan.FromSeconds(Math.Max(0, _cooldownEndDate - (long)_timeManager.CurrentTimeStamp()));
        _cooldownTimeText.Text =
            string.Format(CultureInfo.InvariantCulture, TIME_FORMAT, (int)left.TotalHours, left.Minutes, left.Seconds);
    }
}
