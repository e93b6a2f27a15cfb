namespace Tilewind.App.Performance;

/// <summary>Remembers that memory once ran out, and how much the game takes.</summary>
public static class MemoryTracker
{
    private const double MIN_UPDATE_LIMIT_SEC = 1;

    private static readonly ProcessValue<bool> _isLowMemoryWarningOccured = new(false);
    private static readonly ProcessValue<(long Bytes, double Time)> s_lastGCMemory = new(default);

    public static void OnLowMemory() => _isLowMemoryWarningOccured.Value = true;

    /// <summary>From the first warning on, whatever can be loaded again is given up when nobody uses it.</summary>
    public static bool ShouldDisposeUnusedAssets() => _isLowMemoryWarningOccured.Value;

    /// <summary>In bytes; looked at once a second.</summary>
    public static long GetUsedHeapMemoryGC()
    {
        double now = FrameTime.UnscaledNow;
        if (now > s_lastGCMemory.Value.Time + MIN_UPDATE_LIMIT_SEC)
            s_lastGCMemory.Value = (GC.GetTotalMemory(forceFullCollection: false), now);

        return s_lastGCMemory.Value.Bytes;
    }
}
