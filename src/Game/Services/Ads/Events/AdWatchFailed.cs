using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads.Events;

/// <summary>The server did not confirm that a rewarded video was watched.</summary>
public sealed class AdWatchFailed : BaseEvent
{
    public AdWatchFailed(string? source, ImpressionData impressionData) =>
        Initialize(Engagement.Ad.NameAdWatchFail, AdEngagementEventHelper.GetEventData(source, impressionData));
}
