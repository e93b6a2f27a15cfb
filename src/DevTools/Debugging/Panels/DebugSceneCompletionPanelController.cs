/*
 * Rewrites the player's scene progress so that a chosen task of a chosen scene comes next. The two
 * dropdowns supply the scene and the task's index, and GoToTask then rebuilds the progress of all
 * the ordered scenes. CompleteSceneTasksUpTo does the actual completing, for earlier scenes in
 * full and for the target in part, and sends a message for each task.
 */
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Episodes;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Moves the player to any task of any scene.</summary>
internal sealed class DebugSceneCompletionPanelController : DebugPanelController
{
    private IEpisodicScenesManager Scenes => Resolve<IEpisodicScenesManager>();

    private IEpisodeTaskManager Tasks => Resolve<IEpisodeTaskManager>();

    protected override void OnInit(DebugRows rows)
    {
        string[] scenes = [.. Scenes.OrderedScenes.Select(static scene => scene.Uid)];
        UiDropDown scenesDropdown = rows.Choice("Scene", scenes);
        UiDropDown tasksDropDown = rows.Choice("Task", []);
        rows.Button("Reset the current scene", ResetCurrentSceneProgressHandler);
        // Without scenes there is no target to go to, and ListTasks(0) would read past the end of
        // the empty array.
        if (scenes.Length == 0)
            return;

        rows.Button("Go to task", () => GoToTask(scenes, scenes[scenesDropdown.Value], tasksDropDown.Value));
        scenesDropdown.Changed.Add(ListTasks);
        ListTasks(0);

        void ListTasks(int scene) =>
            tasksDropDown.SetOptions(Tasks.GetOrCreateConfigsOf(scenes[scene]).Select(static task => task.Uid));
    }

    /// <summary>Completes all earlier scenes and the first tasks of the target, and forgets all later progress.</summary>
    private void GoToTask(string[] scenes, string targetUid, int taskIndex)
    {
        IEpisodicScenesManager.SceneToLoad = Player.CurrentEpisodeScene = targetUid;
        Scenes.ResetSceneDebug();
        int target = Array.IndexOf(scenes, targetUid);
        // With scenes A, B, C and D, target C and task index 2, A and B are completed, C gets its
        // first two tasks, and D is left without progress.
        foreach ((int index, string uid) in scenes.Index())
        {
            // The old progress has to go first: completing appends to the scene's list, so tasks
            // already in it would be entered twice.
            Player.EpisodeScenesProgress.Remove(uid);
            Player.OpenedEpisodeScenes.Remove(uid);
            if (index < target)
            {
                Scenes.TryAddOpenedSceneDebug(uid);
                CompleteSceneTasksUpTo(uid, int.MaxValue);
            }
            else if (index == target)
            {
                OpenAt(uid, taskIndex);
            }
        }

        PlayerManager.MarkDirty(force: false);
    }

    private void OpenAt(string sceneUid, int taskIndex)
    {
        // The index doubles as a count: 0 completes nothing and 2 completes tasks 0 and 1, which
        // leaves the chosen task as the next one.
        CompleteSceneTasksUpTo(sceneUid, taskIndex);
        Scenes.OpenScene(sceneUid);
        // At task 0 the scene is marked as not visited and its intro entry gets -1; from task 1 on
        // it is visited and the entry gets 1.
        bool isBegun = taskIndex >= 1;
        EpisodicScenesManager.IsNewSceneVisited = isBegun;
        Player.UpdateLastInteractionTimestamp("intro_" + sceneUid, isBegun ? 1 : -1);
        Tasks.CacheGroupsOfSameDependencies(sceneUid);
    }

    /// <summary>
    /// Take stops at the end of the list, so int.MaxValue means all tasks. Each uid is added before
    /// its message is sent, so a listener that reads the progress finds the task already completed.
    /// </summary>
    private void CompleteSceneTasksUpTo(string sceneUid, int count)
    {
        var dispatcher = Resolve<IEventDispatcher>();
        List<string> completed = Tasks.GetProgressOf(sceneUid);
        foreach (SceneTaskConfig task in Tasks.GetOrCreateConfigsOf(sceneUid).Take(count))
        {
            completed.Add(task.Uid);
            EpisodicTaskCompletedEvent message = dispatcher.GetMessage<EpisodicTaskCompletedEvent>();
            message.Set(task.Uid);
            dispatcher.TriggerEvent(message);
        }
    }

    private void ResetCurrentSceneProgressHandler()
    {
        Scenes.ResetSceneDebug();
        // Empties the task list of the current scene but leaves the scene itself current. Without
        // a current scene, just the reset above takes place.
        if (Player.CurrentEpisodeScene is { } sceneUid)
            Tasks.GetProgressOf(sceneUid).Clear();
    }
}
