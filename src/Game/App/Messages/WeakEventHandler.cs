using System.Reflection;

namespace Tilewind.App.Messages;

/// <summary>Handles messages as long as the object behind its callback lives.</summary>
public sealed class WeakEventHandler<T>(Action<T> callback) : IWeakEventHandler
    where T : IEvent
{
    // Only the method is kept, because the callback itself would keep its target alive.
    private readonly MethodInfo _method = callback.Method;

    public WeakReference WeakTarget { get; } = new(callback.Target);

    public void HandleEvent(IEvent message)
    {
        if (WeakTarget.Target is { } target)
            _method.CreateDelegate<Action<T>>(target)((T)message);
    }
}
