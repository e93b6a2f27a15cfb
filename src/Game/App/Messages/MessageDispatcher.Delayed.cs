/*
 * Sends messages after a wait, through one private path that ends in TriggerEvent. With a sender,
 * scheduling sets a mark for that sender and message class, cancelling turns the mark true, and
 * the end of the wait removes it to decide whether the message goes out. Without a sender there is
 * no mark, so CancelDelayedEvent cannot reach that message.
 */
namespace Tilewind.App.Messages;

public sealed partial class MessageDispatcher
{
    /// <summary>For each sender and message class with a waiting message: whether it was cancelled.</summary>
    private readonly Dictionary<object, Dictionary<Type, bool>> _scheduledEvents = new(ReferenceEqualityComparer.Instance);

    public void TriggerEventNextFrame<TEvent>(TEvent message)
        where TEvent : class, IEvent =>
        TriggerEventWithDelay(message, 0, null);

    public void TriggerEventWithDelay<TEvent>(TEvent message, float delaySeconds)
        where TEvent : class, IEvent =>
        TriggerEventWithDelay(message, delaySeconds, null);

    public void TriggerEventWithDelay<TEvent>(TEvent message, float delaySeconds, object? sender)
        where TEvent : class, IEvent
    {
        if (sender is not null)
        {
            if (!_scheduledEvents.TryGetValue(sender, out Dictionary<Type, bool>? marks))
                _scheduledEvents[sender] = marks = [];

            marks[typeof(TEvent)] = false;
        }

        // The delay is cut to whole milliseconds: 0.25 seconds gives 250, and 0.0005 gives 0.
        TriggerAfter(message, TimeSpan.FromMilliseconds((int)(delaySeconds * 1000)), sender).Forget();
    }

    public void CancelDelayedEvent<TEvent>(object sender)
        where TEvent : class, IEvent
    {
        if (_scheduledEvents.TryGetValue(sender, out Dictionary<Type, bool>? marks))
            marks[typeof(TEvent)] = true;
    }

    private async Task TriggerAfter<TEvent>(TEvent message, TimeSpan delay, object? sender)
        where TEvent : class, IEvent
    {
        await Frames.Delay(delay, _life.Token);
        if (sender is null || TakeMark(sender, typeof(TEvent)))
            TriggerEvent(message);
    }

    /// <summary>Ends the sender's wait for that class; true when the message may go out.</summary>
    private bool TakeMark(object sender, Type messageType)
    {
        if (!_scheduledEvents.TryGetValue(sender, out Dictionary<Type, bool>? marks))
            return false;

        if (!marks.Remove(messageType, out bool cancelled))
            return false;

        // The outer dictionary holds its keys strongly, so an empty entry left here would keep the
        // sender alive.
        if (marks.Count == 0)
            _scheduledEvents.Remove(sender);

        return !cancelled;
    }
}
