/*
 * Turns the device's rewarded-video signals into listener calls on the ads manager. The
 * constructor subscribes to the signals and asks for the first load; after a failed load, a failed
 * show or a closed video, Preload is called again. Handlers update the loading and reward state at
 * once but post their listener calls to the game loop. The fail count and back-off time are
 * static, while the waiting coroutine, loading flag and pending reward belong to the instance.
 * Destroy has to be called to detach the handlers.
 */
using System.Collections;
using Engine.Devices;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Services.Ads.Mediation;

/// <summary>Keeps one rewarded video loaded, shows it, and reports its reward before its dismissal.</summary>
/// <remarks>
/// The first two failed loads in a row are repeated at once. From the third on, each is followed by a back-off, which all
/// placements of the process share; a load that is asked for meanwhile starts when it ends.
/// </remarks>
public sealed class IronSourceRewardedVideoAdPlacement : IAdsPlacement
{
    public const int SecondsToWaitAfterFails = 10;
    public const int NumberOfFailsToWait = 2;

    /// <summary>
    /// A negative time means no back-off: it lies before the current time in IsBackingOff, and
    /// OnUnavailable tests for it with a comparison to 0.
    /// </summary>
    private const double NoBackOff = -1;
    private const double RewardAmount = 10;
    private const int FramesBeforeDismissal = 5;
    private const double LongestWaitForLoadSeconds = 20;

    private static readonly ProcessValue<int> s_adFailCount = new(0);

    /// <summary>The unscaled time before which no load is asked for.</summary>
    private static readonly ProcessValue<double> s_nextPreloadTime = new(NoBackOff);

    private readonly RewardedVideos _videos = RewardedVideos.Current;
    private readonly IAdsListener _adsListener;
    private readonly ICoroutineExecutor _routines;
    private Routine? _backOff;
    private bool _shouldGiveRewardOnDismiss;
    private bool _isLoading;

    public IronSourceRewardedVideoAdPlacement(string name, IContext context)
    {
        Name = name;
        _adsListener = (IAdsListener)context.Resolve<IAdsManager>();
        _routines = context.Resolve<ICoroutineExecutor>();
        _videos.Available.Add(OnAvailable);
        _videos.Unavailable.Add(OnUnavailable);
        _videos.Opened.Add(OnOpened);
        _videos.ShowFailed.Add(OnShowFailed);
        _videos.Rewarded.Add(OnRewarded);
        _videos.Closed.Add(OnClosed);
        Preload();
    }

    public event Action? OnAdLoadedEvent;

    public string Name { get; }

    private static bool IsBackingOff => s_nextPreloadTime.Value >= FrameTime.UnscaledNow;

    public void Preload()
    {
        if (IsBackingOff)
        {
            // Repeated calls during a back-off share one coroutine. The loading flag is left
            // alone, so IsLoading does not report the wait as a load.
            _backOff ??= _routines.StartCoroutine(PreloadAfterBackOff());
            return;
        }

        // The reset lets the next failure start a new back-off, since the fail count stays above
        // the limit until a load succeeds.
        s_nextPreloadTime.Value = NoBackOff;
        // Set before the call, so that a signal raised from within Load would not have its result
        // overwritten.
        _isLoading = true;
        _videos.Load();
    }

    public bool IsReady() => _videos.IsAvailable;

    public bool IsLoading() => _isLoading;

    public void Hide()
    {
    }

    public void Destroy()
    {
        // A back-off left running would ask for a load on behalf of a placement that no longer
        // listens.
        _routines.StopCoroutine(_backOff);
        _videos.Available.Remove(OnAvailable);
        _videos.Unavailable.Remove(OnUnavailable);
        _videos.Opened.Remove(OnOpened);
        _videos.ShowFailed.Remove(OnShowFailed);
        _videos.Rewarded.Remove(OnRewarded);
        _videos.Closed.Remove(OnClosed);
    }

    /// <summary>
    /// Shows a video, waiting for one if none is loaded. On a timeout the listener is notified of a failed show.
    /// </summary>
    public async Task<IAdsRequestResult> ShowAsync(string? placementId)
    {
        if (!IsReady() && !await WaitForVideoAsync())
        {
            var failure = new BaseAdsRequest(Success: false);
            _adsListener.OnShown(this, failure);
            return failure;
        }

        _videos.Show(placementId ?? "");
        // Success here says that the show was requested. Whether the video opened reaches the
        // listener through OnOpened or OnShowFailed.
        return new BaseAdsRequest(Success: true);
    }

    private static void NextFrame(Action action) => GameLoop.Current.Post(action);

    private async Task<bool> WaitForVideoAsync()
    {
        if (!_isLoading)
            Preload();

        // The 20 seconds outlast a full back-off of 10, which leaves a load that starts after it
        // about 10 seconds to finish.
        double deadline = FrameTime.UnscaledNow + LongestWaitForLoadSeconds;
        await Frames.Until(() => IsReady() || FrameTime.UnscaledNow >= deadline);
        return IsReady();
    }

    private IEnumerator PreloadAfterBackOff()
    {
        yield return Wait.While(static () => IsBackingOff);
        // Cleared so that the next back-off can start a coroutine; the null check in Preload would
        // otherwise keep the finished one.
        _backOff = null;
        if (!_isLoading && !IsReady())
            Preload();
    }

    private void OnAvailable()
    {
        _isLoading = false;
        s_adFailCount.Value = 0;
        NextFrame(() =>
        {
            OnAdLoadedEvent?.Invoke();
            _adsListener.OnLoaded(this, new BaseAdsRequest(Success: true));
        });
    }

    /// <summary>
    /// The listener is not told of a failed load. A waiting show learns of it by running into its
    /// deadline.
    /// </summary>
    private void OnUnavailable()
    {
        _isLoading = false;
        // Failures 1 and 2 leave the time at -1, so Preload loads at once. Failure 3 at second 100
        // sets it to 110. The test for a negative time keeps a further failure from extending a
        // wait that is already set.
        if (++s_adFailCount.Value > NumberOfFailsToWait && s_nextPreloadTime.Value < 0)
            s_nextPreloadTime.Value = FrameTime.UnscaledNow + SecondsToWaitAfterFails;

        Preload();
    }

    private void OnOpened() => NextFrame(() => _adsListener.OnShown(this, new BaseAdsRequest(Success: true)));

    private void OnShowFailed() => NextFrame(() =>
    {
        _adsListener.OnShown(this, new BaseAdsRequest(Success: false));
        Preload();
    });

    /// <summary>
    /// The reward is paid in the action that OnClosed posts, so a signal that comes after closing
    /// but before that action still counts.
    /// </summary>
    private void OnRewarded(string placementId) => _shouldGiveRewardOnDismiss = true;

    private void OnClosed() => NextFrame(() =>
    {
        if (_shouldGiveRewardOnDismiss)
        {
            _shouldGiveRewardOnDismiss = false;
            _adsListener.OnRewarded(this, WalletCurrencies.RegularCurrency, RewardAmount);
        }

        _routines.StartCoroutine(DismissLater());
    });

    private IEnumerator DismissLater()
    {
        for (int frame = 0; frame < FramesBeforeDismissal; frame++)
            yield return Wait.EndOfFrame;

        // The next load is requested before the listener hears of the dismissal, so it can already
        // find the placement loading.
        Preload();
        _adsListener.OnDismissed(this);
    }
}
