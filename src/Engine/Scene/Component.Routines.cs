/*
 * Keeps the routines that a component has started, so that StopRoutines can end them together,
 * while the game loop runs them.
 */
using System.Collections;
using Engine.Loop;

namespace Engine.Scene;

public abstract partial class Component
{
    private List<Routine>? _routines;

    /// <summary>Starts a routine; its first step runs inside this call. It ends when the component is disabled.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        if (!_running)
        {
            EngineLog.Error($"{GetType().Name} on '{SceneObject.Name}' is not active: routine refused", this);
            return Routine.Refused;
        }

        var routine = new Routine(steps, this);
        _routines ??= [];
        _routines.RemoveAll(static known => known.Done);
        // Listed before it begins, as its first step runs inside Begin and may itself call
        // StopRoutines.
        _routines.Add(routine);
        GameLoop.Current.Begin(routine);
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutines()
    {
        if (_routines is not { Count: > 0 } running)
            return;

        // Detached first, so a routine started during the stopping goes to a new list and does not
        // disturb this loop.
        _routines = null;
        foreach (Routine routine in running)
            routine.Stop();
    }
}
