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
    private static readonly ProcessValue<int> _usersModLimit = new(DefaultUsersModLimit);
    private static readonly ProcessValue<int> _usersModThreshold = new(DefaultUsersModThreshold);
    private static readonly ProcessValue<bool> _initialized = new(false);
    private static readonly ProcessValue<Dictionary<string, DateTimeOffset>> _stepStartTimes =
        ProcessValue<Dictionary<string, DateTimeOffset>>.MadeBy(static () => []);

    public static IReadOnlyList<Type> RequiredConfigs { get; } = [typeof(SystemConfig)];

    public static void Reset()
    {
        _initialized.Value = false;
        _stepStartTimes.Value.Clear();
    }

    public static void Restart()
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        _stepStartTimes.Value.Clear();
    }

    public static void Initialize()
    {
        _usersModLimit.Value = ReadSetting(TrackerUsersModLimitKey, _usersModLimit.Value, DefaultUsersModLimit);
        _usersModThreshold.Value = ReadSetting(TrackerUsersModThresholdKey, _usersModThreshold.Value, DefaultUsersModThreshold);
        _initialized.Value = true;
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
        _stepStartTimes.Value[key] = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
    }

    public static void EndStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        if (_stepStartTimes.Value.Remove(GetStepKey(commandName, screenName, prevScreenName), out DateTimeOffset start))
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
        if (!_initialized.Value)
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
