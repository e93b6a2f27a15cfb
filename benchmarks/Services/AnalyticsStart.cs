using Engine.Loop;
using Engine.Testing;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Benchmarks.Services;

/// <summary>The work that analytics add to the start: the services, the metrics and the first event with its readings.</summary>
public sealed class AnalyticsStart : IBenchmark
{
    private const int FramesToReadiness = 6;

    public string Name => "analytics-start-ms";

    public double Measure(bool isShort) => Fastest.Microseconds(Start, isShort) / 1000;

    private static void Start()
    {
        using var stage = new TestStage();
        MetricsManagerHelper.InitializeTechKpiManagers();
        AnalyticsFeature.AddAnalyticsServices();
        Analytics.InitializeAsync().Forget();
        Analytics.LogEvent(new LoginEvent([], "", "", "", "", "", ""));
        Analytics.SetUserId("player");
        MetricsManagerHelper.DetailedAnalytics = true;
        stage.Step(FramesToReadiness);
    }
}
