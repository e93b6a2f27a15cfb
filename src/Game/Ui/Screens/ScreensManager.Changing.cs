/*
 * Runs a change as one routine, ShowScreenRoutine, from telling the old controller to raising the
 * outcome. BuildScreen creates the controller, loads its resources and switches to it; it runs as
 * a routine of its own, so that its failure can be inspected and the closing steps still follow.
 * The field _isTransitionSucceeded carries the outcome between the steps and decides which
 * listeners hear of it. FinalizeTransition clears the progress flags before EndShowScreen raises
 * the outcome, so that a listener can start the next change.
 */
using System.Collections;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Culling;
using Tilewind.Core.Extensions;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

// Runs one screen change. If a step fails, the change still ends, and the old or the next screen is usable.
public sealed partial class ScreensManager
{
    /// <summary>No cover is worth more waiting than this, in seconds.</summary>
    private const double LongestCoverWait = 10;

    /// <summary>True from the moment a change begins to build its screen.</summary>
    private bool _showingInProgress;

    /// <summary>
    /// Set from the status of the commands and cleared when a later step gives up. It is final only
    /// once BuildScreen has ended.
    /// </summary>
    private bool _isTransitionSucceeded;
    /// <summary>
    /// Unscaled, so that a paused or slowed game doesn't distort the loading time sent to
    /// analytics.
    /// </summary>
    private double _currentLoadingTimeStart;

    private IEnumerator ShowScreenRoutine(ScreenType target)
    {
        PrepareStart(target);
        // New requests are already refused during these waits, but _showingInProgress is still
        // false, so a low memory warning spares only the current screen's group and what is
        // visible.
        yield return null;
        yield return Wait.EndOfFrame;

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensCheckInProgress, target);
        _isTransitionSucceeded = _hasSwitched = false;
        _showingInProgress = true;
        _currentLoadingTimeStart = FrameTime.UnscaledNow;
        _errorMonitor.StartShowScreen(target, _screensBuilder.PreviousScreenType);
        CrashLoggerService.Log($"Begin transition to screen {target}");

        // Waiting for a separate routine keeps an exception in Failure instead of ending this one,
        // which would leave the transition in progress for good.
        Routine building = StartRoutine(BuildScreen(target));
        yield return building;
        CullingManager.Stop();
        if (building.Failure is not null)
            GiveUpUnlessShown();

        // Nothing else would remove the cover from the old screen.
        if (!_isTransitionSucceeded)
            _transitionManager.EndTransitionAsync().Forget();

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensPostFinish, target);
        yield return WaitForUncovering(target);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransition, target);
        // The controller is null here if none could be created.
        yield return FinalizeTransition(_ctrl, target);
        EndShowScreen(target);
    }

    private void PrepareStart(ScreenType target)
    {
        // Set before the controller and the listeners are called, so that a request made by one of
        // them counts as made during a change.
        IsTransitionInProgress = true;
        UpdateFunnel("ShowScreenRoutine");
        TransitionProgress = 0;
        _nextScreen = target;
        IScreensController? left = GetCurrentController();
        GuardedCall(left is null ? null : left.TransitionStarted);
        ScreenType current = GetCurrentScreenType();
        OnScreenChangingStarted.RaiseForEach(listener => listener(current, left));
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensConfig, target);
        _config.TriggerOnConfigUpdated().Forget();
    }

    private IEnumerator BuildScreen(ScreenType target)
    {
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreen, target);
        yield return CreateScreen(target);
        // After a failed creation the controller is null and the success flag false, so ending
        // here is enough to report the failure.
        if (_ctrl is not IController controller)
            yield break;

        ControllerView record = RecordOf(controller, target.ToInt());
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensHandleResources, target);
        yield return HandleResources(target, record);
        // The visit counts once the resources are handled, even if the flag is false by then. An
        // exception in HandleResources skips it.
        _visitsCount[target] = GetVisitsCountPerSession(target) + 1;
        if (!_isTransitionSucceeded)
            yield break;

        // The old screen is replaced only when the cover can be ended, or after 10 seconds in any
        // case.
        yield return WaitAtMost(LongestCoverWait, _transitionManager.CanBeEnded);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccess, target);
        yield return SwitchTo(record, target);
    }

    private IEnumerator WaitForUncovering(ScreenType target)
    {
        bool isReady = _transitionManager.IsReady(target.ToString());
        UpdateFunnel($"ShowScreenRoutinePostFinish {isReady}");
        // With the curtain shown, or no transition ready for this target, there is no cover to
        // wait for.
        if (_isCurtainShown || !isReady)
        {
            _isCurtainShown = false;
            Curtain.OrNull()?.Hide(immediately: false);
            yield break;
        }

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensPostFinishWait, target);
        // Here _previousScreenType still names the screen that was left, as EndShowScreen updates
        // it later. After the loading screen the condition holds at once.
        yield return WaitAtMost(
            LongestCoverWait, () => !_transitionManager.IsShown() || _previousScreenType == ScreenType.LoadingScreen);
    }

    private IEnumerator FinalizeTransition(IScreensController? controller, ScreenType target)
    {
        UpdateFunnel($"FinalizeTransition {_isTransitionSucceeded}");
        string missing = controller is null ? ", Controller is null!" : "";
        CrashLoggerService.Log($"Finishing transition to screen {target}, success={_isTransitionSucceeded}{missing}");
        if (_isTransitionSucceeded)
        {
            float seconds = (float)(FrameTime.UnscaledNow - _currentLoadingTimeStart);
            GuardedCall(() => Analytics.SetScreen(_screensBuilder.CurrentScreenType.ToString(), seconds));
            GuardedCall(controller is null ? null : controller.TransitionCompleted);
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransitionEndTransition, target);
            // ShowScreenRoutine has already done this for a failed change.
            _transitionManager.EndTransitionAsync().Forget();
            yield return null;
        }
        else if (GetCurrentController() is { } old)
        {
            // The old screen stays, although it was told that it would be replaced.
            GuardedCall(old.TransitionCompleted);
        }

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensFinalizeTransitionOnScreenChanged, target);
        // Raised after a failure too, with the view that stayed. The controller can then be null,
        // so listeners have to accept that.
        if (_currentControllerView is { } shown)
            OnScreenChanged.RaiseForEach(listener => listener((ScreenType)shown.ViewType, controller, shown.View));
        else
            CrashLoggerService.Log("_currentControllerView null");

        // Cleared only after OnScreenChanged, so its listeners can't start a change yet. Those of
        // the outcome, raised next by EndShowScreen, can.
        _showingInProgress = false;
        IsTransitionInProgress = false;
    }

    /// <summary>The listeners may start another change, whose own listeners must stay.</summary>
    private void EndShowScreen(ScreenType target)
    {
        _errorMonitor.EndShowScreen();
        FunnelTracker.EndFunnel(Funnel.LoadingScreens);
        LoadingProcessTracker.EndStep(target.ToString(), GetTrackingPreviousScreenType());
        // Delegates are immutable, so this copy still holds the listeners after the field is
        // cleared.
        Action<ScreenType>? succeeded = OnSuccessedScreenTransition;
        ForgetOneShotListeners();
        if (_isTransitionSucceeded)
        {
            // Set before the listeners run, because a change that they start reads it. After a
            // failure it keeps its value, as the old screen is still there.
            _previousScreenType = target;
            succeeded.RaiseForEach(listener => listener(target));
        }
        else
        {
            OnFailedScreenTransition.RaiseForEach(listener => listener(target));
        }
    }

    /// <summary>
    /// OnFailedScreenTransition is left alone: the builder subscribes to it once, not for each
    /// change.
    /// </summary>
    private void ForgetOneShotListeners()
    {
        OnCurrentScreenTransitionComplete = null;
        OnSuccessedScreenTransition = null;
    }

    /// <summary>
    /// Ends silently when the time is up, so a caller that depends on the condition has to test it
    /// again. A condition that already holds costs no frame here.
    /// </summary>
    private static IEnumerator WaitAtMost(double seconds, Func<bool> isOver)
    {
        double end = FrameTime.UnscaledNow + seconds;
        while (!isOver() && FrameTime.UnscaledNow < end)
            yield return null;
    }

    /// <summary>Runs a call whose failure must not abort the transition.</summary>
    private void GuardedCall(Action? call)
    {
        try
        {
            // Null is allowed, because callers pass it when there is no controller to tell.
            call?.Invoke();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
            QzvDebug.LogError(LogCat.General, $"The change to {_nextScreen} goes on without what failed: {failure.Message}");
        }
    }
}
