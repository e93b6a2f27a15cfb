using System.Collections;
using Tilewind.App.Crashes;
using Tilewind.Core.Culling;
using Tilewind.Core.Extensions;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

// Replaces one screen by another.
public sealed partial class ScreensManager
{
    /// <summary>Seconds after which a controller that isn't ready is given up.</summary>
    private const double LongestControllerWait = 30;

    /// <summary>Seconds after which the cover lifts even if textures of the next screen are still loading.</summary>
    private const double LongestTextureWait = 5;

    private const double UncoveredDissolveSeconds = 0.2;

    /// <summary>The screen to go back to if showing the next one fails; null outside that step.</summary>
    private ControllerView? _leftControllerView;

    private bool _isSwitching;

    /// <summary>The change shows no transition, because the next screen is loaded.</summary>
    private bool _isUncovered;

    /// <summary>True once the next screen shows.</summary>
    private bool _hasSwitched;

    private IEnumerator SwitchTo(ControllerView record, ScreenType target)
    {
        UpdateFunnel("ShowScreenRoutineOnTransitionSuccess");
        _isSwitching = true;
        ControllerView? previous = _leftControllerView = _currentControllerView;
        _currentControllerView = record;
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessPreLoadScreen, target);
        yield return _transitionManager.PreLoadScreen();

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessWaitScrCtrlView, target);
        yield return WaitScreenControllerView(record);

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessCacheResources, target);
        ScreenType current = GetCurrentScreenType();
        NextScreenPreShown.RaiseForEach(listener => listener(current, GetCurrentController()));
        CrashLoggerService.Log($"HideScreen {record.Controller.GetType()}");
        if (_isUncovered)
            GameScreen.Dissolve(UncoveredDissolveSeconds);

        ShowScreenView(record.Controller);
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessViewReady, target);
        UpdateTransitionProgress(ShowScreenRoutineSteps.ViewReady);
        _isSwitching = false;
        _hasSwitched = true;
        _leftControllerView = null;

        RaiseTransitionComplete();
        CullingManager.Stop();
        HideAndDisposeScreen(previous, target).Forget();

        // Collect the garbage of the change behind the cover, so that no collection is due soon after.
        yield return null;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Func<bool> isDrawn = GameScreen.ExpectCompletePicture(LongestTextureWait);
        while (!isDrawn())
            yield return null;

        // The collection above runs in the background and skips the middle generation, which could take 20 ms of a visible frame.
        // The screen's first picture takes long enough without it.
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);

        LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessEndTransition, target);
        _transitionManager.EndTransitionAsync().Forget();
        yield return null;

        current = GetCurrentScreenType();
        ScreenCreated.RaiseForEach(listener => listener(current, GetCurrentController()));
    }

    private IEnumerator WaitScreenControllerView(ControllerView record)
    {
        UpdateFunnel("WaitScreenControllerView");
        yield return WaitAtMost(LongestControllerWait, record.IsReady);
        UpdateTransitionProgress(ShowScreenRoutineSteps.ControllerViewReady);
        UpdateFunnel("WaitScreenControllerView View Ready");
        yield return WaitAtMost(LongestControllerWait, record.Controller.IsReady);
        if (!record.IsReady() || !record.Controller.IsReady())
            throw new TimeoutException($"{record.Controller.GetType()} did not get ready");

        UpdateTransitionProgress(ShowScreenRoutineSteps.ControllerReady);
    }

    private void ShowScreenView(IController controller)
    {
        UpdateFunnel("ShowScreenView");
        controller.Show();
        UpdateTransitionProgress(ShowScreenRoutineSteps.ShowScreenView);
    }

    private void RaiseTransitionComplete()
    {
        OnScreenTransitionComplete.RaiseForEach(listener => listener(_nextScreen));
        Action<ScreenType>? complete = OnCurrentScreenTransitionComplete;
        OnCurrentScreenTransitionComplete = null;
        complete.RaiseForEach(listener => listener(_nextScreen));
    }

    /// <summary>Recovers from a failed change: keeps the new screen if it already shows, otherwise the old one.</summary>
    private void GiveUpUnlessShown()
    {
        if (_hasSwitched)
            return;

        _isTransitionSucceeded = false;
        if (!_isSwitching)
            return;

        _isSwitching = false;
        if (!ReferenceEquals(_currentControllerView, _leftControllerView) && _currentControllerView is { } broken)
        {
            GuardedCall(broken.Controller.Hide);
            broken.View?.SetGoActive(false);
        }

        _currentControllerView = _leftControllerView;
        _leftControllerView = null;
    }
}
