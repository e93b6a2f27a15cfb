/*
 * Times loading work and hands it to one LoadingSpanBook as spans grouped by kind. A Start method
 * opens the first-class span of a kind, the step and configuration reports add children of that
 * kind, and the matching Report method ends it. The book holds children back until the
 * detailed-metrics decision, which reaches it through the handler that Initialize attaches. Times
 * come from the clock that skips pauses, so start times passed in by callers must come from it
 * too.
 */
namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Measures the start, screen changes, levels and configuration files, and reports them as performance spans.</summary>
public static class LoadingTimeMetricsManager
{
    /// <summary>
    /// The kind is the key in the book: it ties children to their parent, and one first-class span
    /// per kind can be open at a time.
    /// </summary>
    public const byte SpanKindLoading = 0;
    public const byte SpanKindVitalConfig = 1;
    public const byte SpanKindServerConfig = 2;

    private static readonly ProcessValue<LoadingSpanBook> s_spans = ProcessValue<LoadingSpanBook>.MadeBy(static () => new());
    /// <summary>
    /// End of the previous loading step, which is also the start of the next one.
    /// </summary>
    private static readonly ProcessValue<DateTimeOffset> s_loadingStepStartDateTime = new(default);
    private static readonly ProcessValue<DateTimeOffset?> s_levelLoadStartDateTime = new(null);
    private static readonly ProcessValue<bool> s_initialLoadingEnded = new(false);
    /// <summary>
    /// Screens already entered through a non-initial loading; a name is added once and stays.
    /// </summary>
    private static readonly ProcessValue<HashSet<string>> s_alreadyEnteredScreenNames =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    /// <summary>True once the first loading after the start of the program is over.</summary>
    public static bool InitialLoadingEnded => s_initialLoadingEnded.Value;

    private static LoadingSpanBook Spans => s_spans.Value;

    private static DateTimeOffset Now => MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public static void Initialize()
    {
        // Does nothing when the first loading has already ended, so calling this again later opens
        // no second initial span.
        LoadingStarted(initial: true);
        // Removing before adding keeps a repeated call from attaching the handler twice, which
        // would run the update twice.
        MetricsManagerHelper.OnDetailedAnalyticsInitialization -= Spans.UpdateCachedMetrics;
        MetricsManagerHelper.OnDetailedAnalyticsInitialization += Spans.UpdateCachedMetrics;
    }

    public static void Restart()
    {
        // Drops only the spans that wait for the decision; open first-class spans and the ended
        // flag stay.
        Spans.ClearCachedSpans();
        MetricsManagerHelper.OnDetailedAnalyticsInitialization -= Spans.UpdateCachedMetrics;
    }

    /// <summary>Starts the span of the first loading or of a screen change. <see cref="ReportLoading"/> ends it.</summary>
    public static void LoadingStarted(
        bool initial, string? screenName = null, string? prevScreenName = null, string? context = null)
    {
        if (initial && InitialLoadingEnded)
            return;

        string name = initial ? EventNames.InitialLoading : EventNames.ScreenLoading;
        // All three parts are needed, otherwise the name stays bare. Going from Home to Shop with
        // context tap appends "/[Home]->[Shop]/[tap]".
        if (screenName is not null && prevScreenName is not null && context is not null)
            name += $"/[{prevScreenName}]->[{screenName}]/[{context}]";

        // Add returns true only for a name not yet in the set, so the suffix marks the first
        // visit. The initial check comes first, so a screen shown by the first loading is not
        // counted as entered.
        if (!initial && screenName is not null && s_alreadyEnteredScreenNames.Value.Add(screenName))
            name += "-firstEnter-";

        // The first step has no predecessor, so it is measured from the start of the loading
        // itself.
        s_loadingStepStartDateTime.Value = Now;
        Spans.StartFirstClass(new LoadingTimeSpan(SpanKindLoading, name, s_loadingStepStartDateTime.Value));
    }

    /// <summary>Records a step that began when the previous one ended.</summary>
    public static void ReportInitialLoadingStep(string command)
    {
        // One reading serves as the end of this step and the start of the next, so steps neither
        // overlap nor leave gaps.
        DateTimeOffset now = Now;
        LogLoadingTimeMetric(command, s_loadingStepStartDateTime.Value, SpanKindLoading, now);
        s_loadingStepStartDateTime.Value = now;
    }

    /// <summary>Records a span under the first-class span of its kind. Without an end time it ends now.</summary>
    public static void LogLoadingTimeMetric(
        string name, DateTimeOffset startTime, byte spanKind = SpanKindLoading, DateTimeOffset? endTime = null) =>
        Spans.Record(new LoadingTimeSpan(spanKind, name, startTime, endTime ?? Now));

    public static void ReportLoading()
    {
        // Set even when no loading is open. From here on, LoadingStarted ignores initial calls.
        s_initialLoadingEnded.Value = true;
        // Without an open span of this kind, the book discards the children collected for it
        // instead of sending them.
        Spans.EndFirstClass(SpanKindLoading, Now);
    }

    public static void VitalsConfigsLoadingStart() =>
        Spans.StartFirstClass(new LoadingTimeSpan(SpanKindVitalConfig, EventNames.AllConfigsLoadVital, Now));

    public static void ReportAllVitalConfigsLoad() => Spans.EndFirstClass(SpanKindVitalConfig, Now);

    public static void ServerConfigsLoadingStart() =>
        Spans.StartFirstClass(new LoadingTimeSpan(SpanKindServerConfig, EventNames.AllConfigsLoadFromServer, Now));

    public static void ReportAllServerConfigsLoad() => Spans.EndFirstClass(SpanKindServerConfig, Now);

    /// <summary>
    /// The name carries the configuration and the kind picks the parent, so the span must be
    /// recorded before that parent is sent to appear under it.
    /// </summary>
    public static void ReportConfigLoadSuccess(string configName, DateTimeOffset startTime, bool fromServer) =>
        LogLoadingTimeMetric($"{EventNames.ConfigLoadSuccess}/{configName}", startTime, ConfigKind(fromServer));

    public static void ReportConfigLoadFail(string configName, string reason, DateTimeOffset startTime, bool fromServer) =>
        LogLoadingTimeMetric($"{EventNames.ConfigLoadFail}/{configName}/{reason}", startTime, ConfigKind(fromServer));

    /// <summary>
    /// Parsing is filed under the vital kind whatever the source of the configuration.
    /// </summary>
    public static void ReportConfigParse(string configName, DateTimeOffset startTime) =>
        LogLoadingTimeMetric($"{EventNames.ConfigParse}/{configName}", startTime, SpanKindVitalConfig);

    /// <summary>
    /// Overwrites the earlier start. With 10 seconds elapsed and 4 of them paused,
    /// GetLevelLoadingDuration returns 6.
    /// </summary>
    public static void LevelLoadingStarted() => s_levelLoadStartDateTime.Value = Now;

    /// <summary>Returns the seconds since the last level began to load, to a tenth; 0 if none was loaded.</summary>
    public static double GetLevelLoadingDuration() => s_levelLoadStartDateTime.Value is { } start
        ? Math.Round((Now - start).TotalSeconds, 1, MidpointRounding.AwayFromZero)
        : 0;

    private static byte ConfigKind(bool fromServer) => fromServer ? SpanKindServerConfig : SpanKindVitalConfig;
}
