namespace Tilewind.App.Performance;

/// <summary>Remembers that memory once ran out, and how much the game takes.</summary>
public static class MemoryTracker
{
    private const double UpdateSeconds = 1;

    private static readonly ProcessValue<bool> s_hasMemoryRunOut = new(false);
    private static readonly ProcessValue<(long Bytes, double Time)> s_lastGCMemory = new(default);

    public static void OnLowMemory() => s_hasMemoryRunOut.Value = true;

    /// <summary>From the first warning on, whatever can be loaded again is given up when nobody uses it.</summary>
    public static bool ShouldDisposeUnusedAssets() => s_hasMemoryRunOut.Value;

    /// <summary>In bytes; looked at once a second.</summary>
    public static long GetUsedHeapMemoryGC()
    {
        double now = FrameTime.UnscaledNow;
        if (now > s_lastGCMemory.Value.Time + UpdateSeconds)
            s_lastGCMemory.Value = (GC.GetTotalMemory(forceFullCollection: false), now);

        return s_lastGCMemory.Value.Bytes;
    }
}
