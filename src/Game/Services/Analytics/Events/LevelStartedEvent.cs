namespace Tilewind.Services.Analytics.Events;

/// <summary>The player began an attempt at a level.</summary>
public sealed class LevelStartedEvent : BaseEvent
{
    public LevelStartedEvent(IEnumerable<KeyValuePair<string, object?>> parameters) =>
        Initialize(EventNames.LevelStarted, parameters);
}
