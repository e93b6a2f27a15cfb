/*
 * Connects the daily tasks manager, which holds the tasks and the streak, to the modal's view.
 * Showing the modal refreshes the cycle, fills the view and subscribes to its events and to
 * TasksUpdated; hiding it undoes the subscriptions. A claim or a swap goes to the manager first,
 * and only a success updates the row, which is already turning by then.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>The modal of the daily tasks.</summary>
public sealed class DailyTasksController : BaseModalsController<IDailyTasksModalViewPresenter>
{
    private IDailyTasksManager _dailyTasksManager = null!;
    /// <summary>
    /// The streak last given to the view. It starts at the current day, so days finished before
    /// initialization are not animated.
    /// </summary>
    private int _lastStreak;

    private List<TaskState> CurrentTasks => _dailyTasksManager.GetCurrentTasks();

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _dailyTasksManager = context.Resolve<IDailyTasksManager>();
        _lastStreak = _dailyTasksManager.CurrentStreakDay;
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removes handlers left by an earlier show, which would otherwise run twice for each
        // press.
        Unsubscribe();
        _dailyTasksManager.RefreshCycle();
        _dailyTasksManager.MarkAsSeen();
        SetupView();
        View!.OnClaimed += Claim;
        View.OnSwapped += Swap;
        View.OnFlowRequested += Go;
        // Subscribed last, so an update raised by the refresh above does not draw the view an
        // extra time.
        _dailyTasksManager.TasksUpdated += SetupView;
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Comes before the calls below, so that their updates no longer redraw the view from here.
        Unsubscribe();
        _dailyTasksManager.TryClaimStreakReward();

        // Midnight may have passed.
        _dailyTasksManager.RefreshCycle();
    }

    private static void Log(string family, string uid) =>
        Analytics.LogEvent(new DauInteractionsEvent("daily_tasks", family, uid, notifierStatus: 0));

    private void Unsubscribe()
    {
        View?.OnClaimed -= Claim;
        View?.OnSwapped -= Swap;
        View?.OnFlowRequested -= Go;
        _dailyTasksManager.TasksUpdated -= SetupView;
    }

    private void SetupView()
    {
        View!.RefreshModalHeader();
        // The countdown gets a function rather than a number, so each call reads the time anew,
        // with 0 once the task day is over.
        View.Setup(() => _dailyTasksManager.IsTaskDayOver ? 0 : _dailyTasksManager.GetTimeLeft());
        ShowStreak();
        View.SetupItems(CurrentTasks);
    }

    private void ShowStreak()
    {
        View!.SetupStreak(_dailyTasksManager.CurrentStreakDay, _lastStreak);
        _lastStreak = _dailyTasksManager.CurrentStreakDay;
    }

    private int IndexOf(string uid) => CurrentTasks.FindIndex(task => task.TaskUid == uid);

    private void Claim(string uid)
    {
        if (_dailyTasksManager.TryClaimTask(uid))
        {
            View!.UpdateItem(uid, CurrentTasks[IndexOf(uid)]);
            if (_dailyTasksManager.CurrentStreakDay != _lastStreak)
            {
                ShowStreak();
                _dailyTasksManager.TryClaimStreakReward();
            }
        }

        View!.RefreshModalHeader();
    }

    private void Swap(string uid)
    {
        // Taken before the swap, because the new task is read from the same place and may have
        // another uid.
        int index = IndexOf(uid);
        if (!_dailyTasksManager.TrySwapTask(uid))
            return;

        Log("refresh_task", uid);
        View!.UpdateItem(uid, CurrentTasks[index]);
    }

    private void Go(string uid)
    {
        Log("tap_on_task", uid);
        View!.HideFromCloseButton();
        _dailyTasksManager.FlowRequested(uid);
    }
}
