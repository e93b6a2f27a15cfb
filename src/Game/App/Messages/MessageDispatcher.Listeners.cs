using System.Runtime.CompilerServices;

namespace Tilewind.App.Messages;

public sealed partial class MessageDispatcher
{
    private const int CleanIntervalMilli = 60000;

    private readonly Lock _cleanLock = new();

    /// <summary>The listeners of each object, in the order in which they came. The table holds its keys weakly.</summary>
    private readonly ConditionalWeakTable<object, List<IMessageListener>> _listenersByTargets = [];

    /// <summary>All listeners, so that those whose object is gone can be found.</summary>
    private readonly List<IMessageListener> _listeners = [];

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
            if (listener.Target is null || !_listenersByTargets.TryGetValue(listener.Target, out List<IMessageListener>? listeners))
                return;

            int place = listeners.FindIndex(known => known.EqualsDelegate(listener));
            if (place < 0)
                return;

            Drop(listeners[place]);
            listeners.RemoveAt(place);
        }
    }

    private void Drop(IMessageListener listener)
    {
        listener.Dispose();
        _listeners.Remove(listener);
    }

    private void DisposeListeners()
    {
        lock (_cleanLock)
        {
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
            await Frames.Delay(TimeSpan.FromMilliseconds(CleanIntervalMilli), _life.Token, unscaled: true);
            await Background.Run(CheckToRemoveDeadListeners);
        }
    }
}
