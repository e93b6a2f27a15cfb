namespace Tilewind.Services.Analytics.Metrics;

/// <summary>One measured stretch of loading, on the metrics clock.</summary>
public sealed record LoadingTimeSpan(byte Kind, string Name, DateTimeOffset StartTime, DateTimeOffset EndTime = default)
{
    /// <summary>A first-class span has ended and waits to be sent.</summary>
    public bool ShouldBeEnded { get; init; }
}
