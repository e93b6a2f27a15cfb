using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Logging;

/// <summary>Reports failures that happen while one screen makes way for another: the latest, every few seconds.</summary>
public sealed class ErrorMonitor : IContextInitializable, IContextReleasable
{
    private const double FlushSeconds = 3;

    private readonly List<LogEventItem> _cachedEvents = [];
    private volatile bool _showingScreen;
    private CancellationTokenSource? _saveCts;
    private ScreenType _currentScreen;
    private ScreenType _nextScreen;

    /// <summary>Subscribes to the log, which also receives the exceptions of unawaited tasks.</summary>
    public ErrorMonitor()
    {
        EngineLog.Written += OnWritten;
    }

    public void StartShowScreen(ScreenType nextScreen, ScreenType currentScreen)
    {
        _nextScreen = nextScreen;
        _currentScreen = currentScreen;
        _showingScreen = true;
        CancelFlush();
    }

    public void EndShowScreen()
    {
        _showingScreen = false;
        CancelFlush();
        _currentScreen = _nextScreen = ScreenType.None;
    }

    public void InitializeByContext(IContext context)
    {
        // Nothing to resolve: the constructor has already subscribed.
    }

    public void ReleaseByContext(IContext context)
    {
        EngineLog.Written -= OnWritten;
        CancelFlush();
    }

    /// <summary>Runs on the thread that logged; only the main thread may touch the list.</summary>
    private void OnWritten(LogEntry entry)
    {
        if (_showingScreen && entry.Severity == LogSeverity.Exception)
            GameLoop.Current.Post(() => SaveErrorLog(new LogEventItem(entry.Text, entry.Failure?.StackTrace ?? "")));
    }

    private void SaveErrorLog(LogEventItem item)
    {
        _cachedEvents.Add(item);
        if (_saveCts is not null)
            return;

        _saveCts = new CancellationTokenSource();
        FlushErrorLogWithDelayAsync(_saveCts).Forget();
    }

    private async Task FlushErrorLogWithDelayAsync(CancellationTokenSource cancellation)
    {
        await Frames.Delay(FlushSeconds, cancellation.Token);
        _saveCts = null;
        cancellation.Dispose();
        if (!_showingScreen || _cachedEvents.Count == 0)
            return;

        LogEventItem last = _cachedEvents[^1];
        _cachedEvents.Clear();
        Analytics.LogEvent(new ErrorMessage(_currentScreen.ToString(), _nextScreen.ToString(), last.Condition, last.Stacktrace));
        Analytics.PushEvents();
    }

    private void CancelFlush()
    {
        _saveCts?.Cancel();
        _saveCts = null;
    }
}
