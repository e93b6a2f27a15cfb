namespace Tilewind.Services.Analytics.Events;

/// <summary>The player opened the story.</summary>
public sealed class StoryEngagementEvent : BaseEvent
{
    public StoryEngagementEvent() => Initialize(Engagement.Story);
}
