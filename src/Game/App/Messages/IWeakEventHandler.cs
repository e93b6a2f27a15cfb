/*
 * Contract for a handler that takes any IEvent and exposes its target weakly.
 */
namespace Tilewind.App.Messages;

public interface IWeakEventHandler
{
    WeakReference WeakTarget { get; }

    void HandleEvent(IEvent message);
}
