/*
 * Records a received deep link by handing its feature, url and source to Initialize unchanged;
 * each may be null, and its key is still present.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>A deep link reached the game.</summary>
public sealed class DeepLinkReceivedEvent : BaseEvent
{
    public DeepLinkReceivedEvent(string? feature, string? url, string? source)
    {
        Initialize(EventNames.DeepLinkReceived, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.DynamicLinkFeature] = feature,
            [CustomEventParameters.DynamicLinkUrl] = url,
            [CustomEventParameters.DynamicLinkSource] = source,
        });
    }
}
