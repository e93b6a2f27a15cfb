using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads.Events;

/// <summary>The server confirmed that a rewarded video was watched.</summary>
public sealed class AdWatchSuccess : BaseEvent
{
    public AdWatchSuccess(string? source, ImpressionData impressionData) =>
        Initialize(Engagement.Ad.NameAdWatchSuccess, AdEngagementEventHelper.GetEventData(source, impressionData));
}
