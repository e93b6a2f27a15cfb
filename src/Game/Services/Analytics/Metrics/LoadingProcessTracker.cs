using Engine.Storage;
using FBConfig;
using Tilewind.Config;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Takes notes of what loading consists of and how long each step lasts.</summary>
public static partial class LoadingProcessTracker
{
    private const int DefaultUsersModLimit = 100;
    private const int DefaultUsersModThreshold = 10;

    private static readonly string[] s_initialLoadingScreens = [ScreenNameLoading, ScreenNameSplash];
    private static readonly ProcessValue<int> s_usersModLimit = new(DefaultUsersModLimit);
    private static readonly ProcessValue<int> s_usersModThreshold = new(DefaultUsersModThreshold);
    private static readonly ProcessValue<bool> s_initialized = new(false);
    private static readonly ProcessValue<Dictionary<string, DateTimeOffset>> s_stepStartTimes =
        ProcessValue<Dictionary<string, DateTimeOffset>>.MadeBy(static () => []);

    public static IReadOnlyList<Type> RequiredConfigs { get; } = [typeof(SystemConfig)];

    public static void Reset()
    {
        s_initialized.Value = false;
        s_stepStartTimes.Value.Clear();
    }

    public static void Restart()
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        s_stepStartTimes.Value.Clear();
    }

    public static void Initialize()
    {
        s_usersModLimit.Value = ReadSetting(TrackerUsersModLimitKey, s_usersModLimit.Value, DefaultUsersModLimit);
        s_usersModThreshold.Value = ReadSetting(TrackerUsersModThresholdKey, s_usersModThreshold.Value, DefaultUsersModThreshold);
        s_initialized.Value = true;
    }

    /// <summary>Keeps the settings of the tracking for the next start, and follows their changes.</summary>
    public static void UpdateSettings(IConfig config)
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        Config.Config.OnConfigUpdated += OnConfigUpdated;

        SystemConfig settings = config.TryGetDefaultFromDictionary<SystemConfig>();
        if (settings.IsNull())
            return;

        Preferences.Set(TrackerEnabledKey, !settings.LoadingTrackingDisabled);
        Preferences.Set(FpsTrackerEnabledKey, !settings.FpsTrackingDisabled);
        StoreIfSet(TrackerUsersModLimitKey, settings.LoadingTrackingLimit);
        StoreIfSet(TrackerUsersModThresholdKey, settings.LoadingTrackingThreshold);
        StoreIfSet(FpsHitchThresholdKey, settings.HitchFpsThreshold);
        Preferences.Save();
    }

    public static void OnConfigUpdated(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs is null || RequiredConfigs.Any(updatedConfigs.Contains))
            UpdateSettings(config);
    }

    /// <summary>A step of the first loading, which ends with this call.</summary>
    public static void LogStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        if (IsInitialLoadingScreenChange(screenName, prevScreenName) && !LoadingTimeMetricsManager.InitialLoadingEnded)
            LoadingTimeMetricsManager.ReportInitialLoadingStep(commandName);
    }

    public static void StartStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        string key = GetStepKey(commandName, screenName, prevScreenName);
        s_stepStartTimes.Value[key] = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
    }

    public static void EndStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        if (s_stepStartTimes.Value.Remove(GetStepKey(commandName, screenName, prevScreenName), out DateTimeOffset start))
            LoadingTimeMetricsManager.LogLoadingTimeMetric(commandName, start);
    }

    /// <summary>The change of the screen is over.</summary>
    public static void EndStep(string screenName, string prevScreenName)
    {
        LogStep(CommandNameLoadingScreensEnd, screenName, prevScreenName);
        if (!IsInitialLoadingScreen(screenName))
            LoadingTimeMetricsManager.ReportLoading();
    }

    /// <summary>Somebody asked for another screen; the context says who.</summary>
    public static void LogShowScreen(string screenName, string prevScreen, string context)
    {
        if (!IsInitialLoadingScreenChange(screenName, prevScreen))
            LoadingTimeMetricsManager.LoadingStarted(initial: false, screenName, prevScreen, context);

        LogStep(CommandNameShowScreen, screenName, prevScreen);
    }

    public static bool IsInitialLoadingScreen(string screenName) => s_initialLoadingScreens.Contains(screenName);

    public static bool IsInitialLoadingScreenChange(string screenName, string prevScreenName) =>
        IsInitialLoadingScreen(screenName) || IsInitialLoadingScreen(prevScreenName);

    public static string GetStepKey(string commandName, string screenName, string prevScreenName) =>
        $"{commandName}_{screenName}_{prevScreenName}";

    private static void EnsureInitialized()
    {
        if (!s_initialized.Value)
            Initialize();
    }

    private static int ReadSetting(string key, int current, int fallback)
    {
        int stored = Preferences.GetInt(key, current);
        return stored < 1 ? fallback : stored;
    }

    private static void StoreIfSet(string key, int value)
    {
        if (value > 0)
            Preferences.Set(key, value);
    }
}
