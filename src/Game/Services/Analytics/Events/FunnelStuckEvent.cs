namespace Tilewind.Services.Analytics.Events;

/// <summary>The previous run of the program ended in the middle of a screen change or a level.</summary>
public sealed class FunnelStuckEvent : BaseEvent
{
    public FunnelStuckEvent(string funnel, string data)
    {
        Initialize(EventNames.FunnelStuck, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.FunnelId] = funnel,
            [CustomEventParameters.StuckDetails] = data,
        });
    }
}
