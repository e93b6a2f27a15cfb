/*
 * Drives the leaderboard modal from opening to closing. OnShow subscribes to the view, the score
 * manager and the date boundary, then ShowCurrentCategory picks between a climb animation, plain
 * rows and the no-connection state for _currentCategory. Tab taps, newly loaded scores and the
 * debug callback lead back to that method. The climb runs as a coroutine that locks input until it
 * finishes, and StopAnimation lifts the lock when it is cut short. OnHide unsubscribes, restores
 * the default category and ends a finished tournament.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Routines;
using Tilewind.Meta.Calendar;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>Shows one of the five leaderboards at a time, and animates the player's climb since it was last seen.</summary>
/// <remarks>Closing the modal after the weekly tournament has ended closes the tournament and pays its prize.</remarks>
public sealed class LeaderboardModalController : EventBaseModalsController<ILeaderboardViewPresenter>
{
    private const string DefaultCategory = LeaderboardFilterTypes.PlayersCountry;
    private const float PauseSeconds = 1.5f;
    private const int DebugDelta = 5;

    private WeeklyLeaderboardManager _weeklyLeaderboardManager = null!;
    private ILeaderboardManager _leaderboardManager = null!;
    private GameNotificationManager _notificationManager = null!;
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private string _currentCategory = DefaultCategory;
    private bool _weeklyLeaderboardsEnded;
    /// <summary>
    /// True if the current category had no rows when it was last drawn; only then does
    /// OnScoresLoaded redraw it.
    /// </summary>
    private bool _isWaitingForRows;
    private Routine? _ranksDeltaAnimationRoutine;

    protected override string EventUid { get; set; } = CurrencyFlow.GameEvents.WeeklyLeaderboard;

    private RanksDeltas Deltas => _leaderboardManager.GetLastDeltas();

    /// <summary>
    /// Only stores the category and draws nothing, so it has to be called before the modal is
    /// shown. OnHide puts the default back, so the choice lasts for one showing.
    /// </summary>
    public void SetupCategory(string category) => _currentCategory = category;

    /// <summary>Plays a climb of five places in the shown leaderboard.</summary>
    public void DebugRestartAnimation()
    {
        // The running climb has to end first, or two routines would drive the view at once.
        StopAnimation();
        Deltas.SetDelta(_currentCategory, DebugDelta);
        ShowCurrentCategory();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
        _leaderboardManager = context.Resolve<ILeaderboardManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.SetupDebugAnimationCallback(DebugRestartAnimation);
        // Removing before adding leaves a single subscription even if OnShow runs twice without
        // OnHide between.
        View.TabCategorySelected -= TabSelectedHandler;
        View.TabCategorySelected += TabSelectedHandler;
        _leaderboardManager.ScoresLoaded -= OnScoresLoaded;
        _leaderboardManager.ScoresLoaded += OnScoresLoaded;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        // Has to precede ShowCurrentCategory, which reads _weeklyLeaderboardsEnded for the offline
        // message.
        RefreshLeaderboardEnd();
        ShowCurrentCategory();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _currentCategory = DefaultCategory;
        _leaderboardManager.ScoresLoaded -= OnScoresLoaded;
        // The subscriptions above are dropped in either case; the steps below need the view and
        // are left out when the modal is not ready.
        if (!IsReady())
            return;

        View!.TabCategorySelected -= TabSelectedHandler;
        if (_weeklyLeaderboardsEnded)
            _weeklyLeaderboardManager.EndCurrentWeeklyLeaderboard();

        _weeklyLeaderboardsEnded = false;
        StopAnimation();
    }

    private static int GetPlayerIndex(FilteredScoresData data)
    {
        data.FindOwnScore(out int index);
        return index;
    }

    /// <summary>Returns a copy of the standings with the player's row back at <paramref name="oldIndex"/>.</summary>
    private static FilteredScoresData Rewind(FilteredScoresData data, int ownIndex, int oldIndex)
    {
        FilteredScoresData before = data.Clone();
        // With ranks of index + 1, ownIndex 2 and oldIndex 5, the own row takes rank 6 and moves
        // to index 5. The rows ranked 4, 5 and 6 slide to indexes 2 to 4, and the loop gives them
        // ranks 3, 4 and 5. The rank is copied before the move, while oldIndex still holds the row
        // that had it.
        before.Replace(before[ownIndex] with { Position = before[oldIndex].Position }, ownIndex);
        before.MoveFromTo(ownIndex, oldIndex);
        for (int i = ownIndex; i < oldIndex; i++)
            before.Replace(before[i] with { Position = before[i].Position - 1 }, i);

        return before;
    }

    private void TabSelectedHandler(string category)
    {
        if (category == _currentCategory)
            return;

        _currentCategory = category;
        ShowCurrentCategory();
    }

    /// <summary>Rows that show already stay as they are, so that none moves under the player's finger.</summary>
    private void OnScoresLoaded()
    {
        if (_isWaitingForRows)
            ShowCurrentCategory();
    }

    private void RefreshLeaderboardEnd()
    {
        WeeklyLeaderboardStatus status = _weeklyLeaderboardManager.Status;
        // These states leave both the flag and the timer view as they were.
        if (status is WeeklyLeaderboardStatus.Inactive or WeeklyLeaderboardStatus.OutOfBounds)
            return;

        _weeklyLeaderboardsEnded = status == WeeklyLeaderboardStatus.Ended;
        View!.SetupTimerView(_weeklyLeaderboardsEnded);
    }

    private void ShowCurrentCategory()
    {
        View!.SetInputLocked(false);
        View.SetSnappingEnabled(true);
        bool hasData = _leaderboardManager.HasData(_currentCategory);
        // Also set in the no-connection state, so that rows which arrive later replace it.
        _isWaitingForRows = !hasData;
        bool isOnline = ConnectivityStatusManager.ConnectivityReachable;
        if (hasData && Deltas.GetDelta(_currentCategory) > 0)
        {
            _ranksDeltaAnimationRoutine = CoroutineExecutor.StartCoroutine(RanksAnimationRoutine(View, _currentCategory));
        }
        else if (isOnline || hasData)
        {
            // Being online without rows also leads here; OnScoresLoaded then draws the category
            // again once the scores are in.
            View.ShowCategory(_currentCategory, _leaderboardManager.GetFilteredScoresData(_currentCategory), clear: true);
            ResetCurrentTabNotifier();
        }
        else
        {
            View.ShowNoConnection(_currentCategory);
        }

        if (!isOnline && hasData && _currentCategory == LeaderboardFilterTypes.PlayersWeekly && _weeklyLeaderboardsEnded)
            _overlayDialogManager.ShowFloatingText(View.FloatingTextAnchor, "OFFLINE_CONNECTION_PROBLEM");
    }

    /// <summary>Clears the badge and marks the rank as seen, so that the climb is not played again.</summary>
    private void ResetCurrentTabNotifier()
    {
        _notificationManager.GetLeaderboardNotifier(LeaderboardFilterTypes.CategoryToNotifierType(_currentCategory))
            .ResetNotifier();
        _playerManager.Player?.SocialInfo.AssignSeenToVisualized(_currentCategory);
    }

    private IEnumerator RanksAnimationRoutine(ILeaderboardViewPresenter view, string category)
    {
        view.SetInputLocked(true);
        view.SetSnappingEnabled(false);
        int delta = Deltas.GetDelta(category);
        // Cleared before the first pause, so a climb that is interrupted does not play again.
        Deltas.SetDelta(category, 0);

        FilteredScoresData data = _leaderboardManager.GetFilteredScoresData(category);
        int offset = LeaderboardViewPresenter.GetPlayerIndexOffsetForLeaderboard(category);
        int ownIndex = GetPlayerIndex(data);
        // The climb cannot start below the last row: with 10 rows, an own index of 8 and a delta
        // of 5, oldIndex is 9 and the row climbs one place.
        int oldIndex = Math.Min(ownIndex + delta, data.ScoresCount - 1);
        // A negative own index, or a row that is already last, leaves no climb to play.
        if (ownIndex >= 0 && oldIndex > ownIndex)
        {
            FilteredScoresData before = Rewind(data, ownIndex, oldIndex);
            view.ShowCategory(category, before, clear: true);
            if (oldIndex > offset)
                view.FocusOnListItem(oldIndex);

            yield return WaitCache.Seconds(PauseSeconds);
            // Set by the view's callback and polled once a frame; input stays locked until it
            // turns true, so the routine depends on that callback running.
            bool hasLanded = false;
            view.ShowDeltaAnimated(before, oldIndex - ownIndex, () => hasLanded = true);
            ResetCurrentTabNotifier();
            while (!hasLanded)
                yield return null;

            // Swaps the rewound copy for the real standings and keeps the scroll position where
            // the climb ended.
            view.ShowCategory(category, data, clear: false);
            yield return WaitCache.Seconds(PauseSeconds);
        }
        else
        {
            view.ShowCategory(category, data, clear: true);
            ResetCurrentTabNotifier();
        }

        // With an offset of 3, an own index of 2 leaves pinning off and an index of 3 turns it on
        // again.
        view.SetSnappingEnabled(GetPlayerIndex(data) >= offset);
        view.SetInputLocked(false);
        _ranksDeltaAnimationRoutine = null;
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => RefreshLeaderboardEnd();

    private void StopAnimation()
    {
        if (_ranksDeltaAnimationRoutine is null)
            return;

        CoroutineExecutor.StopCoroutine(_ranksDeltaAnimationRoutine);
        _ranksDeltaAnimationRoutine = null;
        // A stopped routine does not reach its own last lines, so the view is unlocked here.
        View!.SetSnappingEnabled(true);
        View.SetInputLocked(false);
    }
}
