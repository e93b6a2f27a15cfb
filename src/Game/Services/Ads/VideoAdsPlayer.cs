/*
 * Connects callers that want a rewarded video with the placement that shows it.
 * InitializeByContext registers this object with the ads manager and starts SetupPlacementAsync,
 * which waits for the service and then creates the placement. Play stores the callbacks, and the
 * events relayed by the manager settle them: a reward calls one, while a failed load, a failed
 * show or a dismissal calls the other. Events of other placements are ignored. In the editor no
 * placement is created, and Play grants the reward itself.
 */
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Services.Ads.Mediation;
using Tilewind.Services.Haptics;

namespace Tilewind.Services.Ads;

/// <summary>Owns the one rewarded placement, and ends each play with either its reward or its failure callback.</summary>
public sealed class VideoAdsPlayer : IAdsListener, IContextInitializable, IContextReleasable
{
    public const string PlacementName = "RewardedVideo";

    /// <summary>The seconds to wait for the ad service. After that there are no videos in this run.</summary>
    public const int LoadingWaitTime = 20;

    private const double ServicePollSeconds = 2;

    private IAdsManager? _adsManager;
    private IAdsPlacement? _videoPlacement;
    private Action<string, double>? _onAdRewardReceived;
    private Action? _onFailed;

    /// <summary>
    /// The editor counts as ready without a placement. Elsewhere, a placement not yet created
    /// counts as not ready.
    /// </summary>
    public bool IsReady => AppDefinesConverter.EngineEditor || _videoPlacement?.IsReady() == true;

    public bool IsLoading => _videoPlacement?.IsLoading() == true;

    /// <summary>The placement reported a failed load. <see cref="Preload"/> clears it.</summary>
    public bool IsFailedToLoad { get; private set; }

    public void InitializeByContext(IContext context)
    {
        _adsManager = context.Resolve<IAdsManager>();
        _adsManager.AddListener(this);
        SetupPlacementAsync().Forget();
    }

    public void ReleaseByContext(IContext context)
    {
        _adsManager?.RemoveListener(this);
        // The null also ends the polling in SetupPlacementAsync, so no placement is created after
        // the release.
        _adsManager = null;
        // A play that is still running ends silently here, with neither of its callbacks called.
        OnVideoAdReleased();
        _videoPlacement?.Destroy();
        _videoPlacement = null;
        // A release in the middle of a video would otherwise leave the haptics stopped.
        SetMuteMusicSafe(false);
    }

    public void Preload()
    {
        if (_videoPlacement is null || _videoPlacement.IsReady() || _videoPlacement.IsLoading())
            return;

        _videoPlacement.Preload();
        IsFailedToLoad = false;
    }

    /// <summary>Plays a video. The callbacks replace those of a play that is still running.</summary>
    public void Play(string? placementId, Action<string, double>? onAdRewardReceived, Action? onFailed, Action? startingCallback)
    {
        (_onAdRewardReceived, _onFailed) = (onAdRewardReceived, onFailed);
        // Readiness is not required, because the IronSource placement waits for a load itself and
        // reports a timeout through OnShown.
        if (_videoPlacement is not null && !IsFailedToLoad)
        {
            startingCallback?.Invoke();
            _videoPlacement.ShowAsync(placementId).Forget();
        }
        else if (AppDefinesConverter.EngineEditor)
        {
            startingCallback?.Invoke();
            // Posted, so that the reward arrives after Play has returned, as it does with a real
            // video.
            GameLoop.Current.Post(() => onAdRewardReceived?.Invoke("", 0));
        }
        else
        {
            QzvDebug.LogError(LogCat.Ads, "Placement is null, will not show ad.");
            Fail();
        }
    }

    /// <summary>
    /// Another kind of service, or a released player, yields the empty impression.
    /// </summary>
    public ImpressionData GetCurrentImpressionData() => _adsManager?.GetCurrentImpressionData<IronSourceService>() ?? default;

    /// <summary>Drops the callbacks of the current play.</summary>
    public void OnVideoAdReleased() => (_onAdRewardReceived, _onFailed) = (null, null);

    public void OnLoaded(IAdsPlacement placement, IAdsRequestResult result)
    {
        if (placement != _videoPlacement || result.Success)
            return;

        // Set before the callback, so that a Play called from it does not try the placement again
        // until Preload has asked for a new load.
        IsFailedToLoad = true;
        Fail();
    }

    public void OnStarted(IAdsPlacement placement)
    {
        if (placement == _videoPlacement)
            SetMuteMusicSafe(true);
    }

    public void OnShown(IAdsPlacement placement, IAdsRequestResult result)
    {
        if (placement != _videoPlacement)
            return;

        // No dismissal follows a failed show, so nothing else would bring the vibrations back.
        SetMuteMusicSafe(result.Success);
        if (!result.Success)
            Fail();
    }

    public void OnRewarded(IAdsPlacement placement, string currency, double amount)
    {
        if (placement != _videoPlacement)
            return;

        Action<string, double>? reward = _onAdRewardReceived;
        // Dropping both callbacks here keeps the dismissal that follows a reward from reporting a
        // failure.
        OnVideoAdReleased();
        SetMuteMusicSafe(false);
        reward?.Invoke(currency, amount);
    }

    public void OnDismissed(IAdsPlacement placement)
    {
        if (placement != _videoPlacement)
            return;

        SetMuteMusicSafe(false);
        // Has an effect when the video was closed without a reward, since OnRewarded has otherwise
        // removed the failure callback.
        Fail();
    }

    /// <summary>
    /// Stops or restarts the haptic engine; the music is not touched.
    /// </summary>
    private static void SetMuteMusicSafe(bool mute)
    {
        if (mute)
            QZVHapticManager.StopHapticEngine();
        else
            QZVHapticManager.TryStartHapticEngine();
    }

    private void Fail()
    {
        Action? failed = _onFailed;
        // Cleared before the call, so that callbacks set by a new Play inside it are not wiped.
        OnVideoAdReleased();
        failed?.Invoke();
    }

    private async Task SetupPlacementAsync()
    {
        await Frames.Next();
        if (AppDefinesConverter.EngineEditor)
            return;

        double deadline = FrameTime.UnscaledNow + LoadingWaitTime;
        // After a release the manager is null, which does not equal false, so the loop ends
        // without waiting for the deadline.
        while (_adsManager?.IsReady() == false && FrameTime.UnscaledNow < deadline)
            await Frames.Delay(ServicePollSeconds, unscaled: true);

        if (_adsManager?.IsReady() != true)
            return;

        // The type matters: IronSourceService throws an ArgumentException for other parameters.
        var parameters = new RewardedVideoAdParams(PlacementName.GetHashCode(), AdsUtil.AdMobRewardedVideoUnits[0]);
        // The IronSource placement requests its first load in its constructor, so no Preload
        // follows.
        _videoPlacement = _adsManager.CreatePlacement(PlacementName, parameters);
    }
}
