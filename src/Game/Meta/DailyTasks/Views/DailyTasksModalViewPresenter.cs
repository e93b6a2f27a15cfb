/*
 * Turns task states into view models and hands them to the rows, the streak widget, the timer and
 * the header. The rows' button presses come back as events that carry the task's uid. SetupItems
 * fills all the rows at once and plays their entrance, while UpdateItem gives a single row its
 * next look to show in the middle of its turn. The manager is resolved in OnContextInitialized,
 * which must run before the tasks or the header are set.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.DailyTasks.Views;

public sealed class DailyTasksModalViewPresenter : ModalsViewPresenter, IDailyTasksModalViewPresenter
{
    public const string CongratulationsLocKey = "REWARD_TITLE_CONGRATULATIONS";
    public const string DailyTasksDefaultModalTitleLocKey = "DAILY_TASK_INTRO_MODAL_TITLE";

    private const float ItemAppearSeconds = 0.1f;

    [Authored]
    internal ClockCountdownText _timer = null!;

    [Authored]
    internal DailyTasksStreakWidget _streakWidget = null!;

    [Authored]
    internal DailyTaskItem[] _dailyTaskItems = [];

    [Authored]
    internal LocalizedTextPro _modalHeaderText = null!;

    private IDailyTasksManager _dailyTasksManager = null!;

    public event Action<string>? OnSwapped;

    public event Action<string>? OnClaimed;

    public event Action<string>? OnFlowRequested;

    public void Setup(Func<double> timeLeftFunc) => _timer.Init(Localization, timeLeftFunc);

    public void SetupStreak(int currentStreak, int lastStreak) => _streakWidget.Setup(currentStreak, lastStreak);

    public void SetupItems(IReadOnlyList<TaskState> dailyTasks)
    {
        // Limited by the tasks, by VisibleTasks and, through the loop, by the authored rows. With
        // 5 tasks, 2 visible and 3 rows, the first two rows appear after 0 and 0.1 seconds and the
        // third is hidden.
        int shown = Math.Min(dailyTasks.Count, _dailyTasksManager.VisibleTasks);
        foreach ((int index, DailyTaskItem item) in _dailyTaskItems.Index())
        {
            item.SceneObject.SetActive(index < shown);
            if (index >= shown)
                continue;

            item.Setup(CreateViewModel(dailyTasks[index]), waitForAnimation: false);
            item.Appear(index * ItemAppearSeconds);
        }
    }

    /// <summary>
    /// The row is found by the uid it holds now, which after a swap may differ from the uid of the
    /// task it receives. Nothing happens if no row matches.
    /// </summary>
    public void UpdateItem(string taskUid, TaskState dailyTask) =>
        Array.Find(_dailyTaskItems, item => item.Uid == taskUid)?.Setup(CreateViewModel(dailyTask), waitForAnimation: true);

    public void RefreshModalHeader() => _modalHeaderText.SetTextId(
        _dailyTasksManager.AreAllTasksClaimed() ? CongratulationsLocKey : DailyTasksDefaultModalTitleLocKey);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _dailyTasksManager = context.Resolve<IDailyTasksManager>();
        _streakWidget.InitializeByContext(context);
        // The lambdas read the events at the time of the press, so handlers subscribed after this
        // point are reached too.
        foreach (DailyTaskItem item in _dailyTaskItems)
            item.Init(context, uid => OnClaimed?.Invoke(uid), uid => OnSwapped?.Invoke(uid), uid => OnFlowRequested?.Invoke(uid));
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Setup starts the timer again at the next show.
        _timer.Uninit();
    }

    private DailyTaskViewModel CreateViewModel(TaskState task)
    {
        // The config row's amount serves both as the number in the description and as the goal of
        // the progress bar.
        DailyTasksConfig row = _dailyTasksManager.GetTaskConfig(task.TaskUid);
        return new DailyTaskViewModel(
            task.TaskUid!,
            row.Icon ?? "",
            Localization.getLocalizedTextWithArgs(row.Name ?? "", row.Amount),
            FlatBufferHelper.ToDict(row.Reward, row.RewardLength),
            task.Progress,
            row.Amount,
            task.IsClaimed);
    }
}
