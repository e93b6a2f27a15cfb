/*
 * Routes each message through one broker per message class, with separate brokers for plain and
 * async listeners. Adding a listener wraps its method in a MessageListener, subscribes that to the
 * broker and records it under its object, so that removal, Unsubscribe and the periodic sweep can
 * end the subscription. A sender calls GetMessage, fills the message and triggers it; after
 * delivery it goes back to its pool. Delayed messages wait first and then take the same path. The
 * listener records change only under _cleanLock, and Dispose cancels _life, whose token the waits
 * receive.
 */
using System.Runtime.CompilerServices;
using Tilewind.App.Messages.Brokers;
using Tilewind.Core.Pools;

namespace Tilewind.App.Messages;

/// <summary>Implements <see cref="IEventDispatcher"/> with pooled messages and weakly held listeners.</summary>
public sealed partial class MessageDispatcher : IEventDispatcher, IDisposable
{
    private const int InitialMessagePoolCapacity = 16;

    private const int CleanIntervalMilli = 60000;

    private readonly CancellationTokenSource _life = new();
    private readonly Dictionary<Type, object> _brokers = [];
    private readonly Dictionary<Type, object> _asyncBrokers = [];
    private readonly Dictionary<Type, Pool<IEvent>> _messagePools = [];
    private bool _isDisposed;

    /// <summary>Whether a pending delayed message was cancelled, by sender and message class.</summary>
    private readonly Dictionary<object, Dictionary<Type, bool>> _scheduledEvents = new(ReferenceEqualityComparer.Instance);

    private readonly Lock _cleanLock = new();

    /// <summary>The listeners of each object, in the order of subscription. The table holds its keys weakly.</summary>
    private readonly ConditionalWeakTable<object, List<IMessageListener>> _listenersByTargets = [];

    /// <summary>All listeners, so that those whose object is gone can be found.</summary>
    private readonly List<IMessageListener> _listeners = [];

    public MessageDispatcher()
    {
        RegisterAllMessages();
        RemoveDeadListenersTask().Forget();
    }

    /// <summary>How many listeners are subscribed, of all message classes together.</summary>
    internal int ListenerCount => _listeners.Count;

    public void Register<TEvent>()
        where TEvent : class, IEvent, new()
    {
        if (!_messagePools.ContainsKey(typeof(TEvent)))
            _messagePools[typeof(TEvent)] = new Pool<IEvent>(InitialMessagePoolCapacity, int.MaxValue, static () => new TEvent());
    }

    public TEvent GetMessage<TEvent>()
        where TEvent : class, IEvent
    {
        if (!_messagePools.TryGetValue(typeof(TEvent), out Pool<IEvent>? pool))
            throw new InvalidOperationException($"Message type {typeof(TEvent).FullName} is not registered.");

        // A class without IResettableEvent gets no reset here, so the sender must set each value
        // that listeners rely on.
        var message = (TEvent)pool.Obtain();
        (message as IResettableEvent)?.Reset();
        return message;
    }

    public void AddListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent
    {
        // Must come first, because MessageListener and RegisterSubscription both use the target
        // without a null check.
        DemandOwnTarget(listener);
        var added = new MessageListener<TEvent>(listener);
        // The broker stores the wrapper's Invoke, so it holds the wrapper strongly and the
        // listening object only weakly.
        added.Subscription = GetOrCreateBroker<TEvent>().Subscribe(added.Invoke);
        // Recorded last, so that a listener found in the records already has the Subscription its
        // Dispose needs.
        RegisterSubscription(added);
    }

    public void AddAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent
    {
        DemandOwnTarget(listener);
        var added = new MessageListener<TEvent>(listener);
        // This goes into the async table, which TriggerEventAsync reads and TriggerEvent does not.
        added.Subscription = GetOrCreateAsyncBroker<TEvent>().Subscribe(added.InvokeAsync);
        RegisterSubscription(added);
    }

    public void RemoveListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent =>
        RemoveWeakListener(listener);

    public void RemoveAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent =>
        RemoveWeakListener(listener);

    /// <summary>
    /// Delivers a message. An exception from a listener ends the delivery, and the message is not returned to its pool.
    /// </summary>
    public void TriggerEvent<TEvent>(TEvent message)
        where TEvent : class, IEvent
    {
        // TEvent is the type at the call, not the runtime class: a message passed in an IEvent
        // variable goes to the IEvent broker and misses the listeners of its own class.
        GetOrCreateBroker<TEvent>().Publish(message);
        ReleaseMessage(message);
    }

    public async Task TriggerEventAsync<TEvent>(TEvent message)
        where TEvent : class, IEvent
    {
        // The message stays out of its pool until the listeners' tasks have ended, since they may
        // still read it; a failed task throws here and skips the release.
        await GetOrCreateAsyncBroker<TEvent>().PublishAsync(message);
        ReleaseMessage(message);
    }

    public void Dispose()
    {
        if (_isDisposed)
            return;

        // Set before the cancel, so that the sweep loop stops at its next check.
        _isDisposed = true;
        _life.Cancel();
        DisposeListeners();
        foreach (Pool<IEvent> pool in _messagePools.Values)
            pool.Clear();

        // After this GetMessage throws, and a late release finds no pool and does nothing.
        _messagePools.Clear();
    }

    /// <summary>Rejects lambdas. Their target object would be collected, which would silently remove the listener.</summary>
    private static void DemandOwnTarget(Delegate listener)
    {
        Type? target = listener.Target?.GetType();
        // A static method has a null target, and null == false is false, so it falls through to
        // the throw; a closure object gives true and does the same. An ordinary object gives false
        // and returns.
        if (target?.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false) == false)
            return;

        throw new ArgumentException(
            "Listener target must not be null or compiler generated. Consider using instance method instead.",
            nameof(listener));
    }

    private MessageBroker<TEvent> GetOrCreateBroker<TEvent>()
    {
        // Listener or sender, whichever comes first creates the broker; a message without
        // listeners is published to an empty table.
        if (!_brokers.TryGetValue(typeof(TEvent), out object? broker))
            _brokers[typeof(TEvent)] = broker = new MessageBroker<TEvent>();

        return (MessageBroker<TEvent>)broker;
    }

    private AsyncMessageBroker<TEvent> GetOrCreateAsyncBroker<TEvent>()
    {
        if (!_asyncBrokers.TryGetValue(typeof(TEvent), out object? broker))
            _asyncBrokers[typeof(TEvent)] = broker = new AsyncMessageBroker<TEvent>();

        return (AsyncMessageBroker<TEvent>)broker;
    }

    private void ReleaseMessage<TEvent>(TEvent message)
        where TEvent : class, IEvent
    {
        if (_messagePools.TryGetValue(typeof(TEvent), out Pool<IEvent>? pool))
            pool.Free(message);
    }

    /// <summary>Generated: registers every class marked with <see cref="PooledMessageAttribute"/>.</summary>
    private partial void RegisterAllMessages();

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

            // The mark must exist before the wait starts, because TakeMark lets a message out only
            // if it finds one.
            marks[typeof(TEvent)] = false;
        }

        TriggerAfter(message, TimeSpan.FromMilliseconds((int)(delaySeconds * 1000)), sender).Forget();
    }

    public void CancelDelayedEvent<TEvent>(object sender)
        where TEvent : class, IEvent
    {
        // This does not stop the wait; the mark is read when the wait ends.
        if (_scheduledEvents.TryGetValue(sender, out Dictionary<Type, bool>? marks))
            marks[typeof(TEvent)] = true;
    }

    private async Task TriggerAfter<TEvent>(TEvent message, TimeSpan delay, object? sender)
        where TEvent : class, IEvent
    {
        await Frames.Delay(delay, _life.Token);
        // The mark is gone before delivery, so a listener can schedule this class for the same
        // sender again.
        if (sender is null || TakeMark(sender, typeof(TEvent)))
            TriggerEvent(message);
    }

    /// <summary>Removes the sender's pending mark for that class. Returns true if the message should still be sent.</summary>
    private bool TakeMark(object sender, Type messageType)
    {
        if (!_scheduledEvents.TryGetValue(sender, out Dictionary<Type, bool>? marks))
            return false;

        // Two sends of one class by one sender share a mark: with waits of 1 and 2 seconds begun
        // together, the first takes it and goes out, the second finds none and is not sent.
        if (!marks.Remove(messageType, out bool cancelled))
            return false;

        if (marks.Count == 0)
            _scheduledEvents.Remove(sender);

        return !cancelled;
    }

    public void Unsubscribe(object instance)
    {
        lock (_cleanLock)
        {
            if (!_listenersByTargets.TryGetValue(instance, out List<IMessageListener>? listeners))
                return;

            for (int i = listeners.Count - 1; i >= 0; i--)
                Drop(listeners[i]);

            _listenersByTargets.Remove(instance);
        }
    }

    /// <summary>Ends the subscriptions of listeners whose object is gone.</summary>
    internal void CheckToRemoveDeadListeners()
    {
        lock (_cleanLock)
        {
            // Goes backwards because Drop removes from this list: dropping index 2 of 5 moves only
            // entries 3 and 4, which were already checked.
            for (int i = _listeners.Count - 1; i >= 0; i--)
            {
                if (!_listeners[i].IsAlive)
                    Drop(_listeners[i]);
            }
        }
    }

    private void RegisterSubscription(IMessageListener listener)
    {
        lock (_cleanLock)
        {
            _listenersByTargets.GetOrCreateValue(listener.Target!).Add(listener);
            _listeners.Add(listener);
        }
    }

    /// <summary>Removes one listener of that object and method, also if it was added twice.</summary>
    private void RemoveWeakListener(Delegate listener)
    {
        lock (_cleanLock)
        {
            if (listener.Target is null
                || !_listenersByTargets.TryGetValue(listener.Target, out List<IMessageListener>? listeners))
                return;

            int place = listeners.FindIndex(known => known.EqualsDelegate(listener));
            if (place < 0)
                return;

            Drop(listeners[place]);
            listeners.RemoveAt(place);
        }
    }

    /// <summary>
    /// Call this with _cleanLock held. It does not touch the per-object list, so Unsubscribe and
    /// RemoveWeakListener clean that up themselves.
    /// </summary>
    private void Drop(IMessageListener listener)
    {
        listener.Dispose();
        _listeners.Remove(listener);
    }

    private void DisposeListeners()
    {
        lock (_cleanLock)
        {
            // Drop would change _listeners during the foreach, which throws.
            foreach (IMessageListener listener in _listeners)
                listener.Dispose();

            _listeners.Clear();
            _listenersByTargets.Clear();
        }
    }

    private async Task RemoveDeadListenersTask()
    {
        while (!_isDisposed)
        {
            // Waiting first puts the first sweep about 60 seconds (60000 ms) after construction.
            await Frames.Delay(TimeSpan.FromMilliseconds(CleanIntervalMilli), _life.Token, unscaled: true);
            await Background.Run(CheckToRemoveDeadListeners);
        }
    }
}
