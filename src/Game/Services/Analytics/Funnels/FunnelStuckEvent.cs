namespace Tilewind.Services.Analytics.Funnels;

/// <summary>The program ended in the middle of something, last time.</summary>
public sealed class FunnelStuckEvent : BaseEvent
{
    public FunnelStuckEvent(string funnel, string data)
    {
        Initialize("funnel_stuck", new OrderedDictionary<string, object?>
        {
            ["funnel_id"] = funnel,
            ["stuck_details"] = data,
        });
    }
}
