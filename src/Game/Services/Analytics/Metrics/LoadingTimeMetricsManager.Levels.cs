namespace Tilewind.Services.Analytics.Metrics;

// The loading of the level that was opened last.
public static partial class LoadingTimeMetricsManager
{
    private static readonly ProcessValue<DateTimeOffset?> s_levelLoadStartDateTime = new(null);

    public static void LevelLoadingStarted() =>
        s_levelLoadStartDateTime.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    /// <summary>Seconds since the level began to load, to a tenth; 0 for a level that was not loaded.</summary>
    public static double GetLevelLoadingDuration() => s_levelLoadStartDateTime.Value is { } start
        ? Math.Round((MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - start).TotalSeconds, 1, MidpointRounding.AwayFromZero)
        : 0;
}
