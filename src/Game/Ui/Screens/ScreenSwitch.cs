using System.Collections;
using Tilewind.App.Crashes;
using Tilewind.Core.Culling;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Replaces one screen by another, once the next one is loaded.</summary>
internal sealed class ScreenSwitch(ScreenChange change, ScreenCover cover)
{
    /// <summary>After this time, a controller that isn't ready is given up.</summary>
    private const double LongestControllerWaitSeconds = 30;

    private const double UncoveredDissolveSeconds = 0.2;

    private readonly ScreensManager _screens = change.Screens;

    /// <summary>The screen to go back to if showing the next one fails; null outside that step.</summary>
    private ControllerView? _leftControllerView;

    private bool _isSwitching;

    /// <summary>True once the next screen shows.</summary>
    private bool _hasSwitched;

    public IEnumerator Run(ControllerView record)
    {
        ScreenChange.UpdateFunnel("ShowScreenRoutineOnTransitionSuccess");
        _isSwitching = true;
        ControllerView? previous = _leftControllerView = _screens.CurrentView;
        _screens.CurrentView = record;
        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessPreLoadScreen);
        yield return _screens._transitionManager.PreLoadScreen();

        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessWaitScrCtrlView);
        yield return WaitScreenControllerView(record);

        // Preparing a screen, showing it, starting it and collecting its garbage are too much for one frame.
        if (cover.IsUsed)
            yield return null;

        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessCacheResources);
        _screens.RaiseNextScreenPreShown();
        CrashLoggerService.Log($"HideScreen {record.Controller.GetType()}");
        if (!cover.IsUsed)
            GameScreen.Dissolve(UncoveredDissolveSeconds);

        ShowScreenView(record.Controller);
        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessViewReady);
        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ViewReady);
        _isSwitching = false;
        _hasSwitched = true;
        _leftControllerView = null;

        _screens.RaiseTransitionComplete();
        CullingManager.Stop();
        _screens.Disposal.HideAndDisposeScreen(previous, change.Target).Forget();

        // Collect the garbage of the change behind the cover, so that no collection is due soon after.
        yield return null;
        if (cover.IsUsed)
            yield return null;

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Func<bool> isDrawn = GameScreen.ExpectCompletePicture(ScreenDisposal.LongestTextureWaitSeconds);
        while (!isDrawn())
            yield return null;

        // The collection above runs in the background and skips the middle generation, which could take 20 ms of a visible frame.
        // The screen's first picture takes long enough without it.
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);

        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensOnTransitionSuccessEndTransition);
        _screens._transitionManager.EndTransitionAsync().Forget();
        yield return null;

        _screens.RaiseScreenCreated();
    }

    /// <summary>Recovers from a failed change: keeps the new screen if it already shows, otherwise the old one.</summary>
    public void GiveUpUnlessShown()
    {
        if (_hasSwitched)
            return;

        change.IsSucceeded = false;
        if (!_isSwitching)
            return;

        _isSwitching = false;
        if (!ReferenceEquals(_screens.CurrentView, _leftControllerView) && _screens.CurrentView is { } broken)
        {
            change.GuardedCall(broken.Controller.Hide);
            broken.View?.SetGoActive(false);
        }

        _screens.CurrentView = _leftControllerView;
        _leftControllerView = null;
    }

    private IEnumerator WaitScreenControllerView(ControllerView record)
    {
        ScreenChange.UpdateFunnel("WaitScreenControllerView");
        yield return ScreenChange.WaitAtMost(LongestControllerWaitSeconds, record.IsReady);
        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ControllerViewReady);
        ScreenChange.UpdateFunnel("WaitScreenControllerView View Ready");
        yield return ScreenChange.WaitAtMost(LongestControllerWaitSeconds, record.Controller.IsReady);
        if (!record.IsReady() || !record.Controller.IsReady())
            throw new TimeoutException($"{record.Controller.GetType()} did not get ready");

        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ControllerReady);
    }

    private void ShowScreenView(IController controller)
    {
        ScreenChange.UpdateFunnel("ShowScreenView");
        controller.Show();
        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ShowScreenView);
    }
}
