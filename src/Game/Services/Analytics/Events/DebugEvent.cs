namespace Tilewind.Services.Analytics.Events;

/// <summary>An event of any name and parameters, for testers.</summary>
public sealed class DebugEvent : BaseEvent
{
    public DebugEvent(string eventName, IEnumerable<KeyValuePair<string, object?>> eventParameters) =>
        Initialize(eventName, eventParameters);
}
