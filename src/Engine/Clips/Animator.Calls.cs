/*
 * Passes marks to the components beside the animator. Call strikes the mark's name from
 * _openCalls, and FinishOpenCalls makes the calls still left there.
 */
using Engine.Scene;

namespace Engine.Clips;

public sealed partial class Animator
{
    private void Call(ClipMark mark)
    {
        _openCalls?.Remove(mark.Call);
        IReadOnlyList<Component> listeners = SceneObject.Components;
        for (int i = 0; i < listeners.Count; i++)
            ClipCalls.Of(listeners[i]).Call(listeners[i], mark);
    }

    /// <summary>Makes the calls that play waits for and that the clip did not make itself.</summary>
    private void FinishOpenCalls()
    {
        if (_openCalls is not { Count: > 0 } open)
            return;

        // A called method may start another state and so come back here; with the field already
        // null, the same calls aren't made twice.
        _openCalls = null;
        foreach (string call in open)
            Call(new ClipMark(0, call));
    }

    private List<string> AwaitedCalls(string clip)
    {
        var awaited = new List<string>();
        foreach (Component listener in SceneObject.ComponentList)
            awaited.AddRange(ClipCalls.Of(listener).AwaitedOf(clip));

        return awaited;
    }
}
