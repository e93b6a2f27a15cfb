/*
 * Keeps a list of weak listener entries per message class and passes each message to the list of
 * its class. TriggerMessage delivers inside the call, while QueueMessage only stores the message
 * until Tick empties the queue. Both ways end in Process, which also drops entries whose listener
 * has been collected.
 */
using Tilewind.Core.Containers;
using Tilewind.Core.Ticks;

namespace Tilewind.Core.Bus;

/// <summary>Delivers messages by their exact class. It holds its listeners weakly and never keeps one alive.</summary>
public sealed class GameMessenger : IGameMessenger, ITickable
{
    private readonly Dictionary<Type, LazyList<WeakReference>> _listeners = [];
    private readonly Queue<IGameMessage> _messages = new();

    public IDisposable Subscribe(IGameMessageListener listener, Type messageType)
    {
        if (!_listeners.TryGetValue(messageType, out LazyList<WeakReference>? entries))
        {
            entries = new LazyList<WeakReference>();
            _listeners.Add(messageType, entries);
        }

        // Subscribing an equal listener again reuses its entry, so it hears each message once.
        // Both results then refer to that one entry, and disposing either removes it.
        WeakReference? entry = entries.Get().Find(other => listener.Equals(other.Target));
        if (entry is null)
        {
            entry = new WeakReference(listener);
            entries.Add(entry);
        }

        return new DisposableActionSafe(() => entries.Remove(entry));
    }

    public IDisposable Subscribe<T>(IGameMessageListener listener)
        where T : IGameMessage =>
        Subscribe(listener, typeof(T));

    /// <summary>
    /// Overtakes whatever still waits in the queue.
    /// </summary>
    public void TriggerMessage(IGameMessage message) => Process(message);

    public void QueueMessage(IGameMessage message) => _messages.Enqueue(message);

    /// <summary>Delivers what is queued, and what the listeners queue meanwhile.</summary>
    public void Tick()
    {
        while (_messages.TryDequeue(out IGameMessage? message))
            Process(message);
    }

    private void Process(IGameMessage message)
    {
        // Validity is checked at delivery, so a message may lose its worth while it waits. GetType
        // gives the runtime class, so a listener subscribed to a base class hears nothing of a
        // derived message.
        if (!message.IsValid() || !_listeners.TryGetValue(message.GetType(), out LazyList<WeakReference>? entries))
            return;

        try
        {
            // Iterate by index, because listeners may subscribe others.
            List<WeakReference> current = entries.Get();
            for (int i = 0; i < current.Count; i++)
            {
                if (current[i].Target is IGameMessageListener listener)
                    listener.OnMessage(message);
                else
                    entries.Remove(current[i]);
            }
        }
        catch (Exception failure)
        {
            // A listener's failure ends here, so Tick goes on to the next queued message.
            EngineLog.Exception(failure, this);
        }
    }
}
