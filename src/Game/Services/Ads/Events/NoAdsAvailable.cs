using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads.Events;

/// <summary>A feature wanted to offer a rewarded video and could not.</summary>
public sealed class NoAdsAvailable : BaseEvent
{
    public NoAdsAvailable(string? source, string? reason) =>
        Initialize(Engagement.Ad.NameNoAdsAvailable, AdEngagementEventHelper.GetEventData(source, default, reason));
}
