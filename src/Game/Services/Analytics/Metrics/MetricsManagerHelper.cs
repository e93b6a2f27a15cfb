namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Holds what the technical metrics share: whether detailed metrics are on, and a clock that skips pauses.</summary>
public static class MetricsManagerHelper
{
    public const int DetailedAnalyticsStatusNotInitialized = 0;
    public const int DetailedAnalyticsStatusDisabled = -1;
    public const int DetailedAnalyticsStatusEnabled = 1;

    private static readonly ProcessValue<int> s_status = new(DetailedAnalyticsStatusNotInitialized);
    private static readonly ProcessValue<DateTimeOffset?> s_spansPauseTime = new(null);
    private static readonly ProcessValue<TimeSpan> s_durationInPauseState = new(TimeSpan.Zero);
    private static readonly ProcessValue<Listeners> s_decided = ProcessValue<Listeners>.MadeBy(static () => new Listeners());

    /// <summary>Raised once per process, when <see cref="DetailedAnalytics"/> is set.</summary>
    public static event Action OnDetailedAnalyticsInitialization
    {
        add => s_decided.Value.Add(value);
        remove => s_decided.Value.Remove(value);
    }

    public static int DetailedAnalyticsStatus => s_status.Value;

    /// <summary>Whether detailed metrics are on. Only the first assignment counts.</summary>
    public static bool DetailedAnalytics
    {
        get => s_status.Value == DetailedAnalyticsStatusEnabled;
        set
        {
            if (IsDecided)
                return;

            s_status.Value = value ? DetailedAnalyticsStatusEnabled : DetailedAnalyticsStatusDisabled;
            s_decided.Value.Raise();
        }
    }

    /// <summary>The current UTC time minus all the time that the game has spent paused.</summary>
    public static DateTimeOffset DateTimeOffsetUtcNowBasedOnPause =>
        GameLoop.Current.Clock.GetUtcNow() - s_durationInPauseState.Value;

    internal static bool IsDecided => s_status.Value != DetailedAnalyticsStatusNotInitialized;

    internal static bool IsDisabled => s_status.Value == DetailedAnalyticsStatusDisabled;

    public static void InitializeTechKpiManagers()
    {
        NetworkMetricsManager.Initialize();
        LoadingTimeMetricsManager.Initialize();
    }

    public static void OnPauseChanged(bool pause)
    {
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        if (!pause && s_spansPauseTime.Value is { } start)
            s_durationInPauseState.Value += now - start;

        s_spansPauseTime.Value = pause ? now : null;
    }
}
