using FBConfig;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>The tasks of the scenes, and the stars that pay for them.</summary>
public interface IEpisodeTaskManager
{
    /// <summary>Returns a scene's tasks in the order of their numbers. The list ends at the first number without a row.</summary>
    IReadOnlyList<SceneTaskConfig> GetOrCreateConfigsOf(string sceneUid);

    /// <summary>Returns the uids of the tasks that are ready and not done. The next call reuses the list.</summary>
    IReadOnlyList<string> GetCurrentPhaseTasksOf(string sceneUid);

    /// <summary>Records a task as done and announces it. The caller spends the stars and saves.</summary>
    void UpdateProgressOf(string sceneUid, string taskUid);

    /// <summary>Returns the player's own list of the scene's completed tasks.</summary>
    List<string> GetProgressOf(string sceneUid);

    /// <summary>Groups a scene's tasks by their dependencies ahead of their use. It may be called on a worker thread.</summary>
    void CacheGroupsOfSameDependencies(string sceneUid);

    /// <summary>
    /// Returns the tasks that the player's stars pay for one after another: the ready ones, cheapest first, then later ones by
    /// number. The next call reuses the list.
    /// </summary>
    IReadOnlyList<SceneTaskConfig> GetAvailableTasksToFinishOf(string sceneUid);

    /// <summary>A forced win gives the same star as a played one.</summary>
    void HandleDebugWin(ScreenType screenType, ILevel level);

    /// <summary>A scene without tasks is never completed, and logs an error.</summary>
    bool IsSceneCompleted(string sceneUid);

    int GetCompletedScenesCount();

    /// <summary>Returns the stars that the scene's open tasks cost.</summary>
    int GetRemainingSceneCost(string sceneUid);

    /// <summary>Any scene but the current one counts as not begun.</summary>
    int GetNumberOfRemainingTasks(string sceneUid);
}
