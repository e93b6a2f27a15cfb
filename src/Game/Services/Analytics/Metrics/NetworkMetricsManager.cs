using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Takes notes of what was loaded over the network.</summary>
public static class NetworkMetricsManager
{
    private static readonly ProcessValue<long> s_assetDownloadTotalSize = new(0);

    /// <summary>What this run has loaded of bundles, in bytes.</summary>
    public static long AssetDownloadTotalSize => s_assetDownloadTotalSize.Value;

    public static void ReportAssetBundleDownloadRequest(string address, DateTimeOffset startTime, int statusCode, long size)
    {
        s_assetDownloadTotalSize.Value += size;
        TimeSpan time = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - startTime;
        QzvDebug.Log(LogCat.Analytics, $"GET {address} {statusCode} {size} bytes {time.TotalMilliseconds:0} ms");
    }
}
