using System.Collections.ObjectModel;

namespace Tilewind.Services.Analytics;

/// <summary>An analytics event. Each subclass fixes the name and fills the parameters in its constructor.</summary>
public abstract class BaseEvent
{
    private IReadOnlyDictionary<string, object?>? _parameters;

    public string EventName { get; private set; } = "";

    /// <summary>In the order in which they were given; empty until the event is initialised.</summary>
    public IReadOnlyDictionary<string, object?> EventParameters => _parameters ?? ReadOnlyDictionary<string, object?>.Empty;

    /// <summary>Tells the caller whether the event is worth sending. <see cref="Analytics"/> does not look at it.</summary>
    public bool ShouldBeRecord { get; set; } = true;

    internal bool HasParameters => _parameters is not null;

    protected void Initialize(string eventName) => Initialize(eventName, []);

    /// <summary>Keeps a copy of the parameters.</summary>
    protected void Initialize(string eventName, IEnumerable<KeyValuePair<string, object?>> eventParameters)
    {
        EventName = eventName;
        _parameters = new OrderedDictionary<string, object?>(eventParameters);
    }
}
