/*
 * Turns messages of one type into progress: while it listens, each message that Counts accepts
 * adds one. Subclasses override Counts to be choosier.
 */
using Tilewind.App.Messages;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts messages of the dispatcher.</summary>
public abstract class MessageTaskProgressTracker<TMessage> : TaskProgressTracker
    where TMessage : class, IEvent
{
    protected virtual bool Counts(TMessage message) => true;

    protected override void StartListening() => EventDispatcher.AddListener<TMessage>(OnMessage);

    /// <summary>
    /// Naming the same method as in StartListening gives an equal delegate, which a new lambda
    /// would not.
    /// </summary>
    protected override void StopListening() => EventDispatcher.RemoveListener<TMessage>(OnMessage);

    private void OnMessage(TMessage message)
    {
        if (Counts(message))
            AddProgress(1);
    }
}
