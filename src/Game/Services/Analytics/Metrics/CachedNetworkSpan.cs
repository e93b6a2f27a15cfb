namespace Tilewind.Services.Analytics.Metrics;

/// <summary>A request that ended before it was decided whether detailed metrics are on. Lengths are in bytes.</summary>
internal readonly record struct CachedNetworkSpan(
    string URL,
    HttpVerb Method,
    DateTimeOffset StartTime,
    int StatusCode,
    int RequestContentLength,
    int ResponseContentLength,
    DateTimeOffset EndTime);
