namespace Tilewind.Services.Analytics.Events;

/// <summary>The player asked, helped or shared with another player.</summary>
public sealed class SocialEngagementEvent : BaseEvent
{
    public SocialEngagementEvent(string? source, string? action)
    {
        Initialize(Engagement.Social.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.Social.Source] = source,
            [Engagement.Social.Action] = action,
        });
    }
}
