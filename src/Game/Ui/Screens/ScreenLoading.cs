/*
 * Loads the next screen in two stages: the resource managers one after another, then the view and
 * its resources. The cover goes up the first time something is found still loading, so a change
 * with everything at hand is not hidden. A failed required manager or a missing view clears
 * IsSucceeded, which makes ScreenChange leave out the switch. Optional managers can only delay the
 * change.
 */
using System.Collections;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Loads the next screen's resources and its view, behind a cover if that takes time.</summary>
internal sealed class ScreenLoading(ScreenChange change, ScreenCover cover)
{
    /// <summary>How long a change of screen waits for content that the screen can do without.</summary>
    private const double LongestOptionalWaitSeconds = 5;

    /// <summary>
    /// Index of the last manager that is done; at -1 the progress sum takes no manager at all.
    /// </summary>
    private int _reloadResourceManagerIndex = -1;

    public IEnumerator Run(ControllerView record)
    {
        ScreenChange.UpdateFunnel("ShowScreenRoutineHandleResources");
        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensHandleResources);
        UpdateTransitionProgress();

        string screenName = change.Target.ToString();
        // The loop waits across frames, so it goes over a copy in case the list changes meanwhile.
        foreach (ISpecializedResourceManager manager in change.Screens.ResourceManagers.ToArray())
        {
            manager.TryReloadAsync(screenName, change.Target).Forget();
            // A required manager has no deadline and is waited for until it has loaded or failed.
            // An optional one is left behind after five seconds.
            double end = manager.IsRequired ? double.MaxValue : FrameTime.UnscaledNow + LongestOptionalWaitSeconds;
            while (manager.IsLoading(screenName, change.Screens.GetTrackingPreviousScreenType())
                && !manager.HasFailed()
                && FrameTime.UnscaledNow < end)
            {
                // After the cover is up, the loop tests the manager again, since loading may have
                // ended in the meantime.
                if (!cover.IsUsed)
                {
                    yield return cover.Show();
                    continue;
                }

                UpdateTransitionProgress();
                yield return null;
            }

            TakeFailureOf(manager);
            _reloadResourceManagerIndex++;
            string done = LoadingProcessTracker.CommandNameLoadingScreensHandleResourcesIterateDone;
            change.LogStep($"{done}_{manager.GetType().Name}");
        }

        if (change.IsSucceeded)
            yield return LoadView(record);

        UpdateTransitionProgress();
        ScreenChange.UpdateFunnel($"ShowScreenRoutineHandleResources {change.IsSucceeded}");
    }

    private void TakeFailureOf(ISpecializedResourceManager manager)
    {
        if (!manager.HasFailed())
            return;

        // The failure is cleared for optional managers as well, so that it is not taken for a new
        // one in a later change.
        manager.ResetFailure();
        if (!manager.IsRequired)
            return;

        change.IsSucceeded = false;
        QzvDebug.LogError(LogCat.General, $"ShowScreenRoutine: {manager.GetType()} failure handled, canceling transition");
    }

    private IEnumerator LoadView(ControllerView record)
    {
        // The view may arrive some frames after its controller. The wait ends when it is alive or
        // when the record says that there is none.
        while (!record.Controller.GetView.IsAlive() && !record.HasNoView)
            yield return null;

        if (record.Controller.GetView.OrNull() is not { } view)
        {
            change.IsSucceeded = false;
            QzvDebug.LogError(LogCat.General, $"ShowScreenRoutine: {change.Target} has no view, canceling transition");
            yield break;
        }

        ScreenChange.UpdateFunnel("CacheViewResources");
        IResourceCacheHandle resources = change.Screens.ViewResources;
        view.CacheResources(resources);
        resources.ReloadAllAsync().Forget();
        bool isEnforced = change.Screens.TakeEnforcedTransition();
        // An enforced transition shows the cover even if nothing is loading. If the cover is
        // already up from the first stage, neither branch runs.
        if (!cover.IsUsed && (resources.IsLoading() || isEnforced))
            yield return cover.Show();
        else if (!cover.IsUsed)
            cover.Skip();

        while (resources.IsLoading())
        {
            yield return null;
            change.UpdateTransitionProgress(ShowScreenRoutineSteps.CacheViewResources, resources.Progress);
        }
    }

    private void UpdateTransitionProgress()
    {
        IReadOnlyList<ISpecializedResourceManager> managers = change.Screens.ResourceManagers;
        // Only finished managers are summed, so the bar moves when one ends. With two of four done
        // and each reporting 1, the result is 2 / 4 = 0.5; without managers, Max avoids a division
        // by zero and gives 0.
        float progress = managers.Take(_reloadResourceManagerIndex + 1).Sum(static manager => manager.Progress());
        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ReloadResources, progress / Math.Max(managers.Count, 1));
    }
}
