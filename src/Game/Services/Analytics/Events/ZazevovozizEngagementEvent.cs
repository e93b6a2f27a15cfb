namespace Tilewind.Services.Analytics.Events;

/// <summary>The player opened an entry of the travel journal.</summary>
public sealed class ZazevovozizEngagementEvent : BaseEvent
{
    public ZazevovozizEngagementEvent(string? entityUid)
    {
        Initialize(Engagement.Zazevovoziz.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.Zazevovoziz.Entity] = entityUid,
        });
    }
}
