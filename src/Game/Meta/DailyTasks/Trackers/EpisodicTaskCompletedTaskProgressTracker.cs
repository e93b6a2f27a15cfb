/*
 * Adds one for each completed scene task, and sends the player to the current scene instead of the
 * next level. Before a task is picked, it checks that enough work is left in the scenes.
 */
using FBConfig;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the tasks that the player builds in the scenes.</summary>
public sealed class EpisodicTaskCompletedTaskProgressTracker : MessageTaskProgressTracker<EpisodicTaskCompletedEvent>
{
    public override string TaskType => "Meta";

    public override void OnFlowRequested()
    {
        var message = EventDispatcher.GetMessage<BuildEpisodicSceneEvent>();
        message.Set(
            Context.Resolve<IPlayerManager>().Player!.CurrentEpisodeScene ?? "",
            false,
            Context.Resolve<IScreensManager>().GetCurrentScreenType());
        EventDispatcher.TriggerEvent(message);
    }

    public override bool CheckIfTaskIsCompletable(DailyTasksConfig taskConfig)
    {
        IReadOnlyList<string> scenes = Context.Resolve<IEpisodicScenesManager>().GetListOfRemainingSceneUid();
        // Remaining scenes with 3 and 4 tasks allow an amount of 7 but not 8. Without scenes the
        // answer is no, whatever the amount.
        return scenes.Count > 0 && scenes.Sum(
            Context.Resolve<IEpisodeTaskManager>().GetNumberOfRemainingTasks) >= taskConfig.Amount;
    }
}
