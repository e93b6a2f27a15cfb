using Tilewind.Core.Connectivity;
using Tilewind.Services.Analytics.Clients;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Adds up the periods without a connection and reports them as one span, every 30 seconds and at a pause.</summary>
public static class OfflineSessionTrackingManager
{
    /// <summary>The milliseconds that a period, and the total, must exceed to count.</summary>
    public const int MinimumOfflineDuration = 5000;

    /// <summary>The milliseconds between two checks.</summary>
    public const int AnalyticsEventSendInterval = 30000;

    private static readonly ProcessValue<DateTimeOffset> s_offlineStartTime = new(default);
    private static readonly ProcessValue<TimeSpan> s_totalOfflineDuration = new(TimeSpan.Zero);
    private static readonly ProcessValue<bool> s_isCurrentlyOffline = new(false);

    /// <summary>Stops the periodic check; null while none runs.</summary>
    private static readonly ProcessValue<CancellationTokenSource?> s_cancellationTokenSource = new(null);

    private static DateTimeOffset Now => GameLoop.Current.Clock.GetUtcNow();

    /// <summary>
    /// Starts to follow the connection. Its listeners end with a restart, so every start of the game calls this.
    /// </summary>
    public static void Initialize()
    {
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        StartChecking();
    }

    public static void OnPauseChanged(bool pause)
    {
        if (!pause)
        {
            StartChecking();
            return;
        }

        ClosePeriod();
        Report();
        s_cancellationTokenSource.Value?.Cancel();
        s_cancellationTokenSource.Value?.Dispose();
        s_cancellationTokenSource.Value = null;
    }

    internal static void OnConnectivityChanged(bool isConnected)
    {
        if (isConnected)
        {
            ClosePeriod();
        }
        else if (!s_isCurrentlyOffline.Value)
        {
            s_offlineStartTime.Value = Now;
            s_isCurrentlyOffline.Value = true;
        }
    }

    private static void StartChecking()
    {
        if (s_cancellationTokenSource.Value is not null)
            return;

        s_cancellationTokenSource.Value = new CancellationTokenSource();
        CheckAsync(s_cancellationTokenSource.Value.Token).Forget();
    }

    private static async Task CheckAsync(CancellationToken cancel)
    {
        while (!cancel.IsCancellationRequested)
        {
            Report();
            await Frames.Delay(TimeSpan.FromMilliseconds(AnalyticsEventSendInterval), cancel, unscaled: true);
        }
    }

    private static void ClosePeriod()
    {
        TimeSpan period = Now - s_offlineStartTime.Value;
        if (s_isCurrentlyOffline.Value && period.TotalMilliseconds > MinimumOfflineDuration)
            s_totalOfflineDuration.Value += period;

        s_isCurrentlyOffline.Value = false;
    }

    private static void Report()
    {
        if (s_totalOfflineDuration.Value.TotalMilliseconds <= MinimumOfflineDuration)
            return;

        IPerformanceClient client = LocalAnalytics.Current.Performance;
        (DateTimeOffset start, DateTimeOffset end) = (s_offlineStartTime.Value, Now);
        Background.Run(() => client.StartSpan(EventNames.OfflineSession, start).End(end)).Forget();
        s_totalOfflineDuration.Value = TimeSpan.Zero;
    }
}
