namespace Tilewind.Services.Analytics.Events;

/// <summary>The player gave a negative answer when asked to rate the game.</summary>
public sealed class NegativeRateEvent : BaseEvent
{
    public NegativeRateEvent(string? rate)
    {
        Initialize(Engagement.NegativeRate.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.NegativeRate.Rate] = rate,
        });
    }
}
