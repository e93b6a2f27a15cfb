using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Notes how long loading took, in the local log.</summary>
public static class LoadingTimeMetricsManager
{
    private static readonly ProcessValue<DateTimeOffset> s_vitalsStart = new(default);
    private static readonly ProcessValue<DateTimeOffset> s_serverStart = new(default);

    private static readonly ProcessValue<DateTimeOffset?> s_levelLoadStartDateTime = new(null);

    private static readonly ProcessValue<(string Name, DateTimeOffset Start)> s_loading = new(default);
    private static readonly ProcessValue<DateTimeOffset> s_loadingStepStartDateTime = new(default);
    private static readonly ProcessValue<bool> s_initialLoadingEnded = new(false);
    private static readonly ProcessValue<HashSet<string>> s_alreadyEnteredScreenNames =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    /// <summary>True once the first loading after the start of the program is over.</summary>
    public static bool InitialLoadingEnded => s_initialLoadingEnded.Value;

    public static void VitalsConfigsLoadingStart() => s_vitalsStart.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public static void ReportAllVitalConfigsLoad() => Report("all_configs_load_vital", s_vitalsStart.Value);

    public static void ServerConfigsLoadingStart() => s_serverStart.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public static void ReportAllServerConfigsLoad() => Report("all_configs_load_from_server", s_serverStart.Value);

    public static void ReportConfigLoadSuccess(string configName, DateTimeOffset startTime, bool fromServer) =>
        Report($"config_load_success/{configName}", startTime);

    public static void ReportConfigLoadFail(string configName, string reason, DateTimeOffset startTime, bool fromServer) =>
        Report($"config_load_fail/{configName}/{reason}", startTime);

    public static void ReportConfigParse(string configName, DateTimeOffset startTime) =>
        Report($"config_parse/{configName}", startTime);

    private static void Report(string name, DateTimeOffset startTime)
    {
        TimeSpan time = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - startTime;
        QzvDebug.Log(LogCat.Analytics, $"{name} {time.TotalMilliseconds:0} ms");
    }

    public static void LevelLoadingStarted() =>
        s_levelLoadStartDateTime.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    /// <summary>Seconds since the level began to load, to a tenth; 0 for a level that was not loaded.</summary>
    public static double GetLevelLoadingDuration() => s_levelLoadStartDateTime.Value is { } start
        ? Math.Round((MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - start).TotalSeconds, 1, MidpointRounding.AwayFromZero)
        : 0;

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
