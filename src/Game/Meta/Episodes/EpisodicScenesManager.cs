/*
 * Tracks which scenes are opened and which tasks are done, and opens the next scene when the
 * current one is complete. Two sets mirror the player's record: ReadProgress rebuilds them at
 * initialization and on a profile update, and finished tasks and opened scenes are added as they
 * occur. Setup and config updates both go through InitFromConfig, which replaces the rows and then
 * checks whether a new scene can open. InitializeByContext has to run first, and until Setup or a
 * config update has loaded the table, the look-ups find no rows.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Content.Cities;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Quests;
using Tilewind.Player;

namespace Tilewind.Meta.Episodes;

/// <summary>Decides which scenes are ready, opens them in the player's record, and answers look-ups of their rows.</summary>
public sealed class EpisodicScenesManager
    : IEpisodicScenesManager, IContextInitializable, IContextReleasable, IBundlePredownloadProvider
{
    public const string DefaultEpisodicScene = LocationConstants.DefaultLocation;

    /// <summary>
    /// Counted from the current scene, which is 0, so distances 0, 1 and 2 are downloaded and 3
    /// ends the loop.
    /// </summary>
    private const int ScenesToPredownloadAhead = 2;

    /// <summary>
    /// OnConfigsUpdated ignores an update that names none of these types.
    /// </summary>
    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(ScenesConfig)];

    /// <summary>
    /// Kept apart from the player's record. It starts as true, so scenes that are already opened
    /// count as visited until OpenScene sets it to false.
    /// </summary>
    private static readonly ProcessValue<bool> s_isNewSceneVisited = new(true);

    /// <summary>
    /// A copy of Player.OpenedEpisodeScenes as a set. TryAddOpenedScene has to write both, or the
    /// readiness check and the record would disagree.
    /// </summary>
    private readonly HashSet<string> _openedScenes = [];
    /// <summary>
    /// Holds the tasks of all scenes together, so a scene's dependencies may name tasks of any
    /// other scene.
    /// </summary>
    private readonly HashSet<string> _completedTasks = [];
    /// <summary>
    /// Handed out by GetReadyToOpenScenes and refilled at its next call, so a caller that keeps the
    /// result must copy it.
    /// </summary>
    private readonly List<string> _readyScenes = [];
    private readonly List<string> _remainingScenes = [];
    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ICityAssetsProvider _cityAssetsProvider = null!;
    private IEpisodeTaskManager _episodeTaskManager = null!;
    private IConfig _config = null!;
    private IGameEventManager _gameEventManager = null!;
    private EpisodeResourceManager _episodeAssetsProvider = null!;
    private QuestManager _questManager = null!;
    private BundlesBackgroundDownloaderManager _bundlesBackgroundDownloaderManager = null!;

    /// <summary>False from the opening of a scene until the player has been there.</summary>
    public static bool IsNewSceneVisited
    {
        get => s_isNewSceneVisited.Value;
        set => s_isNewSceneVisited.Value = value;
    }

    /// <summary>
    /// Sorted by UiOrder, and empty until the table has been loaded.
    /// </summary>
    public IReadOnlyList<ScenesConfig> OrderedScenes { get; private set; } = [];

    public IDictionary<string, ScenesConfig> ScenesConfigs { get; private set; } = new Dictionary<string, ScenesConfig>();

    public EpisodicSceneOpenData OpenData { get; set; }

    public string? UICurrentSceneUid { get; set; }

    public EpisodeScreenMode ScreenMode { get; set; }

    public bool ShouldReloadScene { get; set; }

    public bool ShouldWaitForOutro { get; set; }

    /// <summary>
    /// Read from the manager at each use, so it follows a change of the manager's player. It must
    /// not be used before the manager has one.
    /// </summary>
    private IPlayer Player => _playerManager.Player!;

    /// <summary>A scene is ready when it has a row, is not opened, and every task of every dependency group is done.</summary>
    public static bool IsReadyToOpen(
        string sceneUid,
        IReadOnlySet<string> openedScenes,
        IDictionary<string, ScenesConfig> scenes,
        IReadOnlySet<string> tasks) =>
        !openedScenes.Contains(sceneUid)
        && scenes.TryGetValue(sceneUid, out ScenesConfig row)
        && ConfigUtils.ToListOfList(
            Enumerable.Range(0, row.DependenciesLength).Select(row.Dependencies)).TrueForAll(tasks.IsSupersetOf);

    /// <summary>
    /// Needs a player to be present already, since the progress is read at once.
    /// </summary>
    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _cityAssetsProvider = context.Resolve<ICityAssetsProvider>();
        _episodeTaskManager = context.Resolve<IEpisodeTaskManager>();
        _config = context.Resolve<IConfig>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _episodeAssetsProvider = context.Resolve<EpisodeResourceManager>();
        _questManager = context.Resolve<QuestManager>();
        _bundlesBackgroundDownloaderManager = context.Resolve<BundlesBackgroundDownloaderManager>();
        ReadProgress(Player);

        // Removing the handlers first keeps a repeated initialization from attaching them twice,
        // which would run each of them twice per event.
        ReleaseByContext(context);
        Config.Config.OnConfigUpdated += OnConfigsUpdated;
        _accountManager.ProfileUpdated += ReadProgress;
        _eventDispatcher.AddListener<EpisodicTaskCompletedEvent>(OnTaskCompleted);
        _bundlesBackgroundDownloaderManager.RegisterProvider(this);
    }

    /// <summary>
    /// Works only after InitializeByContext, because it uses the services resolved there.
    /// </summary>
    public void ReleaseByContext(IContext context)
    {
        // This event is static and holds a reference to its subscribers, so without the removal
        // this manager would stay alive and keep reacting to updates.
        Config.Config.OnConfigUpdated -= OnConfigsUpdated;
        _accountManager.ProfileUpdated -= ReadProgress;
        _eventDispatcher.RemoveListener<EpisodicTaskCompletedEvent>(OnTaskCompleted);
        _bundlesBackgroundDownloaderManager.UnregisterProvider(this);
    }

    /// <summary>
    /// Besides loading the table, this can open a scene and change the player's record.
    /// </summary>
    public void Setup() => InitFromConfig(_config);

    public bool IsReadyToOpen(string sceneUid) => IsReadyToOpen(sceneUid, _openedScenes, ScenesConfigs, _completedTasks);

    /// <summary>
    /// Only the scene opened last can be unvisited. With the record [a, b] and the flag false, a is
    /// visited, b is not, and an unopened c is not either. Testing Contains first also protects the
    /// index from an empty list.
    /// </summary>
    public bool IsVisited(string sceneUid) =>
        Player.OpenedEpisodeScenes.Contains(sceneUid) && (Player.OpenedEpisodeScenes[^1] != sceneUid || IsNewSceneVisited);

    public IReadOnlyList<string> GetReadyToOpenScenes()
    {
        _readyScenes.Clear();
        // The result follows the keys of the table and not UiOrder. CheckForNewContent opens the
        // first entry.
        _readyScenes.AddRange(ScenesConfigs.Keys.Where(IsReadyToOpen));
        return _readyScenes;
    }

    public void OpenScene(string sceneUid)
    {
        // A refused scene leaves the current scene and the visited flag alone and sends no event.
        if (!TryAddOpenedScene(sceneUid))
            return;

        // UICurrentSceneUid is left out on purpose of its contract: it stays on the finished scene
        // until that scene's completion has played.
        IEpisodicScenesManager.SceneToLoad = Player.CurrentEpisodeScene = sceneUid;
        // TryAddOpenedScene marked the record before the current scene was changed, so this change
        // needs a mark of its own.
        _playerManager.MarkDirty(force: false);
        IsNewSceneVisited = false;
        // Sent last, so listeners already find the new current scene and the cleared visited flag.
        _eventDispatcher.Send<NewEpisodicSceneOpenEvent, string>(sceneUid);
    }

    public string SceneNameOf(string? sceneUid) => RowOf(sceneUid)?.SceneName ?? "";

    public string CityNameOf(string? sceneUid) => RowOf(sceneUid)?.Name ?? "";

    public string CountryNameOf(string? sceneUid) => RowOf(sceneUid)?.CountryName ?? "";

    public string SubTitleOf(string? sceneUid) => RowOf(sceneUid)?.SubTitle ?? "";

    public string UniqueInfoOf(string? sceneUid) => RowOf(sceneUid)?.UniqueInfo ?? "";

    /// <summary>
    /// A scene without a row gives 0, which can't be told apart from a row whose order is 0.
    /// </summary>
    public int OrderOf(string? sceneUid) => RowOf(sceneUid)?.UiOrder ?? 0;

    public string CityTitleNameOf(string? sceneUid) => RowOf(sceneUid)?.TravelJournalTitleName ?? "";

    /// <remarks>The amounts of an item that is listed twice are added up.</remarks>
    public Dictionary<string, int> RewardOf(string? sceneUid)
    {
        var reward = new Dictionary<string, int>();
        ScenesConfig? row = RowOf(sceneUid);
        // Without a row the limit is null and the comparison is false, so the loop is skipped and
        // the reward is empty.
        for (int i = 0; i < row?.RewardLength; i++)
        {
            // Entries of 5 and 3 for the same uid give 8. An entry that is null or has no key is
            // logged and skipped, and the rest still count.
            if (row.Value.Reward(i) is { Key: { } uid } entry)
                reward[uid] = reward.GetValueOrDefault(uid) + entry.Value;
            else
                QzvDebug.LogError(LogCat.Config, $"Reward at index {i} is null for scene {sceneUid}");
        }

        return reward;
    }

    public Task<Sprite?> SnapshotOf(string sceneUid) => _cityAssetsProvider.GetSceneSnapshot(sceneUid);

    public Task<Sprite?> IconOf(string sceneUid) => _cityAssetsProvider.GetSceneIcon(sceneUid);

    /// <summary>
    /// Can only turn the flag on. The uid of a scene other than the current one leaves it as it
    /// was.
    /// </summary>
    public void MarkVisited(string? sceneUid) => IsNewSceneVisited |= sceneUid == Player.CurrentEpisodeScene;

    public void ResetSceneDebug()
    {
        ShouldReloadScene = true;
        // Only the copies are emptied. The next profile update fills them again from the player's
        // record.
        _openedScenes.Clear();
        _completedTasks.Clear();
    }

    public void TryAddOpenedSceneDebug(string sceneUid) => TryAddOpenedScene(sceneUid);

    public IReadOnlyList<string> GetListOfRemainingSceneUid()
    {
        _remainingScenes.Clear();
        // Put in front by hand, because the filter below drops opened scenes.
        _remainingScenes.Add(Player.CurrentEpisodeScene ?? DefaultEpisodicScene);
        _remainingScenes.AddRange(OrderedScenes.Select(static scene => scene.Uid).Where(uid => !_openedScenes.Contains(uid)));
        return _remainingScenes;
    }

    public void CheckToReloadSceneObject(string sceneUid)
    {
        // A scene that is not opened leaves the flag untouched. For an opened one the flag is
        // assigned, so a scene before the last also clears a true set earlier.
        if (_openedScenes.Contains(sceneUid))
            ShouldReloadScene = OrderedScenes is [.., var last] && last.Uid == sceneUid;
    }

    /// <summary>The current scene comes first, then the two after it, and last those that the player has finished.</summary>
    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        var bundles = new List<BackgroundDownloadData>();
        // Null means that the current scene has not been reached yet.
        int? scenesAhead = null;
        foreach (ScenesConfig scene in OrderedScenes)
        {
            // Null plus 1 stays null, and null is never greater than the limit, so earlier scenes
            // pass as Lowest. With the order a to f and b as the current scene, a is Lowest, b is
            // 0 and Highest, c and d are 1 and 2 and High, and e is 3 and ends the loop. The list
            // itself stays in journey order, and only the priority ranks the bundles.
            scenesAhead = scene.Uid == Player.CurrentEpisodeScene ? 0 : scenesAhead + 1;
            if (scenesAhead > ScenesToPredownloadAhead)
                break;

            BackgroundDownloadPriority priority = scenesAhead switch
            {
                null => BackgroundDownloadPriority.Lowest,
                0 => BackgroundDownloadPriority.Highest,
                _ => BackgroundDownloadPriority.High,
            };
            bundles.AddRange(_episodeAssetsProvider.GetLocationBundleNames(scene.Uid)
                .Where(static name => !string.IsNullOrEmpty(name))
                .Select(name => new BackgroundDownloadData(name!, priority)));
        }

        return bundles.Count > 0 ? bundles : null;
    }

    /// <summary>
    /// A null uid is replaced because a dictionary look-up throws on a null key. The result is null
    /// instead of a default row, which lets the callers choose their own fallback.
    /// </summary>
    private ScenesConfig? RowOf(string? sceneUid) => ScenesConfigs.TryGetValue(sceneUid ?? "", out ScenesConfig row) ? row : null;

    /// <summary>
    /// Also moves the scene to load and the scene of the HUD to the player's current one, so a
    /// changed profile doesn't keep showing the scene of the previous state.
    /// </summary>
    private void ReadProgress(IPlayer player)
    {
        _openedScenes.Clear();
        _openedScenes.UnionWith(player.OpenedEpisodeScenes);
        _completedTasks.Clear();
        // A scene whose progress is null adds no tasks.
        _completedTasks.UnionWith(player.EpisodeScenesProgress.Values.SelectMany(static scene => scene?.CompletedTasks ?? []));
        IEpisodicScenesManager.SceneToLoad = UICurrentSceneUid = player.CurrentEpisodeScene;
    }

    /// <summary>
    /// Only keeps the set current. The next scene is opened by CheckForNewContent, which this does
    /// not call.
    /// </summary>
    private void OnTaskCompleted(EpisodicTaskCompletedEvent message) => _completedTasks.Add(message.Arg0);

    private void OnConfigsUpdated(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set gives null, which differs from false, so the table is read again. A set
        // without ScenesConfig gives false and is ignored.
        if (updatedConfigs?.Overlaps(RequiredConfigs) != false)
            InitFromConfig(config);
    }

    private void InitFromConfig(IConfig config)
    {
        ScenesConfigs = config.Get<ScenesConfig>() ?? new Dictionary<string, ScenesConfig>();
        OrderedScenes = [.. ScenesConfigs.Values.OrderBy(static scene => scene.UiOrder)];
        // Runs after both properties are replaced, since readiness is judged by the new rows. This
        // is how a scene added by an update opens for a player who had finished the last one.
        CheckForNewContent();
    }

    /// <summary>While an end-of-content event runs, a new scene waits until the event's reward has been claimed.</summary>
    private void CheckForNewContent()
    {
        // Both must hold: the current scene is complete, and at least one scene is ready.
        if (!_episodeTaskManager.IsSceneCompleted(Player.CurrentEpisodeScene ?? "")
            || GetReadyToOpenScenes() is not [var next, ..])
            return;

        GameEventBase? gameEvent =
            _gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsEndOfContent, skipResourceCheck: true);
        // Only an event that is launched and whose introduction has been shown holds the scene
        // back. With no such event, or one in another state, the scene opens now.
        if (gameEvent is EndOfContentGameEvent { IsLaunched: true, IntroductionAlreadyShown: true })
            return;

        OpenScene(next);
        _episodeTaskManager.CacheGroupsOfSameDependencies(next);
    }

    /// <summary>
    /// Shared by OpenScene and the debug entry. It records the scene as opened but doesn't make it
    /// the current one.
    /// </summary>
    private bool TryAddOpenedScene(string sceneUid)
    {
        // IsReadyToOpen would refuse an opened scene too. The separate test gives this case its
        // own message.
        if (_openedScenes.Contains(sceneUid))
        {
            QzvDebug.LogError(LogCat.City, $"Attempt to open already opened scene {sceneUid}");
            return false;
        }

        if (!IsReadyToOpen(sceneUid))
        {
            QzvDebug.LogError(LogCat.City, $"Attempt to open a scene {sceneUid} that is not ready");
            return false;
        }

        _openedScenes.Add(sceneUid);
        Player.OpenedEpisodeScenes.Add(sceneUid);
        _playerManager.MarkDirty(force: false);
        // Comes after the record has changed, so the quest conditions are checked with the scene
        // already opened.
        _questManager.QuestsConditionsRefresh();
        return true;
    }
}
