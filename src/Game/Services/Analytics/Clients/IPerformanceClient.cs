using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Services.Analytics.Clients;

/// <summary>What the technical metrics need of the performance reporting service. It may be called from any thread.</summary>
public interface IPerformanceClient
{
    IPerformanceSpan StartSpan(string name, DateTimeOffset startTime, IPerformanceSpan? parent = null, bool isFirstClass = true);

    IPerformanceSpan StartNetworkSpan(string url, HttpVerb verb, DateTimeOffset startTime);
}
