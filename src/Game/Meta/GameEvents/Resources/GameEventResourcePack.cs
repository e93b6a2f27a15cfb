/*
 * Loads, holds and releases the assets that the events of one resource id share. TryReloadAsync
 * asks the provider which events still need them: with none it calls DisposeAll, otherwise it
 * starts the loads not yet begun and waits for those that are running. LoadAsync stores each asset
 * together with its handle, and the getters only read what is stored. DisposeAll raises a counter,
 * by which a load still running learns that its result is no longer wanted.
 */
using Engine.Content;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.Meta.GameEvents.Resources;

/// <summary>The atlas and the assets that the events of one resource id share.</summary>
/// <remarks>An asset that failed to load is not tried again until the pack is released; the atlas is.</remarks>
internal sealed class GameEventResourcePack(
    string eventResourceId,
    IGameEventProvider provider,
    IAssetsManager assetsManager,
    IBundleManager bundleManager)
{
    private static readonly IReadOnlyList<string> s_genericNames =
    [
        GameEventResKeys.SpriteAsset, GameEventResKeys.VictoryPrefab, GameEventResKeys.Silhouette,
        GameEventResKeys.MainAnimatedComposition, GameEventResKeys.InfoLayoutMain, GameEventResKeys.GameEventSettings,
        GameEventResKeys.RaceGameEventSettings, GameEventResKeys.RoyaleGameEventSettings,
        GameEventResKeys.TeamCoopGameEventSettings, GameEventResKeys.HudIconSpineAnim, GameEventResKeys.LeaderboardRewardPrefab,
        GameEventResKeys.ScreenAnimatedComposition, GameEventResKeys.DeduriSpine, GameEventResKeys.IntroInfoBubble,
        GameEventResKeys.DeduriInfo, GameEventResKeys.MainObject, GameEventResKeys.GameEventVideo,
    ];

    /// <summary>
    /// Each name gets an index suffix in MilestoneKeys. With a last milestone index of 3 the
    /// suffixes run from _0 to _4, which makes 15 keys for the three names.
    /// </summary>
    private static readonly IReadOnlyList<string> s_milestoneGenericNames =
        [GameEventResKeys.MilestoneBanner, GameEventResKeys.EligibilityMilestoneBanner, GameEventResKeys.EmailMilestoneBanner];

    private readonly Dictionary<string, object> _assets = [];
    /// <summary>
    /// Keys whose load has begun since the last release, whether or not it succeeded.
    /// </summary>
    private readonly HashSet<string> _startedKeys = [];
    private readonly List<IDisposable> _handles = [];
    private readonly List<Task> _loads = [];
    private Atlas? _atlas;
    private Task? _atlasLoad;
    /// <summary>
    /// Counts the releases, so that a load can tell whether one happened while it was waiting.
    /// </summary>
    private int _releases;

    public string EventResourceId => eventResourceId;

    public bool IsLoading => _loads.Exists(static load => !load.IsCompleted);

    /// <summary>The share of the current loads that have succeeded.</summary>
    public float Progress =>
        _loads.Count == 0 ? 1 : (float)_loads.Count(static load => load.IsCompletedSuccessfully) / _loads.Count;

    /// <summary>
    /// Comparing counts is enough, because assets are stored only under started keys. A failed
    /// asset keeps this false until the pack is released.
    /// </summary>
    public bool AllAssetsLoaded => _atlas is not null && _assets.Count == _startedKeys.Count;

    public bool IsNeeded => Users.Count > 0;

    private List<IGameEventWithResources> Users => provider.GetGameEventsWithResource(eventResourceId)
        .FindAll(static gameEvent => gameEvent.ShouldKeepResourceLoaded);

    public object? GetGenericAsset(string key) => _assets.GetValueOrDefault(key);

    public Sprite? GetSprite(string key) => _atlas?.FindSprite(NameOf(key));

    /// <summary>Loads what is missing, or releases everything if no event needs the pack. A failure is logged.</summary>
    public async Task TryReloadAsync()
    {
        List<IGameEventWithResources> users = Users;
        if (users.Count == 0)
        {
            DisposeAll();
            return;
        }

        // Drops finished loads, so that Progress covers only current ones and an old failure is
        // not thrown again by WhenAll.
        _loads.RemoveAll(static load => load.IsCompleted);
        foreach (string key in s_genericNames.Concat(users.OfType<IGameEventWithMilestones>().SelectMany(MilestoneKeys)))
        {
            // The bundle check comes first: a key that no bundle contains is not marked as
            // started, so it does not count as missing and can still load on a later call.
            if (bundleManager.ContainsAsset(NameOf(key)) && _startedKeys.Add(key))
                _loads.Add(LoadAsync<object>(key, asset => _assets[key] = asset));
        }

        // Starts the atlas if no load was tried or the last one has ended without a result, but
        // never beside one still running.
        if (_atlas is null && _atlasLoad is not { IsCompleted: false }
            && bundleManager.ContainsAsset(NameOf(GameEventResKeys.Atlas)))
            _loads.Add(_atlasLoad = LoadAsync<Atlas>(GameEventResKeys.Atlas, atlas => _atlas = atlas));

        try
        {
            // Includes loads that an earlier call began, so overlapping calls wait for the same
            // tasks instead of loading twice.
            await Task.WhenAll(_loads);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            CrashLoggerService.Log("GameEventResourcePack load failed:");
            QzvDebug.LogError(LogCat.Resources, failure);
        }

        WarnOfMissingAssets();
    }

    public void DisposeAll()
    {
        _atlas = null;
        _atlasLoad = null;
        _handles.ForEach(static handle => handle.Dispose());
        _handles.Clear();
        _loads.Clear();
        _startedKeys.Clear();
        _assets.Clear();
        // Has to change with every release; otherwise a late load would put its asset into the
        // emptied pack.
        _releases++;
    }

    /// <summary>One more than the milestones: the banner that follows the last one.</summary>
    private static IEnumerable<string> MilestoneKeys(IGameEventWithMilestones gameEvent) =>
        from name in s_milestoneGenericNames
        from index in Enumerable.Range(0, gameEvent.GetLastMilestoneIndex() + 2)
        select $"{name}_{index}";

    private string NameOf(string key) => $"{eventResourceId}_{key}";

    private async Task LoadAsync<T>(string key, Action<T> store)
        where T : class
    {
        // Read before the await, to be compared with the count afterwards.
        int releases = _releases;
        IAssetLoaded<T>? handle = await assetsManager.LoadAsync<T>(NameOf(key), AssetLoadPriority.Immediately);
        // A missing handle and an empty one both make the task fail, which leaves the key started
        // but without an asset.
        T asset = handle?.Get() ?? throw new InvalidOperationException($"Resource {NameOf(key)} not found");
        if (releases != _releases)
        {
            // The pack was released during the load, so the handle is given back here; DisposeAll
            // could not know of it.
            handle.Dispose();
            return;
        }

        _handles.Add(handle);
        store(asset);
    }

    private void WarnOfMissingAssets()
    {
        if (_atlas is null)
            EngineLog.Warning("Game Event Resources: Atlas is not loaded for " + eventResourceId);

        foreach (string key in _startedKeys.Except(_assets.Keys))
            EngineLog.Warning($"Game Event Resources: Asset {key} not found for event {eventResourceId}");
    }
}
