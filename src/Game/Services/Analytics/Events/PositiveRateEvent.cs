namespace Tilewind.Services.Analytics.Events;

/// <summary>The player gave a positive answer when asked to rate the game.</summary>
public sealed class PositiveRateEvent : BaseEvent
{
    public PositiveRateEvent() => Initialize(Engagement.PositiveRate);
}
