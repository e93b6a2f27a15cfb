using System.Collections;

namespace Tilewind.Core.Routines;

public static class RoutineUtils
{
    private const double LongestSyncWaitSeconds = 20;

    /// <summary>A routine that calls the action when the condition no longer holds, which may be at once.</summary>
    public static IEnumerator WaitWhileRoutine(Func<bool> condition, Action callAfterAction)
    {
        while (condition())
            yield return null;

        callAfterAction();
    }

    /// <summary>Runs a routine to its end within this call; a wait in game time ends it early.</summary>
    public static void SyncRunRoutine(IEnumerator func)
    {
        while (func.MoveNext())
        {
            switch (func.Current)
            {
                case null:
                    continue;
                case CustomWait wait:
                    SitOut(wait);
                    continue;
                case IEnumerator nested:
                    SyncRunRoutine(nested);
                    continue;
                case WaitSeconds:
                    EngineLog.Warning("A wait in game time was skipped and ends the routine: use a real-time wait instead");
                    return;
                default:
                    return;
            }
        }
    }

    /// <summary>Runs a routine, then calls back with null or with the exception that it threw.</summary>
    public static IEnumerator RunThrowingIterator(IEnumerator enumerator, Action<Exception?> exception)
    {
        Exception? failure = null;
        while (TryAdvance(enumerator, ref failure))
            yield return enumerator.Current;

        exception(failure);
    }

    private static bool TryAdvance(IEnumerator enumerator, ref Exception? failure)
    {
        try
        {
            return enumerator.MoveNext();
        }
        catch (Exception raised)
        {
            failure = raised;
            return false;
        }
    }

    private static void SitOut(CustomWait wait)
    {
        // Measure real time, because the clock of a test stands still during this call. The wait may also need this thread.
        long start = Environment.TickCount64;
        SpinWait spin = default;
        while (wait.KeepWaiting)
        {
            if (Environment.TickCount64 - start > LongestSyncWaitSeconds * 1000)
                throw new TimeoutException("A wait inside a routine that runs in one go does not end");

            spin.SpinOnce();
        }
    }
}
