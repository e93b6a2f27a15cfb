namespace Tilewind.Services.Analytics.Clients;

/// <summary>A measurement that has started. It is reported when it ends.</summary>
public interface IPerformanceSpan
{
    string Name { get; }

    void End(DateTimeOffset endTime);

    /// <summary>Ends a network span. The sizes are in bytes.</summary>
    void EndNetworkSpan(int statusCode, int requestContentLength, int responseContentLength, DateTimeOffset endTime);
}
