using System.Runtime.CompilerServices;
using Tilewind.App.Messages.Brokers;
using Tilewind.Core.Pools;

namespace Tilewind.App.Messages;

/// <summary>The one dispatcher of the game; see <see cref="IEventDispatcher"/>.</summary>
public sealed partial class MessageDispatcher : IEventDispatcher, IDisposable
{
    private const int InitialMessagePoolCapacity = 16;

    private readonly CancellationTokenSource _life = new();
    private readonly Dictionary<Type, object> _brokers = [];
    private readonly Dictionary<Type, object> _asyncBrokers = [];
    private readonly Dictionary<Type, Pool<IEvent>> _messagePools = [];
    private bool _isDisposed;

    public MessageDispatcher()
    {
        RegisterAllMessages();
        RemoveDeadListenersTask().Forget();
    }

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

        var message = (TEvent)pool.Obtain();
        (message as IResettableEvent)?.Reset();
        return message;
    }

    public void AddListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent
    {
        DemandOwnTarget(listener);
        var added = new MessageListener<TEvent>(listener);
        added.Subscription = GetOrCreateBroker<TEvent>().Subscribe(added.Invoke);
        RegisterSubscription(added);
    }

    public void AddAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent
    {
        DemandOwnTarget(listener);
        var added = new MessageListener<TEvent>(listener);
        added.Subscription = GetOrCreateAsyncBroker<TEvent>().Subscribe(added.InvokeAsync);
        RegisterSubscription(added);
    }

    public void RemoveListener<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent =>
        RemoveWeakListener(listener);

    public void RemoveAsyncListener<TEvent>(Func<TEvent, Task> listener)
        where TEvent : class, IEvent =>
        RemoveWeakListener(listener);

    /// <summary>A failing listener ends the delivery; the message is then not used again.</summary>
    public void TriggerEvent<TEvent>(TEvent message)
        where TEvent : class, IEvent
    {
        GetOrCreateBroker<TEvent>().Publish(message);
        ReleaseMessage(message);
    }

    public async Task TriggerEventAsync<TEvent>(TEvent message)
        where TEvent : class, IEvent
    {
        await GetOrCreateAsyncBroker<TEvent>().PublishAsync(message);
        ReleaseMessage(message);
    }

    public void Dispose()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        _life.Cancel();
        DisposeListeners();
        foreach (Pool<IEvent> pool in _messagePools.Values)
            pool.Clear();

        _messagePools.Clear();
    }

    /// <summary>The object of a lambda lives only as long as the lambda, so its listener would soon fall silent.</summary>
    private static void DemandOwnTarget(Delegate listener)
    {
        Type? target = listener.Target?.GetType();
        if (target?.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false) == false)
            return;

        throw new ArgumentException(
            "Listener target must not be null or compiler generated. Consider using instance method instead.",
            nameof(listener));
    }

    private MessageBroker<TEvent> GetOrCreateBroker<TEvent>()
    {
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
}
