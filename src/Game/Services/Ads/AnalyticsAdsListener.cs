/*
 * Reacts to the reward event by raising the player's count and then refreshing the analytics
 * properties, in that order so that the refresh can see the new count.
 */
using Tilewind.App.Contexts;
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads;

/// <summary>Counts every rewarded video in the player's statistics.</summary>
public sealed class AnalyticsAdsListener(IContext context) : IAdsListener
{
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly AnalyticsPropertiesMonitor _propertiesMonitor = context.Resolve<AnalyticsPropertiesMonitor>();

    public void OnRewarded(IAdsPlacement placement, string currency, double amount)
    {
        // Without a player nothing is counted, but the properties are still refreshed.
        _playerManager.Player?.AddWatchedAd();
        _propertiesMonitor.UpdatePlayerAnalyticsProperties();
    }
}
