using System.Collections;
using Tilewind.App;

namespace Tilewind.Core.Routines;

/// <summary>Runs every routine to its end at once.</summary>
public sealed class SyncRoutineExecutor : ICoroutineExecutor
{
    public Routine? StartCoroutine(IEnumerator routine)
    {
        RoutineUtils.SyncRunRoutine(routine);
        return null;
    }

    public void StopCoroutine(Routine? routine)
    {
        // StartCoroutine has already run the routine to its end.
    }
}
