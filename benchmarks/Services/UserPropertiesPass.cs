using Tilewind.DevTools.Journeys;
using Tilewind.Services.Analytics;

namespace Tilewind.Benchmarks.Services;

/// <summary>One pass over all analytics user properties in the running game.</summary>
public sealed class UserPropertiesPass : IBenchmark
{
    public string Name => "user-properties-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 20 });
        var monitor = journey.Resolve<AnalyticsPropertiesMonitor>();
        return Fastest.Microseconds(monitor.UpdatePlayerAnalyticsProperties, isShort) / 1000;
    }
}
