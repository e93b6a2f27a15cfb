/*
 * Brings in the content of the next screen as a chain of coroutines and decides on the way whether
 * the change needs a cover. HandleResources runs the resource managers one by one, then hands over
 * to LoadView, which caches what the view itself needs; whichever of them first has to wait calls
 * StartTransition. A failure throws nothing: it clears _isTransitionSucceeded, and later steps
 * read that flag. UpdateTransitionProgress turns the current step and _reloadResourceManagerIndex
 * into the progress value, so the index must advance as managers finish.
 */
using System.Collections;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Culling;
using Tilewind.Core.Extensions;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

// Loading the next screen's resources, behind a cover if that takes time.
public sealed partial class ScreensManager
{
    /// <summary>How long a change of screen waits for content that the screen can do without, in seconds.</summary>
    private const double LongestOptionalWait = 5;

    private readonly List<ISpecializedResourceManager> _resourceManagers = [];
    /// <summary>
    /// Index of the last manager that is done, and -1 before the first, so that index + 1 is the
    /// number of finished managers.
    /// </summary>
    private int _reloadResourceManagerIndex;
    private bool _isCurtainShown;
    private ScreenFadeOutParams _screenFadeOutParams;

    /// <summary>Managers load in the order of their adding.</summary>
    public void AddResourceManager(ISpecializedResourceManager resourceManager) => _resourceManagers.Add(resourceManager);

    private IEnumerator HandleResources(ScreenType target, ControllerView record)
    {
        UpdateFunnel("ShowScreenRoutineHandleResources");
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensHandleResources, target);
        _reloadResourceManagerIndex = -1;
        UpdateTransitionProgress(ShowScreenRoutineSteps.ReloadResources);

        bool isCovered = false;
        string screenName = target.ToString();
        // Loops over a copy, because the coroutine is suspended between managers and a manager
        // added meanwhile would break the enumeration of the list itself.
        foreach (ISpecializedResourceManager manager in _resourceManagers.ToArray())
        {
            manager.TryReloadAsync(screenName, target).Forget();
            // A required manager has no deadline. An optional one gets 5 seconds counted from its
            // own start, so two slow optional ones can hold the change for about 10 seconds.
            double end = manager.IsRequired ? double.MaxValue : FrameTime.UnscaledNow + LongestOptionalWait;
            while (manager.IsLoading(screenName, GetTrackingPreviousScreenType())
                && !manager.HasFailed()
                && FrameTime.UnscaledNow < end)
            {
                // The cover comes up only once there is something to wait for, and once for all
                // managers. Showing it takes time itself, so the loop then checks its condition
                // again before it waits another frame.
                if (!isCovered)
                {
                    isCovered = true;
                    yield return StartTransition(target, noTransition: false);
                    continue;
                }

                UpdateTransitionProgress(ShowScreenRoutineSteps.ReloadResources);
                yield return null;
            }

            // Runs after a timeout too: an optional manager that is merely slow has no failure to
            // take, and the change goes on without it.
            TakeFailureOf(manager);
            _reloadResourceManagerIndex++;
            string done = LoadingProcessTracker.CommandNameLoadingScreensHandleResourcesIterateDone;
            LogStep($"{done}_{manager.GetType().Name}", target);
        }

        // A failed required manager doesn't end the loop above. The remaining managers still get
        // their turn, and only the view is skipped.
        if (_isTransitionSucceeded)
            yield return LoadView(target, record, isCovered);

        UpdateTransitionProgress(ShowScreenRoutineSteps.ReloadResources);
        UpdateFunnel($"ShowScreenRoutineHandleResources {_isTransitionSucceeded}");
    }

    private void TakeFailureOf(ISpecializedResourceManager manager)
    {
        if (!manager.HasFailed())
            return;

        // Reset before the check for IsRequired, so that an optional manager's failure is cleared
        // as well. Left standing, it would end the wait for that manager at once in the next
        // change.
        manager.ResetFailure();
        if (!manager.IsRequired)
            return;

        _isTransitionSucceeded = false;
        QzvDebug.LogError(LogCat.General, $"ShowScreenRoutine: {manager.GetType()} failure handled, canceling transition");
    }

    private IEnumerator LoadView(ScreenType target, ControllerView record, bool isCovered)
    {
        // Waits without a time limit until the view exists or the record reports that there will
        // be none. The second case falls through to the failure below.
        while (!record.Controller.GetView.IsAlive() && !record.HasNoView)
            yield return null;

        if (record.Controller.GetView.OrNull() is not { } view)
        {
            _isTransitionSucceeded = false;
            QzvDebug.LogError(LogCat.General, $"ShowScreenRoutine: {target} has no view, canceling transition");
            yield break;
        }

        UpdateFunnel("CacheViewResources");
        view.CacheResources(ResourceCache);
        ResourceCache.ReloadAllAsync().Forget();
        // Asked after the reload has begun: if nothing is loading even then, the change can do
        // without a cover unless one is enforced. The enforcement is used up here and doesn't
        // reach the next change.
        bool showsTransition = ResourceCache.IsLoading() || _enforceTransition;
        _enforceTransition = false;
        // SwitchTo reads this to dissolve between the pictures. It is true only if neither the
        // managers nor the view made a cover necessary.
        _isUncovered = !isCovered && !showsTransition;
        if (!isCovered)
            yield return StartTransition(target, noTransition: !showsTransition);

        while (ResourceCache.IsLoading())
        {
            yield return null;
            UpdateTransitionProgress(ShowScreenRoutineSteps.CacheViewResources);
        }
    }

    /// <summary>
    /// Takes one of three ways: a transition without a cover, the screen's own transition if it is
    /// ready, or the curtain in its place. The waits for a cover are bounded by LongestCoverWait,
    /// so one that never reports itself as shown doesn't block the change.
    /// </summary>
    private IEnumerator StartTransition(ScreenType target, bool noTransition)
    {
        string uid = target.ToString();
        ScreenType previous = _screensBuilder.PreviousScreenType;
        if (noTransition)
        {
            _transitionManager.BeginTransition(uid, previous, out _screenFadeOutParams, noTransition: true);
            ScreenType current = GetCurrentScreenType();
            OnScreenChangingStarted.RaiseForEach(listener => listener(current, GetCurrentController()));
            yield break;
        }

        UpdateFunnel("Check Transition isReady");
        bool isReady = _transitionManager.IsReady(uid);
        UpdateFunnel($"ShowScreenRoutineStartTransition {isReady}");
        if (isReady)
        {
            _transitionManager.BeginTransition(uid, previous, out _screenFadeOutParams, noTransition: false);
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensTransitionRoutinesIsShown, target);
            yield return WaitAtMost(LongestCoverWait, _transitionManager.IsShown);
        }
        else if (Curtain.OrNull() is { } curtain)
        {
            _isCurtainShown = true;
            curtain.Show(immediately: false);
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensTransitionRoutinesIsVisible, target);
            yield return WaitAtMost(LongestCoverWait, curtain.IsVisible);
        }

        CullingManager.Start();
    }

    private void UpdateTransitionProgress(ShowScreenRoutineSteps step)
    {
        float part = step switch
        {
            ShowScreenRoutineSteps.ExecuteCommands => _doneCommandCount / (float)_totalCmdCount,
            ShowScreenRoutineSteps.ReloadResources => ResourceManagersProgress(),
            ShowScreenRoutineSteps.CacheViewResources => ResourceCache.Progress,
            _ => 1,
        };
        // Each step fills one seventh of the bar, and part is the share done within it. Reloading
        // that is half done gives (0.5 + 1) / 7, about 0.21, and ViewReady gives (1 + 6) / 7 = 1.
        TransitionProgress = (part + (int)step) / (int)ShowScreenRoutineSteps.COUNT;
        if (_transitionManager.CanShowProgressBar())
            _transitionManager.SetProgressValue(TransitionProgress);
    }

    private float ResourceManagersProgress()
    {
        // Counts finished managers only. With four managers, an index of 1 and a progress of 1 for
        // each finished one, this gives 2 / 4 = 0.5. The lower bound of 1 avoids dividing by zero
        // when there are no managers.
        IEnumerable<ISpecializedResourceManager> done = _resourceManagers.Take(_reloadResourceManagerIndex + 1);
        return done.Sum(static manager => manager.Progress()) / Math.Max(_resourceManagers.Count, 1);
    }
}
