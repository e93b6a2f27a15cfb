using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Tables.Values;
using Tilewind.Player;
using Tilewind.Services.Ads.Events;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Ads;

/// <summary>Lets features offer a reward for watching a video. The feature pays the reward in its success callback.</summary>
/// <remarks>A request ends with exactly one of its success and failure callbacks, also while the time scale is 0.</remarks>
public sealed class VideoAdManager : IContextInitializable
{
    public const string FreeLife = "free_life";
    public const string LevelBooster = "level_booster";
    public const string LevelBoosterAlternative = "level_booster_alternative";
    public const string FreeOutOfMovesSpin = "free_out_of_moves_spin";
    public const string PopcornLootBox = "popcorn_lootbox";
    public const string DoubleCompetitionEventCurrency = "double_competition_event_currency";
    public const string DoubleRaceEventCurrency = "double_race_event_currency";

    private IDictionary<string, AdPlacementConfig>? _adPlacementConfig;
    private VideoAdsPlayer _videoAdsPlayer = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private AdCapManager _adCapManager = null!;
    private ILocationManager _locationManager = null!;

    /// <summary>A video is playing or waits for its confirmation. It has not been counted yet.</summary>
    private bool _isPlaying;

    public static string GetDoubleEventCurrencyUid(GameEventGameplayType gameplayType) =>
        gameplayType == GameEventGameplayType.Competition ? DoubleCompetitionEventCurrency : "";

    public static string GetRaceEventCurrencyUid() => DoubleRaceEventCurrency;

    /// <summary>In a context without a <see cref="VideoAdsPlayer"/>, no video is ever offered.</summary>
    public void InitializeByContext(IContext context)
    {
        if (context.Resolve<VideoAdsPlayer?>(allowNull: true) is not { } player)
            return;

        _videoAdsPlayer = player;
        _adPlacementConfig = context.Resolve<IConfig>().Get<AdPlacementConfig>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _adCapManager = context.Resolve<AdCapManager>();
        _locationManager = context.Resolve<ILocationManager>();
    }

    /// <summary>Returns whether a video may be offered.</summary>
    /// <param name="source">Names the caller in analytics.</param>
    /// <param name="placementUid">A row of <see cref="AdPlacementConfig"/>.</param>
    /// <param name="logAnalyticsEvent">Whether a refusal is reported.</param>
    public bool IsAdAvailable(string? source, string? placementUid, bool logAnalyticsEvent)
    {
        string? reason = FindReasonAgainst(placementUid);
        if (reason is not null && logAnalyticsEvent)
            Log(new NoAdsAvailable(source, reason));

        return reason is null;
    }

    /// <summary>Plays a video if one may be offered. While none is loaded, a modal lets the player wait for it.</summary>
    public void TryToPlayVideoAd(
        string? source, string? placementUid, Action? successCallback, Action? failedCallback, Action? startingCallback = null)
    {
        if (!AppDefinesConverter.EngineEditor && !IsAdAvailable(source, placementUid, logAnalyticsEvent: true))
        {
            failedCallback?.Invoke();
            return;
        }

        _videoAdsPlayer.Preload();
        if (_videoAdsPlayer.IsReady)
        {
            Play();
            return;
        }

        var state = _videoAdsPlayer.IsLoading ? WatchVideoAdViewState.Loading : WatchVideoAdViewState.NotAvailable;
        var modal = _modalsBuilder.CreateModalView<WatchVideoAdController>(ModalsType.WatchVideoAdModal)!;
        modal.Setup(Play, failedCallback, state, placementUid!, cooldownEndDate: 0);
        modal.ShowModal(ShowMode.Immediate);

        void Play() => PlayVideoAd(source, placementUid!, successCallback, failedCallback, startingCallback);
    }

    /// <summary>Plays a video without asking whether it may be offered. It fails while another one is not yet counted.</summary>
    public void PlayVideoAd(
        string? source, string placementUid, Action? successCallback, Action? failedCallback, Action? startingCallback = null)
    {
        if (_isPlaying)
        {
            failedCallback?.Invoke();
            return;
        }

        AdPlacementConfig config = _adPlacementConfig![placementUid];
        _isPlaying = true;
        _videoAdsPlayer.Play(
            config.PlacementId,
            onAdRewardReceived: (_, _) => ConfirmRewardAsync(source, config, successCallback, failedCallback).Forget(),
            onFailed: () =>
            {
                _isPlaying = false;
                failedCallback?.Invoke();
            },
            startingCallback: () =>
            {
                Log(new AdWatchStarted(source, _videoAdsPlayer.GetCurrentImpressionData()));
                startingCallback?.Invoke();
            });
    }

    private static void Log(BaseEvent adEvent) => Analytics.Analytics.LogEvent(adEvent);

    private string? FindReasonAgainst(string? placementUid)
    {
        if (_adPlacementConfig is null)
            return Engagement.Ad.AdNotAvailableReasonAdPlacementConfigIsNull;

        if (!_videoAdsPlayer.IsReady && !_videoAdsPlayer.IsLoading)
            return Engagement.Ad.AdNotAvailableReasonVideoAdPlayerNotReady;

        if (string.IsNullOrEmpty(placementUid))
            return Engagement.Ad.AdNotAvailableReasonPlacementIsNullOrEmpty;

        if (!_adPlacementConfig.TryGetValue(placementUid, out AdPlacementConfig config))
            return Engagement.Ad.AdNotAvailableReasonNoPlacementUidInConfig;

        if (_adCapManager.IsWatchCapReached(config))
            return Engagement.Ad.AdNotAvailableReasonWatchCapReached;

        bool isLocked = !string.IsNullOrEmpty(config.UnlockLevel) && _locationManager.GetLevelStage(config.UnlockLevel) < 1;
        return isLocked ? Engagement.Ad.AdNotAvailableReasonLevelNotReached : null;
    }

    private async Task ConfirmRewardAsync(
        string? source, AdPlacementConfig config, Action? successCallback, Action? failedCallback)
    {
        if (_adCapManager.IsValidationCapReached(config))
        {
            _isPlaying = false;
            failedCallback?.Invoke();
            return;
        }

        bool isConfirmed = await _adCapManager.IsAdRewardValidatedAsync(config);
        _isPlaying = false;
        ImpressionData impression = _videoAdsPlayer.GetCurrentImpressionData();
        Log(isConfirmed ? new AdWatchSuccess(source, impression) : new AdWatchFailed(source, impression));
        try
        {
            (isConfirmed ? successCallback : failedCallback)?.Invoke();
        }
        finally
        {
            if (isConfirmed)
                _adCapManager.RecordWatchedAd(config);
            else
                _adCapManager.RecordValidationFail(config);
        }
    }
}
