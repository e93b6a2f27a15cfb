using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Ads;

/// <summary>The modal in which the player waits for a video to load.</summary>
/// <remarks>
/// <c>Cooldown</c> turns into <c>Loading</c> at its end; <c>Loading</c> turns into <c>Ready</c>, or into <c>NotAvailable</c>
/// after three seconds. However the modal goes, one of its two callbacks is called, once.
/// </remarks>
public sealed class WatchVideoAdController : BaseModalsController<IWatchVideoAdViewPresenter>
{
    /// <summary>The time-out for loading a video, in seconds.</summary>
    public const int LoadingTimeout = 3;

    private VideoAdsPlayer _videoAdsPlayer = null!;
    private TimeManager _timeManager = null!;
    private WatchVideoAdViewState _state;
    private long _cooldownEndDate;
    private string _placementUid = "";
    private Action? _onWatchClick;
    private Action? _onCloseButtonClicked;
    private Routine? _routine;

    /// <summary>Prepares the next showing. The end of the cooldown is in seconds of the game clock.</summary>
    public void Setup(
        Action? showAdCallback, Action? closeCallback, WatchVideoAdViewState state, string placementUid, long cooldownEndDate)
    {
        (_onWatchClick, _onCloseButtonClicked) = (showAdCallback, closeCallback);
        (_placementUid, _cooldownEndDate) = (placementUid, cooldownEndDate);
        SetState(state);
        CoroutineExecutor.StopCoroutine(_routine);
        if (state is WatchVideoAdViewState.Cooldown or WatchVideoAdViewState.Loading)
            _routine = CoroutineExecutor.StartCoroutine(WaitForVideo());
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _videoAdsPlayer = context.Resolve<VideoAdsPlayer>();
        _timeManager = context.Resolve<TimeManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_state, _cooldownEndDate, _placementUid);
        View.OnWatchAdClicked -= OnWatchAdClicked;
        View.OnWatchAdClicked += OnWatchAdClicked;
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (View is not null)
            View.OnWatchAdClicked -= OnWatchAdClicked;

        CoroutineExecutor.StopCoroutine(_routine);
        Answer(_onCloseButtonClicked);
    }

    private void OnWatchAdClicked()
    {
        Answer(_state == WatchVideoAdViewState.Ready ? _onWatchClick : _onCloseButtonClicked);
        HideModal();
    }

    private void Answer(Action? callback)
    {
        (_onWatchClick, _onCloseButtonClicked) = (null, null);
        callback?.Invoke();
    }

    private void SetState(WatchVideoAdViewState state)
    {
        _state = state;
        if (IsVisible())
            View!.Setup(state, _cooldownEndDate, _placementUid);
    }

    private IEnumerator WaitForVideo()
    {
        if (_state == WatchVideoAdViewState.Cooldown)
        {
            while ((long)_timeManager.CurrentTimeStamp() < _cooldownEndDate + 1)
                yield return Wait.RealSeconds(1);

            _cooldownEndDate = 0;
            SetState(WatchVideoAdViewState.Loading);
        }

        double deadline = FrameTime.UnscaledNow + LoadingTimeout;
        while (!_videoAdsPlayer.IsReady && !_videoAdsPlayer.IsFailedToLoad && FrameTime.UnscaledNow <= deadline)
            yield return Wait.RealSeconds(1);

        SetState(_videoAdsPlayer.IsReady ? WatchVideoAdViewState.Ready : WatchVideoAdViewState.NotAvailable);
    }
}
