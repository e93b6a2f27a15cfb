using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>Gives a star for each stage of a level that the player wins.</summary>
public sealed class EpisodeTaskManager : IEpisodeTaskManager, IContextInitializable, IContextReleasable
{
    private IPlayerManager _playerManager = null!;
    private ILocationManager _locationManager = null!;
    private IEventDispatcher _eventDispatcher = null!;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<LevelResultPredicted>(OnLevelResultPredicted);
    }

    public void ReleaseByContext(IContext context) =>
        _eventDispatcher.RemoveListener<LevelResultPredicted>(OnLevelResultPredicted);

    public void HandleDebugWin(ScreenType screenType, ILevel level) => HandleWin(screenType, level);

    public void UpdateProgressOf(string sceneUid, string taskUid)
    {
    }

    public void CacheGroupsOfSameDependencies(string sceneUid)
    {
    }

    public bool IsSceneCompleted(string sceneUid) => false;

    public int GetCompletedScenesCount() => 0;

    public int GetRemainingSceneCost(string sceneUid) => 0;

    public int GetNumberOfRemainingTasks(string sceneUid) => 0;

    private void OnLevelResultPredicted(LevelResultPredicted message)
    {
        if (message is { Arg0: LevelOutcome.Win, level: { } level })
            HandleWin(message.ScreenType, level);
    }

    /// <summary>A stage below the one that was reached before earns nothing, and neither does the level of an event.</summary>
    private void HandleWin(ScreenType screenType, ILevel level)
    {
        if ((screenType & ScreenType.SideMap) == 0 && (int)level.Stage >= _locationManager.GetLevelStage(level.LevelUid))
            _playerManager.AddStar(1);
    }
}
