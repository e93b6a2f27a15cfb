/*
 * Runs one change of the screen as a chain of routines. Run announces the start, BuildScreen
 * creates the controller, loads its resources and switches to it, and FinalizeTransition reports
 * the outcome. The helpers get this object and share its state: creation and loading write
 * IsSucceeded, and later steps read it to decide whether to go on. Loading and switching also
 * share one ScreenCover. A failed build does not end Run, so the cover is still lifted and the
 * change is still closed.
 */
using System.Collections;
using Tilewind.App.Commands;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Culling;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>
/// One change of the screen. It creates the next screen, loads what that screen needs, switches and uncovers. If a step fails,
/// the change still ends, and the old or the next screen is usable.
/// </summary>
internal sealed class ScreenChange
{
    private readonly ScreenCreation _creation;
    private readonly ScreenCover _cover;
    private readonly ScreenLoading _loading;
    private readonly ScreenSwitch _switch;
    private readonly TransitionManager _transitions;
    /// <summary>
    /// Unscaled time, taken after the first frames of Run, so the preparations are not part of the
    /// duration sent to analytics.
    /// </summary>
    private double _startTime;

    public ScreenChange(
        ScreensManager screens, ScreenType target, CommandBase? transitionCommand, CreateScreenCommand createScreenCommand)
    {
        Screens = screens;
        Target = target;
        _transitions = screens._transitionManager;
        _creation = new ScreenCreation(this, transitionCommand, createScreenCommand);
        _cover = new ScreenCover(this);
        _loading = new ScreenLoading(this, _cover);
        _switch = new ScreenSwitch(this, _cover);
    }

    public ScreensManager Screens { get; }

    public ScreenType Target { get; }

    /// <summary>False until the next screen is created, and again if a later step fails.</summary>
    public bool IsSucceeded { get; set; }

    public static void UpdateFunnel(string stage) => FunnelTracker.UpdateFunnel(Funnel.LoadingScreens, stage);

    /// <summary>
    /// Checks the condition once a frame and gives up when the unscaled time is over. A condition
    /// that already holds costs no frame. The caller is not told which of the two ended the wait.
    /// </summary>
    public static IEnumerator WaitAtMost(double seconds, Func<bool> isOver)
    {
        double end = FrameTime.UnscaledNow + seconds;
        while (!isOver() && FrameTime.UnscaledNow < end)
            yield return null;
    }

    public IEnumerator Run()
    {
        PrepareStart();
        yield return null;
        yield return Wait.EndOfFrame;

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensCheckInProgress);
        // From here until FinalizeTransition clears the flag, a low-memory clean-up spares the
        // target and the previous screen instead of the current one.
        Screens.Disposal.IsChanging = true;
        _startTime = FrameTime.UnscaledNow;
        Screens.ErrorMonitor.StartShowScreen(Target, Screens.Builder.PreviousScreenType);
        CrashLoggerService.Log($"Begin transition to screen {Target}");

        // The build runs as a routine of its own, so that its failure can be read from Failure
        // below while this routine carries on to the closing steps.
        Routine building = Screens.StartRoutine(BuildScreen());
        yield return building;
        CullingManager.Stop();
        if (building.Failure is not null)
            _switch.GiveUpUnlessShown();

        // Nothing else would remove the cover from the old screen.
        if (!IsSucceeded)
            _transitions.EndTransitionAsync().Forget();

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensPostFinish);
        yield return _cover.WaitForUncovering();
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransition);
        yield return FinalizeTransition(_creation.Controller);
        Screens.ErrorMonitor.EndShowScreen();
        FunnelTracker.EndFunnel(Funnel.LoadingScreens);
        LoadingProcessTracker.EndStep(Target.ToString(), Screens.GetTrackingPreviousScreenType());
        Screens.RaiseResult(Target, IsSucceeded);
    }

    public void LogStep(string step) =>
        LoadingProcessTracker.LogStep(step, Target.ToString(), Screens.GetTrackingPreviousScreenType());

    /// <param name="part">The done part of the step, from 0 to 1.</param>
    public void UpdateTransitionProgress(ShowScreenRoutineSteps step, float part = 1)
    {
        // Each step has an equal share of the bar. If COUNT were 4, a step with the value 1 that
        // is half done would give (0.5 + 1) / 4 = 0.375.
        Screens.TransitionProgress = (part + (int)step) / (int)ShowScreenRoutineSteps.COUNT;
        if (_transitions.CanShowProgressBar())
            _transitions.SetProgressValue(Screens.TransitionProgress);
    }

    /// <summary>Runs a call whose failure must not abort the transition.</summary>
    public void GuardedCall(Action? call)
    {
        // A null call does nothing. An exception is logged and goes no further, so the steps after
        // the call still run.
        try
        {
            call?.Invoke();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, Screens);
            QzvDebug.LogError(LogCat.General, $"The change to {Target} goes on without what failed: {failure.Message}");
        }
    }

    private void PrepareStart()
    {
        UpdateFunnel("ShowScreenRoutine");
        Screens.BeginChange(Target);
        IScreensController? left = Screens.GetCurrentController();
        // The null test has to be here: making a delegate from a null controller would throw
        // before GuardedCall could catch it.
        GuardedCall(left is null ? null : left.TransitionStarted);
        Screens.RaiseChangingStarted(left);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensConfig);
        Screens.GameConfig.TriggerOnConfigUpdated().Forget();
    }

    private IEnumerator BuildScreen()
    {
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreen);
        yield return _creation.Run();
        // Creation leaves the controller null when it has given up. There is then no record to
        // load, and IsSucceeded is already false.
        if (_creation.Controller is not IController controller)
            yield break;

        ControllerView record = Screens.RecordOf(controller, Target);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensHandleResources);
        yield return _loading.Run(record);
        // The visit counts as soon as loading is over, even if it failed.
        Screens.CountVisit(Target);
        if (!IsSucceeded)
            yield break;

        // The switch goes ahead after the time limit even if the transition never reports that it
        // can be ended.
        yield return WaitAtMost(ScreenCover.LongestWaitSeconds, _transitions.CanBeEnded);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccess);
        yield return _switch.Run(record);
    }

    private IEnumerator FinalizeTransition(IScreensController? controller)
    {
        UpdateFunnel($"FinalizeTransition {IsSucceeded}");
        string missing = controller is null ? ", Controller is null!" : "";
        CrashLoggerService.Log($"Finishing transition to screen {Target}, success={IsSucceeded}{missing}");
        if (IsSucceeded)
        {
            float seconds = (float)(FrameTime.UnscaledNow - _startTime);
            GuardedCall(() => Analytics.SetScreen(Screens.Builder.CurrentScreenType.ToString(), seconds));
            GuardedCall(controller is null ? null : controller.TransitionCompleted);
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransitionEndTransition);
            // Only a successful change ends its transition here; a failed one has already done so
            // in Run.
            _transitions.EndTransitionAsync().Forget();
            yield return null;
        }
        else if (Screens.GetCurrentController() is { } old)
        {
            // The old screen stays, although it was told that it would be replaced.
            GuardedCall(old.TransitionCompleted);
        }

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransitionOnScreenChanged);
        Screens.EndChange(controller);
        Screens.Disposal.IsChanging = false;
    }
}
