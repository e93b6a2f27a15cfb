using Tilewind.DevTools.Journeys;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Benchmarks.Services;

/// <summary>Measures the main thread's time for sending one analytics event to all three services.</summary>
public sealed class AnalyticsEventCost : IBenchmark
{
    private const int EventCount = 100;

    public string Name => "analytics-event-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 1 });
        LogEvents();

        // The hardware readings are fresh after this, so each event is delivered within the call.
        journey.Stage.Step();
        return Fastest.Microseconds(LogEvents, isShort) / 1000 / EventCount;
    }

    private static void LogEvents()
    {
        for (int i = 0; i < EventCount; i++)
            Analytics.LogEvent(new CurrencyFlowEvent(CurrencyFlow.Level.Name, "level1", "1", "Earn", "regular", i));
    }
}
