/*
 * Starts the device's ad service and keeps the latest impression for analytics. Initialize
 * subscribes this instance and, unless a start has already succeeded in this process, passes on
 * the player's segment, the platform's app key and the user id. The ready flag is shared by the
 * process, so a later instance just subscribes. Initialize has to run before CreatePlacement,
 * which hands the stored context to the placement.
 */
using Engine.Devices;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Player;

namespace Tilewind.Services.Ads.Mediation;

/// <summary>The ad service over the device's <see cref="RewardedVideos"/>, which it initialises once per process.</summary>
public sealed class IronSourceService : IAdsService
{
    private static readonly ProcessValue<bool> s_ready = new(false);

    private readonly RewardedVideos _videos = RewardedVideos.Current;
    private IContext? _context;
    private ImpressionData _impressionData;

    public void Initialize(IContext context)
    {
        _context = context;
        // Keeps a repeated Initialize from leaving the handlers subscribed twice.
        Unsubscribe();
        _videos.Initialized.Add(OnInitialized);
        _videos.ImpressionReady.Add(OnImpressionReady);
        if (s_ready.Value)
            return;

        IPlayer player = context.Resolve<IPlayerManager>().Player!;
        // The segment is set before the service starts. This path needs a loaded player, whose
        // spend must be above 0 for the first argument to be true.
        _videos.Segment = new AdSegment(player.TotalSpendOnIAP > 0, (long)player.InstallDate, player.TotalSpendOnIAP);
        ServiceSettings settings = ServiceSettings.Current;
        string appKey = AppDefinesConverter.EngineIos ? settings.IronSourceIosAppKey : settings.IronSourceAndroidAppKey;
        _videos.Initialize(appKey, MultiDevice.GetUserId());
    }

    public IAdsPlacement CreatePlacement(string name, AdsPlacementParamsBase? adsParams) => adsParams switch
    {
        RewardedVideoAdParams => new IronSourceRewardedVideoAdPlacement(name, _context!),
        null => throw new ArgumentException("IronSource needs params to create placement"),
        _ => throw new ArgumentException($"Wrong placement params type {adsParams.GetType().Name}"),
    };

    public void OnPauseChanged(bool pause) => _videos.IsPaused = pause;

    public bool IsReady() => s_ready.Value;

    public ImpressionData GetCurrentImpressionData() => _impressionData;

    /// <summary>
    /// The ready flag survives, but impressions are not recorded again until Initialize subscribes
    /// anew.
    /// </summary>
    public void Restart() => Unsubscribe();

    /// <summary>
    /// After a failed start the flag stays false, so the next Initialize tries again.
    /// </summary>
    private static void OnInitialized(bool success) => s_ready.Value = success;

    /// <summary>
    /// Unknown revenue becomes 0, which the event helper leaves out of the analytics.
    /// </summary>
    private void OnImpressionReady(AdImpression impression) =>
        _impressionData = new ImpressionData(impression.Network, impression.Revenue ?? 0);

    private void Unsubscribe()
    {
        _videos.Initialized.Remove(OnInitialized);
        _videos.ImpressionReady.Remove(OnImpressionReady);
    }
}
