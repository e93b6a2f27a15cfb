namespace Tilewind.Services.Analytics.Events;

/// <summary>A screen was shown. Its loading time is in seconds.</summary>
public sealed class ScreenEvent : BaseEvent
{
    public ScreenEvent(string? screenName, float loadingTime)
    {
        Initialize(EventNames.Screen, new OrderedDictionary<string, object?>
        {
            [EventNames.ScreenNameParameter] = screenName,
            [EventNames.ScreenLoadDurationParameter] = loadingTime,
        });
    }
}
