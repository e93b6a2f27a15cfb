namespace Tilewind.App.Messages;

/// <summary>A message that is sent when its time, in seconds, has run out.</summary>
public sealed class EventTriggerData<TEvent>(TEvent? message, int id, double delay, object sender) : IEventTriggerData
    where TEvent : class, IEvent
{
    private readonly TEvent? _event = message;

    public int Id { get; } = id;

    public double RemainingTime { get; set; } = delay;

    public object Sender { get; } = sender;

    public Type? Type => _event?.GetType();

    /// <summary>The message as the wanted type; another type is an error.</summary>
    public T? GetEvent<T>()
        where T : class, IEvent =>
        (T?)(IEvent?)_event;
}
