using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Takes notes of what was loaded over the network.</summary>
public static class NetworkMetricsManager
{
    public static void ReportAssetBundleDownloadRequest(string address, DateTimeOffset startTime, int statusCode, long size)
    {
        TimeSpan time = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - startTime;
        QzvDebug.Log(LogCat.Analytics, $"GET {address} {statusCode} {size} bytes {time.TotalMilliseconds:0} ms");
    }
}
