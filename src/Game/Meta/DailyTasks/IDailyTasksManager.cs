using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks;

/// <summary>The day's tasks and the streak of days on which all were claimed.</summary>
/// <remarks>
/// Only the first half of the tasks is shown. Each shown task can be swapped for its partner in the second half.
/// </remarks>
public interface IDailyTasksManager : IDailyTasksReminderSource
{
    /// <summary>Raised after a day's tasks were made.</summary>
    event Action? TasksUpdated;

    /// <summary>Whether the modal was opened since the flow after a level was last interrupted.</summary>
    bool JustShown { get; }

    int VisibleTasks { get; }

    /// <summary>Whether the tasks are those of an earlier day, as after midnight in their open modal.</summary>
    bool IsTaskDayOver { get; }

    bool ShouldAutoShowIntro(ScreenType currentScreen);

    /// <summary>Returns whether a task was completed since the modal was last opened.</summary>
    bool ShouldAutoShow(ScreenType currentScreen);

    /// <summary>Opens the modal, the first time after its intro.</summary>
    void ShowModal(bool autoShow);

    bool ShouldShowHud(ScreenType currentScreen);

    /// <summary>Returns the saved list itself.</summary>
    List<TaskState> GetCurrentTasks();

    bool TryClaimTask(string uid);

    bool TrySwapTask(string uid);

    /// <summary>Takes away the badge that invites to look at new tasks. One for completed tasks stays.</summary>
    void MarkAsSeen();

    /// <summary>Pays and shows the reward of a finished day, once.</summary>
    bool TryClaimStreakReward();

    /// <summary>For debugging: makes the current tasks a day older.</summary>
    void SkipToNextDay();

    /// <summary>Makes new tasks if the current ones are not of today.</summary>
    void RefreshCycle();

    /// <summary>Sends the player to where a task progresses, also if it is no longer one of today's.</summary>
    void FlowRequested(string uid);

    /// <summary>Starts the feature, once all services of the game exist.</summary>
    void Setup();

    /// <summary>Returns the task's row, or the empty row.</summary>
    DailyTasksConfig GetTaskConfig(string? taskUid);
}
