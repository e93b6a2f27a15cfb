/*
 * Turns finished HTTP requests into network spans and keeps a running total of downloaded bundle
 * bytes. The Report methods build the URL, measure the bodies and end in LogNetworkMetrics, which
 * sends the span, queues it or drops it. Queued spans wait for the detailed-metrics decision, when
 * the handler attached by Initialize empties the queue. The bundle total does not depend on that
 * decision.
 */
using System.Collections.Concurrent;
using System.Text;
using Tilewind.App.Constants;
using Tilewind.Services.Analytics.Clients;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Reports finished requests as performance spans, and adds up the size of downloaded bundles.</summary>
/// <remarks>Start times are on the metrics clock, <see cref="MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause"/>.</remarks>
public static class NetworkMetricsManager
{
    private const string DispatcherPath = "/dispatcherv2";
    /// <summary>
    /// Decimal kilobytes: 123,456 bytes give 123.456, reported as 123.5.
    /// </summary>
    private const double BytesPerKilobyte = 1000;

    private static readonly ProcessValue<long> s_assetsDownloadTotalSizeInSession = new(0);
    /// <summary>
    /// Detailed spans finished before the decision, in order of arrival.
    /// </summary>
    private static readonly ProcessValue<ConcurrentQueue<CachedNetworkSpan>> s_cachedNetworkSpans =
        ProcessValue<ConcurrentQueue<CachedNetworkSpan>>.MadeBy(static () => new());

    /// <summary>The size of the bundles that this process has downloaded, in kilobytes, to a tenth.</summary>
    public static double AssetsDownloadTotalSizeInSession =>
        Math.Round(s_assetsDownloadTotalSizeInSession.Value / BytesPerKilobyte, 1, MidpointRounding.AwayFromZero);

    public static void Initialize()
    {
        // Removing first keeps a repeated call from attaching the handler twice.
        MetricsManagerHelper.OnDetailedAnalyticsInitialization -= UpdateCachedMetrics;
        MetricsManagerHelper.OnDetailedAnalyticsInitialization += UpdateCachedMetrics;
    }

    public static void Restart()
    {
        // Spans still waiting are lost here, while the bundle total is kept.
        s_cachedNetworkSpans.Value.Clear();
        MetricsManagerHelper.OnDetailedAnalyticsInitialization -= UpdateCachedMetrics;
    }

    public static void ReportBrainCloudHttpRequest(
        string endPoint, HttpVerb httpVerb, DateTimeOffset startTime, int statusCode, string? request, string? response)
    {
        // Adds the slash only when it is missing, so "login" and "/login" both end in
        // "/dispatcherv2/login".
        string url = $"{GameConstants.BrainCloudServerUrl}{DispatcherPath}{(endPoint.StartsWith('/') ? "" : "/")}{endPoint}";
        ReportHttpRequest(url, httpVerb, startTime, statusCode, request, response);
    }

    public static void ReportRpcHttpRequest(
        string endPoint, HttpVerb httpVerb, DateTimeOffset startTime, int statusCode, string? request, string? response) =>
        ReportRpcHttpRequest(endPoint, httpVerb, startTime, statusCode, request, SizeOf(response));

    /// <summary>
    /// The end point is appended as it is, so any slash needed between it and the server URL must
    /// already be in one of them. This overload suits callers that know the response size without
    /// having its text.
    /// </summary>
    public static void ReportRpcHttpRequest(
        string endPoint, HttpVerb httpVerb, DateTimeOffset startTime, int statusCode, string? request, int responseSize) =>
        ReportHttpRequest(GameConstants.RPCServerURL + endPoint, httpVerb, startTime, statusCode, request, responseSize);

    public static void ReportHttpRequest(
        string url, HttpVerb httpVerb, DateTimeOffset startTime, int statusCode, string? request, string? response) =>
        ReportHttpRequest(url, httpVerb, startTime, statusCode, request, SizeOf(response));

    public static void ReportHttpRequest(
        string url, HttpVerb httpVerb, DateTimeOffset startTime, int statusCode, string? request, int responseSize)
    {
        // The request is taken to end at this call, so report it as soon as it finishes. The start
        // time must be from the same clock, or pauses would distort the duration.
        DateTimeOffset now = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        LogNetworkMetrics(url, httpVerb, startTime, statusCode, SizeOf(request), responseSize, now, detailedAnalytics: true);
    }

    public static void ReportAssetBundleDownloadRequest(string address, DateTimeOffset startTime, int statusCode, long size)
    {
        // The total grows by the full size whatever the status code or the metrics setting.
        UpdateAssetDownloadTotalSize(size);
        // The span takes an int, so larger sizes are capped: 3,000,000,000 bytes become
        // 2,147,483,647 instead of wrapping to a negative number.
        ReportHttpRequest(address, HttpVerb.GET, startTime, statusCode, request: null, int.CreateSaturating(size));
    }

    /// <summary>Sends a network span. One that is marked as detailed is sent only once detailed metrics are on.</summary>
    public static void LogNetworkMetrics(
        string url,
        HttpVerb method,
        DateTimeOffset startTime,
        int statusCode,
        int requestContentLength,
        int responseContentLength,
        DateTimeOffset endTime,
        bool detailedAnalytics)
    {
        var span = new CachedNetworkSpan(
            url, method, startTime, statusCode, requestContentLength, responseContentLength, endTime);
        // A span not marked as detailed goes out at once, even before the decision. A detailed one
        // is sent when metrics are on, queued while undecided, and dropped when they are off.
        if (!detailedAnalytics || MetricsManagerHelper.DetailedAnalytics)
            Send(span);
        else if (!MetricsManagerHelper.IsDecided)
            s_cachedNetworkSpans.Value.Enqueue(span);
    }

    /// <summary>Adds bytes to the total and publishes it as a user property.</summary>
    public static void UpdateAssetDownloadTotalSize(long size)
    {
        // Must come before the property is published, because the getter computes its kilobytes
        // from this field.
        s_assetsDownloadTotalSizeInSession.Value += size;
        Analytics.SetUserProperty(AnalyticUserProperties.AssetsDownloadTotalSizeInSession, AssetsDownloadTotalSizeInSession);
    }

    private static void UpdateCachedMetrics()
    {
        // The status is set before the handlers run, so the answer is known here. The queue is
        // emptied either way; with metrics off, the spans are taken out and discarded.
        while (s_cachedNetworkSpans.Value.TryDequeue(out CachedNetworkSpan span))
        {
            if (MetricsManagerHelper.DetailedAnalytics)
                Send(span);
        }
    }

    /// <summary>
    /// Opens and closes the span in one go with the recorded times, so a span sent late still shows
    /// when the request ran.
    /// </summary>
    private static void Send(CachedNetworkSpan span) => LocalAnalytics.Current.Performance
        .StartNetworkSpan(span.URL, span.Method, span.StartTime)
        .EndNetworkSpan(span.StatusCode, span.RequestContentLength, span.ResponseContentLength, span.EndTime);

    /// <summary>
    /// Counts encoded bytes, not characters: "é" counts as 2. A missing body counts as 0.
    /// </summary>
    private static int SizeOf(string? text) => text is null ? 0 : Encoding.UTF8.GetByteCount(text);
}
