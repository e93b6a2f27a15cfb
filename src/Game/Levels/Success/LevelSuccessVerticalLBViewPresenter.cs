/*
 * Shows a side map's leaderboard on the success screen. StartMainFlow lets the rest of the screen
 * go on at once, while a coroutine waits for the opponents' data and then refreshes the list. The
 * handle in _wait marks a wait in progress, and StopWaiting ends it before a new start and on
 * hiding.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Levels.Success;

/// <summary>The screen after a won level with the leaderboard of a side map.</summary>
public sealed class LevelSuccessVerticalLBViewPresenter : LevelSuccessBaseViewPresenter
{
    [Authored]
    internal EventLeaderboardScrollView _leaderboard = null!;

    /// <summary>The minimum seconds before the leaderboard is shown, so that it does not jump.</summary>
    [Authored]
    internal float _delayBeforeLBForceShow = 1;

    private ICoroutineExecutor _routineExecutor = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private Routine? _wait;

    protected override void InitOnce(IContext context)
    {
        base.InitOnce(context);
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _leaderboard.Init(context);
        _leaderboard.Configure(scrollable: true, animate: false);
    }

    protected override void StartMainFlow()
    {
        StopWaiting();
        if (GameEventManager.GetCurrentSideMapEvent() is SideMapGameEvent sideMapEvent)
        {
            EventLeaderboardViewModel model = EventLeaderboardViewModel.CreateViewModel(sideMapEvent);
            // Null and empty lists both count as no items. The empty model is shown first, then
            // the update is requested before the coroutine starts, so its first check can already
            // see an update in progress.
            if (model.Items is not { Count: > 0 }
                && !sideMapEvent.IsUpdatingDataNow
                && ConnectivityStatusManager.ConnectivityReachable)
            {
                Show(model);
                sideMapEvent.UpdateRemoteDataIfNeeded();
            }

            _wait = _routineExecutor.StartCoroutine(ShowWhenLoaded(sideMapEvent, model));
        }

        OnWaitComplete();
    }

    /// <summary>
    /// The wait is stopped before the list is cleared; otherwise the coroutine could fill it again
    /// on a hidden screen.
    /// </summary>
    protected override void OnHide()
    {
        StopWaiting();
        _leaderboard.Clear();
        base.OnHide();
    }

    private IEnumerator ShowWhenLoaded(SideMapGameEvent sideMapEvent, EventLeaderboardViewModel model)
    {
        // Both conditions must be met. With the default of 1 second, data arriving after 0.3 is
        // shown at 1, and data arriving after 2.4 is shown then. If the update ends without
        // opponents, the wait ends too and Items becomes null.
        double earliest = FrameTime.Now + _delayBeforeLBForceShow;
        while (FrameTime.Now < earliest || (sideMapEvent.CachedOpponents is null && sideMapEvent.IsUpdatingDataNow))
            yield return null;

        model.Items = sideMapEvent.CachedOpponents;
        Show(model);
        _wait = null;
    }

    private void Show(EventLeaderboardViewModel model) =>
        _leaderboard.Refresh(model, leagueRefreshedCallback: null, _overlayDialogManager);

    /// <summary>
    /// Also runs when nothing is waiting, as on the first start, so the executor is then passed
    /// null.
    /// </summary>
    private void StopWaiting()
    {
        _routineExecutor.StopCoroutine(_wait);
        _wait = null;
    }
}
