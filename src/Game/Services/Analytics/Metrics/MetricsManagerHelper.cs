namespace Tilewind.Services.Analytics.Metrics;

/// <summary>The clock by which loading times are measured.</summary>
public static class MetricsManagerHelper
{
    public static DateTimeOffset DateTimeOffsetUtcNowBasedOnPause => GameLoop.Current.Clock.GetUtcNow();
}
