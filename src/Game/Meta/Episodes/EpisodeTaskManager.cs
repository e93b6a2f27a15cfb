/*
 * Answers which tasks of a scene are done, open, ready and affordable, by comparing the configured
 * tasks with the list of finished uids in the player's record. UpdateProgressOf is the step that
 * records a finished task and announces it. InitializeByContext must run first, since it resolves
 * the services, reads the configs and subscribes to config, profile and level-result messages.
 * Those messages regroup the current scene's tasks or, after a win, add a star. Groups are kept
 * for one scene at a time and rebuilt when another is asked for.
 */
using System.Collections.Concurrent;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>Keeps the progress of the scenes in the player's record, and gives a star for each level that is won.</summary>
public sealed class EpisodeTaskManager : IEpisodeTaskManager, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// An update that touches none of these types is ignored by InitFromConfig.
    /// </summary>
    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(SceneTaskConfig)];

    private readonly ConcurrentDictionary<string, IReadOnlyList<SceneTaskConfig>> _sceneToTasks = [];
    private readonly List<string> _phaseTasks = [];
    /// <summary>
    /// Returned to callers as it is and refilled by the next call of GetAvailableTasksToFinishOf,
    /// so a caller that keeps the result must copy it.
    /// </summary>
    private readonly List<SceneTaskConfig> _availableTasksToFinish = [];
    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILocationManager _locationManager = null!;
    private IDictionary<string, SceneTaskConfig> _sceneTaskConfig = new Dictionary<string, SceneTaskConfig>();

    /// <summary>Replaced as a whole, because a worker thread may do that while the main thread reads it.</summary>
    private SceneGroups? _groupedTasksByDependencies;

    private IPlayer Player => _playerManager.Player!;

    /// <summary>Looks up the tasks of a scene by their numbers, written with one digit or with two.</summary>
    public static List<TRow> FindTasks<TRow>(IDictionary<string, TRow> rows, string sceneUid)
    {
        // The list's length gives the next number, so the search ends at the first gap: with
        // task_1, task_02 and task_4 it returns two tasks.
        var tasks = new List<TRow>();
        while (rows.TryGetValue($"{sceneUid}_task_{tasks.Count + 1}", out TRow? task)
            || rows.TryGetValue($"{sceneUid}_task_{tasks.Count + 1:D2}", out task))
            tasks.Add(task);

        return tasks;
    }

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _locationManager = context.Resolve<ILocationManager>();
        // Needs the player manager resolved above, because it groups the tasks of the player's
        // current scene.
        InitFromConfig(context.Resolve<IConfig>(), updatedConfigs: null);

        // Unsubscribes first, so that initializing twice does not leave double handlers.
        ReleaseByContext(context);
        Config.Config.OnConfigUpdated += InitFromConfig;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _eventDispatcher.AddListener<LevelResultPredicted>(OnLevelResultPredicted);
        _accountManager.Profile.ScenesCompleted = GetCompletedScenesCount();
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= InitFromConfig;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _eventDispatcher.RemoveListener<LevelResultPredicted>(OnLevelResultPredicted);
    }

    /// <summary>
    /// The rows go in as an argument, which keeps the lambda static. Threads that race may both run
    /// the search, but one result is stored and returned to both.
    /// </summary>
    public IReadOnlyList<SceneTaskConfig> GetOrCreateConfigsOf(string sceneUid) =>
        _sceneToTasks.GetOrAdd(sceneUid, static (uid, rows) => FindTasks(rows, uid), _sceneTaskConfig);

    /// <summary>
    /// Returns the live list from the player's record, not a copy, so adding to it changes the
    /// progress. A missing scene, a null entry or a null list is filled in first, which means that
    /// even a query can write to the record.
    /// </summary>
    public List<string> GetProgressOf(string sceneUid)
    {
        Dictionary<string, PBEpisodeSceneProgress?> scenes = Player.EpisodeScenesProgress;
        if (scenes.GetValueOrDefault(sceneUid) is not { } progress)
            scenes[sceneUid] = progress = new PBEpisodeSceneProgress { SceneId = sceneUid };

        return progress.CompletedTasks ??= [];
    }

    public void CacheGroupsOfSameDependencies(string sceneUid) => GroupTasksOf(sceneUid);

    public IReadOnlyList<string> GetCurrentPhaseTasksOf(string sceneUid)
    {
        List<string> done = GetProgressOf(sceneUid);
        // Also true for a scene without configured tasks and without progress, since 0 equals 0.
        if (done.Count == GetOrCreateConfigsOf(sceneUid).Count)
            return [];

        // A scene that has just opened may be asked for before the worker has grouped its tasks.
        SceneGroups cached =
            _groupedTasksByDependencies is { } known && known.SceneUid == sceneUid ? known : GroupTasksOf(sceneUid);
        _phaseTasks.Clear();
        return ConfigUtils.GetUnlockedTasksFromDependencyGroups(cached.Groups, done, _phaseTasks);
    }

    public IReadOnlyList<SceneTaskConfig> GetAvailableTasksToFinishOf(string sceneUid)
    {
        _availableTasksToFinish.Clear();
        if (IsSceneCompleted(sceneUid))
            return _availableTasksToFinish;

        IReadOnlyList<string> phase = GetCurrentPhaseTasksOf(sceneUid);
        // Ready tasks come first, cheapest first, and the open tasks that still wait for others
        // follow in config order. A key without tasks yields an empty sequence.
        ILookup<bool, SceneTaskConfig> byReadiness = OpenTasksOf(sceneUid).ToLookup(task => phase.Contains(task.Uid));
        int stars = _playerManager.StarCount;
        foreach (SceneTaskConfig task in byReadiness[true].OrderBy(static task => task.StarCost).Concat(byReadiness[false]))
        {
            // Stops at the first task that the stars cannot pay. With 5 stars, ready tasks costing
            // 3 and 1 and a waiting one costing 2, the rest runs 4, 1, -1, so the two ready tasks
            // are returned.
            stars -= task.StarCost;
            if (stars < 0)
                break;

            _availableTasksToFinish.Add(task);
        }

        return _availableTasksToFinish;
    }

    public void UpdateProgressOf(string sceneUid, string taskUid)
    {
        List<string> done = GetProgressOf(sceneUid);
        // A task reported twice is recorded and announced once.
        if (done.Contains(taskUid))
            return;

        // Recorded before the messages go out, so that their listeners already read the new
        // progress.
        done.Add(taskUid);
        _eventDispatcher.Send<EpisodicTaskCompletedEvent, string>(taskUid);
        if (!IsSceneCompleted(sceneUid))
            return;

        _eventDispatcher.Send<AllSceneTasksCompletedEvent, string>(sceneUid);
        _accountManager.Profile.ScenesCompleted = GetCompletedScenesCount();
    }

    public bool IsSceneCompleted(string sceneUid)
    {
        // Without this check a scene with no configured tasks would have no open ones either and
        // would pass as completed.
        if (GetOrCreateConfigsOf(sceneUid).Count > 0)
            return !OpenTasksOf(sceneUid).Any();

        QzvDebug.LogError(LogCat.General, $"No tasks found for scene {sceneUid}");
        return false;
    }

    /// <summary>
    /// Counts the opened scenes before the newest as completed and checks only the newest: four
    /// opened with the last unfinished give 3. A null or empty list gives 0.
    /// </summary>
    public int GetCompletedScenesCount() => Player.OpenedEpisodeScenes is [.., var newest] opened
        ? opened.Count - (IsSceneCompleted(newest) ? 0 : 1)
        : 0;

    public int GetRemainingSceneCost(string sceneUid) => OpenTasksOf(sceneUid).Sum(static task => task.StarCost);

    public int GetNumberOfRemainingTasks(string sceneUid) =>
        GetOrCreateConfigsOf(sceneUid).Count - (sceneUid == Player.CurrentEpisodeScene ? GetProgressOf(sceneUid).Count : 0);

    public void HandleDebugWin(ScreenType screenType, ILevel level) => HandleWin(screenType, level);

    /// <summary>
    /// The filter runs when the result is enumerated and reads the live progress list, so do not
    /// add to that list while enumerating.
    /// </summary>
    private IEnumerable<SceneTaskConfig> OpenTasksOf(string sceneUid)
    {
        List<string> done = GetProgressOf(sceneUid);
        return GetOrCreateConfigsOf(sceneUid).Where(task => !done.Contains(task.Uid));
    }

    /// <summary>
    /// Publishes the uid and its groups in one assignment, so a reader on another thread cannot
    /// pair one scene's uid with another's groups.
    /// </summary>
    private SceneGroups GroupTasksOf(string sceneUid) =>
        _groupedTasksByDependencies =
            new SceneGroups(sceneUid, ConfigUtils.GroupTasksByDependencies(GetOrCreateConfigsOf(sceneUid)));

    private void InitFromConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Null means no particular set of changes, as at start-up, and lets the reading go on.
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        // Keeps the former rows if the config has none to give.
        _sceneTaskConfig = config.Get<SceneTaskConfig>() ?? _sceneTaskConfig;
        CacheGroupsOfSameDependencies(Player.CurrentEpisodeScene ?? "");
    }

    /// <summary>
    /// The profile may bring another current scene, so its tasks are grouped anew and the scene to
    /// load follows it, even when that is null.
    /// </summary>
    private void OnProfileUpdated(IPlayer player)
    {
        CacheGroupsOfSameDependencies(player.CurrentEpisodeScene ?? "");
        IEpisodicScenesManager.SceneToLoad = player.CurrentEpisodeScene;
    }

    private void OnLevelResultPredicted(LevelResultPredicted message)
    {
        if (message is { Arg0: LevelOutcome.Win, level: { } level })
            HandleWin(message.ScreenType, level);
    }

    /// <summary>A stage below the one that was reached before earns nothing, and neither does the level of an event.</summary>
    private void HandleWin(ScreenType screenType, ILevel level)
    {
        // The first test looks for the SideMap bit within the flags. With stage 2 on record for
        // the level, a win at stage 1 adds no star, while one at stage 2 or above adds one.
        if ((screenType & ScreenType.SideMap) == 0 && (int)level.Stage >= _locationManager.GetLevelStage(level.LevelUid))
            _playerManager.AddStar(1);
    }

    private sealed record SceneGroups(string SceneUid, IReadOnlyList<DependencyGroup<string>> Groups);
}
