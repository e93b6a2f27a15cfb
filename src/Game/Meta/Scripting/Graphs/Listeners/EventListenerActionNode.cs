using Tilewind.App.Messages;

namespace Tilewind.Meta.Scripting.Graphs.Listeners;

/// <summary>Lets its flow go on at once, and starts <see cref="OnCompleted"/> when the next message of a type arrives.</summary>
/// <remarks>It listens until then or until its flow is cancelled. Its successors may arm it again.</remarks>
public abstract class EventListenerActionNode<T> : InstantActionNode
    where T : class, IEvent
{
    public const string OnCompleted = nameof(OnCompleted);

    private IEventDispatcher? _eventDispatcher;
    private ActionGraphContext? _graphContext;
    private CancellationToken _cancellationToken;
    private CancellationTokenRegistration _cancellation;

    protected EventListenerActionNode() => AddOutput(OnCompleted);

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (_eventDispatcher is null)
        {
            _eventDispatcher = graphContext.Resolve<IEventDispatcher>();
            _eventDispatcher.AddListener<T>(EventHandler);
        }

        _cancellation.Unregister();
        _graphContext = graphContext;
        _cancellationToken = cancellationToken;
        _cancellation = cancellationToken.Register(RemoveListener);
    }

    /// <summary>False for a message that leaves the node waiting.</summary>
    protected virtual bool IsAwaited(T message) => true;

    private void EventHandler(T message)
    {
        if (_graphContext is not { } graphContext || !IsAwaited(message))
            return;

        // The node is disarmed before control passes. If a successor arms it again it keeps its subscription, because a new one
        // could hear the very message that is being delivered.
        _graphContext = null;
        ExecuteFlowOutPort(OnCompleted, graphContext, _cancellationToken);
        if (_graphContext is null)
            RemoveListener();
    }

    private void RemoveListener()
    {
        _cancellation.Unregister();
        _eventDispatcher?.RemoveListener<T>(EventHandler);
        _eventDispatcher = null;
        _graphContext = null;
    }
}
