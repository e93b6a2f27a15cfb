/*
 * Checks that errors logged during a screen transition are reported when the transition takes too
 * long. The class registers itself as an analytics service and collects the events it is sent. The
 * simulated clock decides what is long: one second is not, six seconds are.
 */
using Engine.Loop;
using Engine.Testing;
using Tilewind.App.Logging;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.App.Logging;

public class ErrorMonitorTests : IAnalyticsService
{
    private readonly List<BaseEvent> _events = [];
    private int _pushes;

    [Fact]
    public void Only_the_latest_failure_of_a_long_transition_is_reported()
    {
        using TestStage stage = new();
        Analytics.AddService(this);
        Analytics.InitializeAsync().Forget();
        ErrorMonitor monitor = new();
        stage.Step(2);

        // Logged before a transition has started, so it must not turn up in a report.
        EngineLog.Exception(new InvalidOperationException("before"));
        monitor.StartShowScreen(ScreenType.LevelScreen, ScreenType.EpisodeScreen);
        EngineLog.Exception(new InvalidOperationException("short"));
        stage.Run(1);
        monitor.EndShowScreen();
        stage.Run(5);
        // The transition ended after one second, which drops its error; the five seconds that
        // follow send nothing.
        Assert.Empty(_events);

        monitor.StartShowScreen(ScreenType.LevelScreen, ScreenType.EpisodeScreen);
        EngineLog.Exception(new InvalidOperationException("first"));
        stage.Run(1);
        EngineLog.Exception(new InvalidOperationException(new string('x', 250)));
        stage.Run(5);

        BaseEvent report = Assert.Single(_events);
        Assert.Equal(("error_msg", 1), (report.EventName, _pushes));
        Assert.Equal("EpisodeScreen", report.EventParameters["current_screen"]);
        Assert.Equal("LevelScreen", report.EventParameters["next_screen"]);
        // The message of 250 characters is cut to 100. The length also shows that the later error
        // replaced "first", which is too short to fill it.
        Assert.Equal(100, ((string)report.EventParameters["condition"]!).Length);

        monitor.ReleaseByContext(null!);
        // After the release the monitor no longer listens, so the count stays at one.
        EngineLog.Exception(new InvalidOperationException("after"));
        stage.Run(5);
        Assert.Single(_events);
    }

    Task IAnalyticsService.LogEvent(BaseEvent logEvent)
    {
        _events.Add(logEvent);
        return Task.CompletedTask;
    }

    void IAnalyticsService.PushEvents() => _pushes++;
}
