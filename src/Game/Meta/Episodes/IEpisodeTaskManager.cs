using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>Pays the player's stars for the tasks of a scene.</summary>
public interface IEpisodeTaskManager
{
    /// <summary>A forced win gives the same star as a played one.</summary>
    void HandleDebugWin(ScreenType screenType, ILevel level);

    void UpdateProgressOf(string sceneUid, string taskUid);

    void CacheGroupsOfSameDependencies(string sceneUid);

    bool IsSceneCompleted(string sceneUid);

    int GetCompletedScenesCount();

    int GetRemainingSceneCost(string sceneUid);

    int GetNumberOfRemainingTasks(string sceneUid);
}
