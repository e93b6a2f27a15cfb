/*
 * Edits the state of the current daily tasks, which it fetches from the manager for each action.
 * The dropdown holds task uids behind a heading entry, and AddProgress looks the task up again by
 * the selected uid. The list is filled on opening and again after a skip to the next day.
 */
using Tilewind.App.Logging;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.DailyTasks;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Adds progress to the daily tasks, resets them, and skips to the next day.</summary>
internal sealed class DebugDailyTasksController : DebugPanelController
{
    private UiDropDown _tasksListDropdown = null!;

    private IDailyTasksManager Manager => Resolve<IDailyTasksManager>();

    protected override void OnInit(DebugRows rows)
    {
        _tasksListDropdown = rows.Choice("Task", []);
        rows.Command("Score", "Add progress", AddProgress);
        rows.Button("Reset all tasks", ResetAll);
        rows.Button("Next day", () =>
        {
            Manager.SkipToNextDay();
            PopulateTasksList();
        });
        PopulateTasksList();
    }

    private void PopulateTasksList()
    {
        // Entry 0 is a heading, and the list returns to it after each refill, so progress needs a
        // fresh choice of task.
        _tasksListDropdown.SetOptions(["Select Task", .. Manager.GetCurrentTasks().Select(static task => task.TaskUid ?? "")]);
        _tasksListDropdown.SetQuietly(0);
    }

    private void AddProgress(UiInputField input)
    {
        // Null, 0 and negative numbers are refused. The variable score is assigned just when the
        // pattern matches, so the return has to come before its use.
        if (input.Number is not (> 0 and int score))
        {
            QzvDebug.LogError(LogCat.General, "Score has to be more than 0");
            return;
        }

        string selectedTaskUid = _tasksListDropdown.Options[_tasksListDropdown.Value];
        // "Select Task" matches no task uid; Find then returns null and nothing is added.
        Manager.GetCurrentTasks().Find(task => task.TaskUid == selectedTaskUid)?.Progress += score;
    }

    private void ResetAll()
    {
        foreach (TaskState task in Manager.GetCurrentTasks())
            (task.Progress, task.IsClaimed) = (0, false);

        // The streak reward is recorded with the player, not with a task, so the loop above
        // doesn't reach it.
        Player.DailyTaskState.StreakRewardClaimed = false;
    }
}
