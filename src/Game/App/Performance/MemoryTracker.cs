namespace Tilewind.App.Performance;

/// <summary>Tracks memory use, and whether a low-memory warning has occurred.</summary>
public static class MemoryTracker
{
    private const double UpdateSeconds = 1;

    private static readonly ProcessValue<bool> s_hasMemoryRunOut = new(false);
    private static readonly ProcessValue<(long Bytes, double Time)> s_lastGCMemory = new(default);

    public static void OnLowMemory() => s_hasMemoryRunOut.Value = true;

    /// <summary>True from the first low-memory warning on. Unused assets are then unloaded.</summary>
    public static bool ShouldDisposeUnusedAssets() => s_hasMemoryRunOut.Value;

    /// <summary>Returns the size of the managed heap in bytes, sampled once a second.</summary>
    public static long GetUsedHeapMemoryGC()
    {
        double now = FrameTime.UnscaledNow;
        if (now > s_lastGCMemory.Value.Time + UpdateSeconds)
            s_lastGCMemory.Value = (GC.GetTotalMemory(forceFullCollection: false), now);

        return s_lastGCMemory.Value.Bytes;
    }
}
