namespace Tilewind.App.Messages;

/// <summary>
/// Publishes messages between features. A sender takes a message, fills it and triggers it; the listeners of exactly that class
/// receive it.
/// </summary>
public interface IEventDispatcher
{
    /// <summary>Creates the pool for a message class.</summary>
    void Register<TEvent>()
        where TEvent : class, IEvent, new();

    /// <summary>
    /// Returns a pooled message to fill and trigger. It is reused after delivery, so listeners must copy what they need.
    /// </summary>
    TEvent GetMessage<TEvent>()
        where TEvent : class, IEvent;

    /// <summary>Adds an instance method as a listener. The dispatcher does not keep its object alive.</summary>
    void AddListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent;

    void AddAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent;

    void RemoveListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent;

    void RemoveAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent;

    /// <summary>Removes all listeners of an object.</summary>
    void Unsubscribe(object instance);

    void TriggerEvent<TEvent>(TEvent message)
        where TEvent : class, IEvent;

    Task TriggerEventAsync<TEvent>(TEvent message)
        where TEvent : class, IEvent;

    void TriggerEventNextFrame<TEvent>(TEvent message)
        where TEvent : class, IEvent;

    void TriggerEventWithDelay<TEvent>(TEvent message, float delaySeconds)
        where TEvent : class, IEvent;

    /// <summary>
    /// Sends a message after a delay. A sender has at most one pending message of each class, which it can cancel.
    /// </summary>
    void TriggerEventWithDelay<TEvent>(TEvent message, float delaySeconds, object? sender)
        where TEvent : class, IEvent;

    void CancelDelayedEvent<TEvent>(object sender)
        where TEvent : class, IEvent;
}
