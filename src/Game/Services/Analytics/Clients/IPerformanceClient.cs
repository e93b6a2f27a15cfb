using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Services.Analytics.Clients;

/// <summary>The performance reporting service, as the technical metrics use it. It may be called from any thread.</summary>
public interface IPerformanceClient
{
    IPerformanceSpan StartSpan(string name, DateTimeOffset startTime, IPerformanceSpan? parent = null, bool isFirstClass = true);

    IPerformanceSpan StartNetworkSpan(string url, HttpVerb verb, DateTimeOffset startTime);
}
