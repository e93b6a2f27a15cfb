/*
 * Packs the source and the impression known when a video starts into an analytics event that is
 * complete once constructed.
 */
using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads.Events;

/// <summary>A rewarded video has started.</summary>
public sealed class AdWatchStarted : BaseEvent
{
    public AdWatchStarted(string? source, ImpressionData impressionData) =>
        Initialize(Engagement.Ad.NameAdWatchStartSuccess, AdEngagementEventHelper.GetEventData(source, impressionData));
}
