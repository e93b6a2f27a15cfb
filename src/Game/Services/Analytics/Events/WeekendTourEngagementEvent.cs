namespace Tilewind.Services.Analytics.Events;

/// <summary>The player took part in the weekend tour.</summary>
public sealed class WeekendTourEngagementEvent : BaseEvent
{
    public WeekendTourEngagementEvent() => Initialize(Engagement.WeekendTour);
}
