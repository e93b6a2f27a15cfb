/*
 * Times the steps of loading and hands the results to LoadingTimeMetricsManager. StartStep notes a
 * start time under a key made of the step and both screens, and the matching EndStep removes it
 * and reports the metric. LogStep and LogShowScreen separate the first loading, recognised by its
 * screens, from later screen changes. Settings go round by way of Preferences: UpdateSettings
 * stores them from the configuration, and Initialize reads the two user limits back. The state is
 * static, so all callers share it.
 */
using Engine.Storage;
using FBConfig;
using Tilewind.Config;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Takes notes of what loading consists of and how long each step lasts.</summary>
public static class LoadingProcessTracker
{
    /// <summary>
    /// This and the next default apply when the stored setting is below 1, and also when nothing
    /// has been stored or read before.
    /// </summary>
    private const int DefaultUsersModLimit = 100;
    private const int DefaultUsersModThreshold = 10;

    /// <summary>
    /// Step names are passed as commandName. They become part of the key in GetStepKey and are
    /// handed on to the metrics unchanged.
    /// </summary>
    public const string CommandNameAppControllerStart = "AppController_Start";
    public const string CommandNameAppControllerAwake = "AppController_Awake";
    public const string CommandNameShowScreen = "ShowScreen";
    public const string CommandNameLoadingScreens = "LoadingScreens";
    public const string CommandNameLoadingScreensEnd = "LoadingScreens_End";
    public const string CommandNameLoadingScreensConfig = "LoadingScreens_Config";
    public const string CommandNameLoadingScreensCheckInProgress = "LoadingScreens_CheckInProgress";
    public const string CommandNameLoadingScreensTransitionRoutines = "LoadingScreens_TransitionRoutines";
    /// <summary>
    /// A sub-step extends its parent's constant, so this is
    /// LoadingScreens_TransitionRoutines_EnsureCityTransitionReady, and a change to the parent
    /// carries over.
    /// </summary>
    public const string CommandNameLoadingScreensTransitionRoutinesEnsureCityTransitionReady =
        CommandNameLoadingScreensTransitionRoutines + "_EnsureCityTransitionReady";
    public const string CommandNameLoadingScreensTransitionRoutinesIsShown =
        CommandNameLoadingScreensTransitionRoutines + "_IsShown";
    public const string CommandNameLoadingScreensTransitionRoutinesIsVisible =
        CommandNameLoadingScreensTransitionRoutines + "_IsVisible";
    public const string CommandNameLoadingScreensCreateScreen = "LoadingScreens_CreateScreen";
    public const string CommandNameLoadingScreensCreateScreenCmdsIsFinished =
        CommandNameLoadingScreensCreateScreen + "_CmdsIsFinished";
    public const string CommandNameLoadingScreensCreateScreenTooManyLoops =
        CommandNameLoadingScreensCreateScreen + "_TooManyLoops";
    public const string CommandNameLoadingScreensCreateScreenRestartGame =
        CommandNameLoadingScreensCreateScreen + "_RestartGame";
    public const string CommandNameLoadingScreensCreateScreenOnScreenCreated =
        CommandNameLoadingScreensCreateScreen + "_OnScreenCreated";
    public const string CommandNameLoadingScreensHandleResources = "LoadingScreens_HandleResources";
    public const string CommandNameLoadingScreensHandleResourcesIterateResourcesMgr =
        CommandNameLoadingScreensHandleResources + "_IterateResourcesMgr";
    public const string CommandNameLoadingScreensHandleResourcesIterateDone =
        CommandNameLoadingScreensHandleResources + "_IterateDone";
    public const string CommandNameLoadingScreensOnTransitionSuccess = "LoadingScreens_OnTransitionSuccess";
    public const string CommandNameLoadingScreensOnTransitionSuccessPreLoadScreen =
        CommandNameLoadingScreensOnTransitionSuccess + "_PreLoadScreen";
    public const string CommandNameLoadingScreensOnTransitionSuccessWaitScrCtrlView =
        CommandNameLoadingScreensOnTransitionSuccess + "_WaitScrCtrlView";
    public const string CommandNameLoadingScreensOnTransitionSuccessCacheResources =
        CommandNameLoadingScreensOnTransitionSuccess + "_CacheResources";
    public const string CommandNameLoadingScreensOnTransitionSuccessViewReady =
        CommandNameLoadingScreensOnTransitionSuccess + "_ViewReady";
    public const string CommandNameLoadingScreensOnTransitionSuccessWaitBar =
        CommandNameLoadingScreensOnTransitionSuccess + "_WaitBar";
    public const string CommandNameLoadingScreensOnTransitionSuccessEndTransition =
        CommandNameLoadingScreensOnTransitionSuccess + "_EndTransition";
    /// <summary>
    /// The full text is LoadingScreens_OnTransitionSuccess_OnTransitionSuccessFadeout, as the
    /// suffix repeats part of the parent.
    /// </summary>
    public const string CommandNameLoadingScreensOnTransitionSuccessFadeout =
        CommandNameLoadingScreensOnTransitionSuccess + "_OnTransitionSuccessFadeout";
    public const string CommandNameLoadingScreensFinalizeTransition = "LoadingScreens_FinalizeTransition";
    public const string CommandNameLoadingScreensFinalizeTransitionEndTransition =
        CommandNameLoadingScreensFinalizeTransition + "_EndTransition";
    public const string CommandNameLoadingScreensFinalizeTransitionOnScreenChanged =
        CommandNameLoadingScreensFinalizeTransition + "_OnScreenChanged";
    public const string CommandNameLoadingScreensPostFinish = "LoadingScreens_PostFinish";
    public const string CommandNameLoadingScreensPostFinishWait = CommandNameLoadingScreensPostFinish + "_Wait";

    public const string ScreenNameMain = "Main";
    public const string ScreenNameSplash = "Splash";
    public const string ScreenNameLoading = "LoadingScreen";

    /// <summary>
    /// Stored in the positive sense, while SystemConfig holds the opposite: UpdateSettings negates
    /// the flag when it writes this key and the next.
    /// </summary>
    public const string TrackerEnabledKey = "PT/Enabled";
    public const string FpsTrackerEnabledKey = "PT/FpsEnabled";
    public const string TrackerUsersModLimitKey = "PT/UsersModLimit";
    public const string TrackerUsersModThresholdKey = "PT/UsersModThreshold";
    public const string FpsHitchThresholdKey = "PT/FpsHitchThreshol";

    /// <summary>
    /// Compared exactly, including case. ScreenNameMain is not here, so reaching it from one of
    /// these is still a change of the initial loading, but leaving it for an ordinary screen is
    /// not.
    /// </summary>
    private static readonly string[] s_initialLoadingScreens = [ScreenNameLoading, ScreenNameSplash];
    private static readonly ProcessValue<int> s_usersModLimit = new(DefaultUsersModLimit);
    private static readonly ProcessValue<int> s_usersModThreshold = new(DefaultUsersModThreshold);
    /// <summary>
    /// While false, the next step call reads the settings first. Reset clears it, and Restart
    /// leaves it alone.
    /// </summary>
    private static readonly ProcessValue<bool> s_initialized = new(false);
    /// <summary>
    /// Holds the steps that have started and not ended, keyed by GetStepKey.
    /// </summary>
    private static readonly ProcessValue<Dictionary<string, DateTimeOffset>> s_stepStartTimes =
        ProcessValue<Dictionary<string, DateTimeOffset>>.MadeBy(static () => []);

    /// <summary>
    /// The configuration types whose update makes OnConfigUpdated store the settings again.
    /// </summary>
    public static IReadOnlyList<Type> RequiredConfigs { get; } = [typeof(SystemConfig)];

    /// <summary>
    /// Forgets open steps and makes the next step call read the preferences again. The limits keep
    /// their values until then and serve as the fallback for keys that are not stored.
    /// </summary>
    public static void Reset()
    {
        s_initialized.Value = false;
        s_stepStartTimes.Value.Clear();
    }

    public static void Restart()
    {
        // The event is static and would go on calling this class after a restart; UpdateSettings
        // subscribes again.
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        // A step left open is dropped, so an EndStep that arrives after the restart finds no start
        // and reports nothing.
        s_stepStartTimes.Value.Clear();
    }

    /// <summary>
    /// Values that UpdateSettings stores later do not reach the two limits until this runs again,
    /// after a Reset or by a direct call.
    /// </summary>
    public static void Initialize()
    {
        s_usersModLimit.Value = ReadSetting(TrackerUsersModLimitKey, s_usersModLimit.Value, DefaultUsersModLimit);
        s_usersModThreshold.Value = ReadSetting(TrackerUsersModThresholdKey, s_usersModThreshold.Value, DefaultUsersModThreshold);
        s_initialized.Value = true;
    }

    /// <summary>Keeps the settings of the tracking for the next start, and follows their changes.</summary>
    public static void UpdateSettings(IConfig config)
    {
        // Subscribing comes before the null check below, so a configuration without these settings
        // is still followed, and repeated calls leave one subscription.
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        Config.Config.OnConfigUpdated += OnConfigUpdated;

        SystemConfig settings = config.TryGetDefaultFromDictionary<SystemConfig>();
        if (settings.IsNull())
            return;

        Preferences.Set(TrackerEnabledKey, !settings.LoadingTrackingDisabled);
        Preferences.Set(FpsTrackerEnabledKey, !settings.FpsTrackingDisabled);
        // These three are written when positive, so a setting that is absent or 0 in the
        // configuration keeps the value stored before.
        StoreIfSet(TrackerUsersModLimitKey, settings.LoadingTrackingLimit);
        StoreIfSet(TrackerUsersModThresholdKey, settings.LoadingTrackingThreshold);
        StoreIfSet(FpsHitchThresholdKey, settings.HitchFpsThreshold);
        // Saved once, after all the settings have been put in place.
        Preferences.Save();
    }

    /// <summary>
    /// A null set counts as a change of everything. Otherwise the settings are stored again if
    /// SystemConfig is among the updated types.
    /// </summary>
    public static void OnConfigUpdated(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs is null || RequiredConfigs.Any(updatedConfigs.Contains))
            UpdateSettings(config);
    }

    /// <summary>A step of the first loading, which ends with this call.</summary>
    public static void LogStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        // Two conditions must hold: one of the two screens belongs to the initial loading, and
        // that loading has not ended yet. From Splash to Main qualifies at startup, but a return
        // to Splash later is not reported.
        if (IsInitialLoadingScreenChange(screenName, prevScreenName) && !LoadingTimeMetricsManager.InitialLoadingEnded)
            LoadingTimeMetricsManager.ReportInitialLoadingStep(commandName);
    }

    public static void StartStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        string key = GetStepKey(commandName, screenName, prevScreenName);
        // Starting the same step again before it has ended overwrites the time, so the length is
        // measured from the latest start.
        s_stepStartTimes.Value[key] = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
    }

    public static void EndStep(string commandName, string screenName, string prevScreenName)
    {
        EnsureInitialized();
        // Looking up and removing are one operation: a second EndStep for the same step, or one
        // without a StartStep, reports nothing.
        if (s_stepStartTimes.Value.Remove(GetStepKey(commandName, screenName, prevScreenName), out DateTimeOffset start))
            LoadingTimeMetricsManager.LogLoadingTimeMetric(commandName, start);
    }

    /// <summary>Records the end of a screen change.</summary>
    public static void EndStep(string screenName, string prevScreenName)
    {
        LogStep(CommandNameLoadingScreensEnd, screenName, prevScreenName);
        // Unlike LogStep, this tests the new screen alone. A change from Splash to Main therefore
        // logs the final step and also reports the loading, while a change to Splash does not
        // report it.
        if (!IsInitialLoadingScreen(screenName))
            LoadingTimeMetricsManager.ReportLoading();
    }

    /// <summary>Records a request for another screen. The context names the caller.</summary>
    public static void LogShowScreen(string screenName, string prevScreen, string context)
    {
        // The condition is the opposite of the one in LogStep, so one call either starts the
        // timing of an ordinary screen change or logs a step of the initial loading, not both.
        if (!IsInitialLoadingScreenChange(screenName, prevScreen))
            LoadingTimeMetricsManager.LoadingStarted(initial: false, screenName, prevScreen, context);

        LogStep(CommandNameShowScreen, screenName, prevScreen);
    }

    public static bool IsInitialLoadingScreen(string screenName) => s_initialLoadingScreens.Contains(screenName);

    /// <summary>
    /// Either end is enough: LoadingScreen to Main and Main to LoadingScreen both count.
    /// </summary>
    public static bool IsInitialLoadingScreenChange(string screenName, string prevScreenName) =>
        IsInitialLoadingScreen(screenName) || IsInitialLoadingScreen(prevScreenName);

    /// <summary>
    /// For example, ShowScreen from Splash to Main gives ShowScreen_Main_Splash. The new screen
    /// comes first, and swapping the two names in StartStep or EndStep would break the pairing.
    /// </summary>
    public static string GetStepKey(string commandName, string screenName, string prevScreenName) =>
        $"{commandName}_{screenName}_{prevScreenName}";

    /// <summary>
    /// Lets the step methods work without an earlier call to Initialize. It costs one check once
    /// the settings have been read.
    /// </summary>
    private static void EnsureInitialized()
    {
        if (!s_initialized.Value)
            Initialize();
    }

    private static int ReadSetting(string key, int current, int fallback)
    {
        // A key that is not stored yields the current value. With a fallback of 100, a stored 0 or
        // -5 gives 100 and a stored 25 gives 25, so the result is at least 1 as long as the
        // fallback is.
        int stored = Preferences.GetInt(key, current);
        return stored < 1 ? fallback : stored;
    }

    /// <summary>
    /// Zero and negative values mean that nothing is set, and leave the stored preference
    /// untouched.
    /// </summary>
    private static void StoreIfSet(string key, int value)
    {
        if (value > 0)
            Preferences.Set(key, value);
    }
}
