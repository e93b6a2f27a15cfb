/*
 * Holds the fixed texts of the loading tracker: names of loading steps, names of screens, and
 * preference keys. The step names form a tree, in which a sub-step is its parent's constant plus a
 * suffix, so changing a parent's text changes its sub-steps too. The tracker's methods take step
 * and screen names as plain strings and join them into the key that pairs a step's start with its
 * end, so both calls need the same constants.
 */
namespace Tilewind.Services.Analytics.Metrics;

// The names and keys are known to the reports and to stored settings.
public static partial class LoadingProcessTracker
{
    /// <summary>
    /// The step names from here on are meant for the commandName parameter. The text itself is
    /// passed on to the loading metrics, so a changed text shows up there as a different step.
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
    /// Comes out as LoadingScreens_TransitionRoutines_EnsureCityTransitionReady; the other composed
    /// names follow the same pattern.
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
    /// The suffix repeats part of the parent, so the full text is
    /// LoadingScreens_OnTransitionSuccess_OnTransitionSuccessFadeout.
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

    /// <summary>
    /// Not one of the initial loading screens, so arriving here from another ordinary screen counts
    /// as a normal screen change.
    /// </summary>
    public const string ScreenNameMain = "Main";
    /// <summary>
    /// This screen and the next make up the initial loading: a change to or from either belongs to
    /// it.
    /// </summary>
    public const string ScreenNameSplash = "Splash";
    /// <summary>
    /// Singular, unlike the step name LoadingScreens. Screen names are compared exactly, so the two
    /// cannot stand in for each other.
    /// </summary>
    public const string ScreenNameLoading = "LoadingScreen";

    /// <summary>
    /// The keys from here on address values in Preferences that outlast the process. A value saved
    /// under one text is not found under another.
    /// </summary>
    public const string TrackerEnabledKey = "PT/Enabled";
    public const string FpsTrackerEnabledKey = "PT/FpsEnabled";
    /// <summary>
    /// This setting and the next are read back by Initialize, where a stored value below 1 gives
    /// way to the default.
    /// </summary>
    public const string TrackerUsersModLimitKey = "PT/UsersModLimit";
    public const string TrackerUsersModThresholdKey = "PT/UsersModThreshold";
    /// <summary>
    /// The text is used exactly as it stands, both to save the threshold and to find it again.
    /// </summary>
    public const string FpsHitchThresholdKey = "PT/FpsHitchThreshol";
}
