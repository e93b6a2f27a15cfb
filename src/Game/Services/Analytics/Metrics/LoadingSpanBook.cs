using Tilewind.Services.Analytics.Clients;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Collects loading spans by kind and sends each kind as one first-class span with the others as its children.</summary>
/// <remarks>
/// Nothing is sent until it is decided whether detailed metrics are on. Configuration files are parsed on workers, so
/// every operation takes a lock.
/// </remarks>
internal sealed class LoadingSpanBook
{
    private readonly Lock _lock = new();
    private readonly Dictionary<byte, LoadingTimeSpan> _loadingTimeFirstClassSpans = [];
    private readonly List<LoadingTimeSpan> _loadingTimeSpans = [];

    /// <summary>Recorded before the decision.</summary>
    private readonly List<LoadingTimeSpan> _cachedSpans = [];

    public void Record(LoadingTimeSpan span)
    {
        if (MetricsManagerHelper.IsDisabled)
            return;

        lock (_lock)
            (MetricsManagerHelper.IsDecided ? _loadingTimeSpans : _cachedSpans).Add(span);
    }

    /// <summary>Starts the first-class span of a kind, in place of one that has not been sent.</summary>
    public void StartFirstClass(LoadingTimeSpan span)
    {
        lock (_lock)
            _loadingTimeFirstClassSpans[span.Kind] = span;
    }

    public void EndFirstClass(byte kind, DateTimeOffset endTime)
    {
        lock (_lock)
        {
            if (!_loadingTimeFirstClassSpans.TryGetValue(kind, out LoadingTimeSpan? span))
            {
                _loadingTimeSpans.RemoveAll(child => child.Kind == kind);
                return;
            }

            _loadingTimeFirstClassSpans[kind] = span with { EndTime = endTime, ShouldBeEnded = true };
            if (MetricsManagerHelper.IsDecided)
                SendEnded();
        }
    }

    /// <summary>Takes over or drops the spans that waited for the decision, and sends what has ended.</summary>
    public void UpdateCachedMetrics()
    {
        lock (_lock)
        {
            if (MetricsManagerHelper.DetailedAnalytics)
                _loadingTimeSpans.AddRange(_cachedSpans);

            _cachedSpans.Clear();
            SendEnded();
        }
    }

    public void ClearCachedSpans()
    {
        lock (_lock)
            _cachedSpans.Clear();
    }

    private void SendEnded()
    {
        IPerformanceClient client = LocalAnalytics.Current.Performance;
        foreach (LoadingTimeSpan span in _loadingTimeFirstClassSpans.Values.Where(static span => span.ShouldBeEnded).ToList())
        {
            IPerformanceSpan parent = client.StartSpan(span.Name, span.StartTime);
            foreach (LoadingTimeSpan child in _loadingTimeSpans.Where(child => child.Kind == span.Kind))
                client.StartSpan(child.Name, child.StartTime, parent, isFirstClass: false).End(child.EndTime);

            _loadingTimeSpans.RemoveAll(child => child.Kind == span.Kind);
            parent.End(span.EndTime);
            _loadingTimeFirstClassSpans.Remove(span.Kind);
        }
    }
}
