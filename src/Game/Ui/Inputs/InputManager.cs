/*
 * Routes engine gestures to whichever processor is set and switches UiPointer off while any source
 * holds a global lock. The constructor subscribes one forwarder per gesture, and ReleaseByContext
 * unsubscribes them and drops the remaining locks. The two mechanisms are separate: a global lock
 * does not stop the forwarding, and without a processor gestures are dropped.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Inputs;

public sealed class InputManager : IInputManager, IContextReleasable
{
    private const float LongestAutoLockSeconds = 10;

    private readonly HashSet<object> _currentLocks = [];
    /// <summary>
    /// Keeps the delegates that were added, so that ReleaseByContext can remove those same
    /// instances. Each reads Processor when its gesture arrives, so changing the processor needs no
    /// new subscription.
    /// </summary>
    private readonly (Listeners<GestureEvent> Listeners, Action<GestureEvent> Forward)[] _gestures;

    public InputManager()
    {
        _gestures =
        [
            (Gestures.Swiped, gesture => Processor?.OnDrag(gesture)),
            (Gestures.SwipeStarted, gesture => Processor?.OnDragStart(gesture)),
            (Gestures.SwipeEnded, gesture => Processor?.OnDragEnd(gesture)),
            (Gestures.Pinched, gesture => Processor?.OnPinch(gesture)),
            (Gestures.PinchEnded, gesture => Processor?.OnPinchEnd(gesture)),
            (Gestures.LongTapStarted, gesture => Processor?.OnLongTapStart(gesture)),
            (Gestures.LongTapEnded, gesture => Processor?.OnLongTapEnd(gesture)),
            (Gestures.Tapped, gesture => Processor?.OnSimpleTap(gesture)),
            (Gestures.TouchStarted, gesture => Processor?.OnTouchStart(gesture)),
            (Gestures.TouchHeld, gesture => Processor?.OnTouchDown(gesture)),
            (Gestures.TouchEnded, gesture => Processor?.OnTouchUp(gesture)),
        ];
        foreach ((Listeners<GestureEvent> listeners, Action<GestureEvent> forward) in _gestures)
            listeners.Add(forward);
    }

    public IInputProcessor? Processor { get; private set; }

    public void SetProcessor(IInputProcessor processor) => Processor = processor;

    public void RemoveProcessor(IInputProcessor processor)
    {
        // A processor that has already been replaced must not clear its successor.
        if (ReferenceEquals(Processor, processor))
            Processor = null;
    }

    public void Lock() => Processor?.LockInput();

    public void Unlock() => Processor?.UnlockInput();

    public void AddGlobalLock(object source)
    {
        EngineLog.Info("#GLOCK# Add lock");
        if (!_currentLocks.Add(source))
        {
            EngineLog.Warning("already contains this lock. ignoring");
            return;
        }

        UiPointer.Enabled = false;
    }

    public void ReleaseGlobalLock(object source)
    {
        EngineLog.Info("#GLOCK# Release lock");
        if (!RemoveLock(source))
            EngineLog.Warning("Can't find this lock. ignoring");
    }

    public void AddAutoReleaseLock(object source, float durationSeconds)
    {
        if (durationSeconds <= 0)
            return;

        _currentLocks.Add(source);
        UiPointer.Enabled = false;
        // Goes through RemoveLock, so a timer that fires after an early release does nothing and
        // logs no warning. A duration of 30 waits 10 seconds, one of 3 waits 3.
        Rx.Invoke(Math.Min(durationSeconds, LongestAutoLockSeconds), _ => RemoveLock(source));
    }

    /// <summary>Releases any held lock, which would otherwise outlive its owner.</summary>
    public void ReleaseByContext(IContext context)
    {
        foreach ((Listeners<GestureEvent> listeners, Action<GestureEvent> forward) in _gestures)
            listeners.Remove(forward);

        // Iterates over a copy because RemoveLock changes the set.
        foreach (object source in _currentLocks.ToArray())
            RemoveLock(source);
    }

    private bool RemoveLock(object source)
    {
        if (!_currentLocks.Remove(source))
            return false;

        // With two sources held, the first release leaves one and the pointer stays off; the
        // second turns it on.
        UiPointer.Enabled = _currentLocks.Count == 0;
        return true;
    }
}
