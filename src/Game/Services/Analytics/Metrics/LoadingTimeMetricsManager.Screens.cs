namespace Tilewind.Services.Analytics.Metrics;

// The first loading after the start of the program, and every change of the screen after it.
public static partial class LoadingTimeMetricsManager
{
    private static readonly ProcessValue<(string Name, DateTimeOffset Start)> s_loading = new(default);
    private static readonly ProcessValue<DateTimeOffset> s_loadingStepStartDateTime = new(default);
    private static readonly ProcessValue<bool> s_initialLoadingEnded = new(false);
    private static readonly ProcessValue<HashSet<string>> s_alreadyEnteredScreenNames =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    /// <summary>True once the first loading after the start of the program is over.</summary>
    public static bool InitialLoadingEnded => s_initialLoadingEnded.Value;

    public static void LoadingStarted(
        bool initial, string? screenName = null, string? prevScreenName = null, string? context = null)
    {
        if (initial && InitialLoadingEnded)
            return;

        string name = initial ? "initial_loading" : "screen_loading";
        if (screenName is not null && prevScreenName is not null && context is not null)
            name += $"/[{prevScreenName}]->[{screenName}]/[{context}]";

        if (!initial && screenName is not null && s_alreadyEnteredScreenNames.Value.Add(screenName))
            name += "-firstEnter-";

        DateTimeOffset now = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        s_loading.Value = (name, now);
        s_loadingStepStartDateTime.Value = now;
    }

    /// <summary>Notes a step that began when the one before it ended.</summary>
    public static void ReportInitialLoadingStep(string command)
    {
        Report(command, s_loadingStepStartDateTime.Value);
        s_loadingStepStartDateTime.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
    }

    /// <summary>Notes a step that ends now.</summary>
    public static void LogLoadingTimeMetric(string name, DateTimeOffset startTime) => Report(name, startTime);

    public static void ReportLoading()
    {
        s_initialLoadingEnded.Value = true;
        if (s_loading.Value is not { Name: not null } loading)
            return;

        Report(loading.Name, loading.Start);
        s_loading.Value = default;
    }
}
