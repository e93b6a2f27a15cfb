namespace Tilewind.Services.Analytics.Events;

/// <summary>The player did something in the interface.</summary>
public sealed class DauInteractionsEvent : BaseEvent
{
    public DauInteractionsEvent(string category, string family, string item, int notifierStatus)
    {
        Initialize("dau_interactions", new OrderedDictionary<string, object?>
        {
            ["category"] = category,
            ["family"] = family,
            ["item"] = item,
            ["notifer"] = notifierStatus > 0,
        });
    }
}
