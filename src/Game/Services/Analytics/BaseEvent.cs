namespace Tilewind.Services.Analytics;

/// <summary>Something that happened, as the analytics services record it. A class of its own fixes name and parameters.</summary>
public abstract class BaseEvent
{
    public string EventName { get; private set; } = "";

    public IReadOnlyDictionary<string, object?> EventParameters { get; private set; } = new Dictionary<string, object?>();

    /// <summary>Whether it is worth sending.</summary>
    public bool ShouldBeRecord { get; set; } = true;

    protected void Initialize(string eventName) => Initialize(eventName, []);

    /// <summary>Takes a copy of the parameters.</summary>
    protected void Initialize(string eventName, IEnumerable<KeyValuePair<string, object?>> eventParameters)
    {
        EventName = eventName;
        EventParameters = new OrderedDictionary<string, object?>(eventParameters);
    }
}
