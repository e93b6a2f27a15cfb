/*
 * Holds modals back for named reasons, with one timer routine per reason in a dictionary. A block
 * counts only while its routine is still running, so it ends through StopBlocking or when its
 * fallback time runs out. An entry that timed out may stay in the dictionary, which is why both
 * queries look at Done and not only at the key.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Logging;

namespace Tilewind.Ui.Modals;

public sealed class GenericModalsBlocker(ICoroutineExecutor coroutineExecutor) : IGenericModalsBlocker
{
    private readonly ICoroutineExecutor _coroutineExecutor = coroutineExecutor;

    /// <summary>The active blocks by reason, each with the routine that times it out.</summary>
    private readonly Dictionary<string, Routine> _blockingCoroutines = [];

    public bool IsBlocked() => _blockingCoroutines.Values.Any(static routine => !routine.Done);

    public bool IsBlockedBy(string source) => _blockingCoroutines.TryGetValue(source, out Routine? routine) && !routine.Done;

    /// <summary>
    /// A second start for a reason that still blocks is logged and leaves the first deadline as it
    /// was. A timed-out entry is simply overwritten.
    /// </summary>
    public void StartBlocking(string source, float fallbackSeconds)
    {
        if (IsBlockedBy(source))
            QzvDebug.LogError(LogCat.General, $"{source} is already blocked");
        else if (_coroutineExecutor.StartCoroutine(WaitForFallback(fallbackSeconds)) is { } routine)
            _blockingCoroutines[source] = routine;
    }

    public void StopBlocking(string source)
    {
        if (_blockingCoroutines.Remove(source, out Routine? routine))
            _coroutineExecutor.StopCoroutine(routine);
    }

    private static IEnumerator WaitForFallback(float seconds)
    {
        // With zero seconds or fewer the loop is not entered, so the routine ends without waiting
        // a frame.
        double end = FrameTime.Now + seconds;
        while (FrameTime.Now < end)
            yield return null;
    }

    /// <summary>Common reasons for blocking modals. Any other name works too.</summary>
    public static class BlockingReason
    {
        public const string Transaction = "Transaction";
        public const string LevelFX = "LevelFX";
        public const string SweepstakesMilestone = "SweepstakesMilestone";
        public const string UpbEvent = "UpbEvent";
    }
}
