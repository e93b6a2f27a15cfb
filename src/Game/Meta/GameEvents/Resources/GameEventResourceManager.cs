/*
 * Holds the resource packs of game events and decides when they load. SetupGameEvents and
 * SetupEvents create the packs, and the reload methods then let each pack load or release its
 * assets. Lookups drop the digits of an event uid to get the resource id, so events that differ
 * only in their number share a pack. Bundle checks use name lists cached by resource id.
 * InitializeByContext has to run first, because it fills the manager fields that the other methods
 * use.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Content.Locations;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.Resources;

/// <summary>
/// Keeps one <see cref="GameEventResourcePack"/> for each resource id, and reloads them whenever a map is shown.
/// </summary>
public sealed class GameEventResourceManager : IGameEventResourceManager, ISpecializedResourceManager, IContextInitializable
{
    private const string BundleFolder = "downloadable/events/";

    /// <summary>
    /// Keyed by resource id, not by event uid; FindPack does the conversion.
    /// </summary>
    private readonly Dictionary<string, GameEventResourcePack> _packsDict = [];
    private readonly Dictionary<string, List<string>> _bundleNamesForEvent = [];
    /// <summary>
    /// Resource ids whose bundles were all found loaded. Entries are not removed, so the bundle
    /// check ends early for them from then on.
    /// </summary>
    private readonly HashSet<string> _loadedEvents = [];
    private IAssetsManager _assetsManager = null!;
    private IBundleManager _bundleManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private LocationBundleManager _locationBundleManager = null!;
    /// <summary>
    /// Set when a reload throws out of a pack, and cleared at the start of the next TryReloadAsync.
    /// Load errors that a pack catches and logs itself do not set it.
    /// </summary>
    private bool _failedToLoad;

    /// <summary>A missing pack hides its event, but never holds up a screen.</summary>
    public bool IsRequired => false;

    private bool IsAnyPackLoading => _packsDict.Values.Any(static pack => pack.IsLoading);

    public void InitializeByContext(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        _bundleManager = context.Resolve<IBundleManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _locationBundleManager = context.Resolve<LocationBundleManager>();
    }

    public T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class
    {
        // An asset of another type than T gives null without a log entry; only a missing pack is
        // logged.
        if (FindPack(eventUid) is { } pack)
            return pack.GetGenericAsset(assetName) as T;

        QzvDebug.LogError(
            LogCat.Resources, $"Resource pack for event {eventUid.RemoveDigits()} not found while asking for {assetName}");
        return null;
    }

    /// <summary>
    /// Uses the pack's atlas only once the whole pack has loaded. If it has not, or the atlas lacks
    /// the sprite, the assets manager is asked for the same kind of name, such as "race_icon" for
    /// uid "race12" and name "icon".
    /// </summary>
    public async Task<Sprite?> GetSpriteAsync(string eventUid, string name) =>
        (FindPack(eventUid) is { AllAssetsLoaded: true } pack ? pack.GetSprite(name) : null)
        ?? await _assetsManager.LoadSpriteAsync($"{eventUid.RemoveDigits()}_{name}", logError: false);

    public GameEventSettings? GetSettings(string? eventUid) => string.IsNullOrEmpty(eventUid)
        ? null
        : FindPack(eventUid)?.GetGenericAsset(GameEventResKeys.GameEventSettings) as GameEventSettings;

    public async Task SetupGameEvents(IGameEventProvider provider, IEnumerable<GameEventBase> events)
    {
        SetupEvents(provider, events.Where(static gameEvent => !gameEvent.HasNoResources));
        // A reload under way is left to finish, so packs added meanwhile wait for a later reload.
        // The episode screen is passed because it is one of the types that ReloadsOn accepts.
        if (ConnectivityStatusManager.ConnectivityReachable && !IsAnyPackLoading)
            await TryReloadAsync("", ScreenType.EpisodeScreen);
    }

    public void SetupEvents(IGameEventProvider provider, IEnumerable<IGameEventWithResources> events)
    {
        foreach (string id in events.Select(static gameEvent => gameEvent.EventResourceId))
        {
            // An existing pack is kept with its loaded assets and its first provider, so setup can
            // be repeated.
            if (!_packsDict.ContainsKey(id))
                _packsDict.Add(id, new GameEventResourcePack(id, provider, _assetsManager, _bundleManager));
        }
    }

    public void Clear()
    {
        foreach (GameEventResourcePack pack in _packsDict.Values)
            pack.DisposeAll();

        _packsDict.Clear();
    }

    public bool AreEventBundlesLoadedFor(string resourceId)
    {
        if (_loadedEvents.Contains(resourceId))
            return true;

        // Looks for the first bundle that is not loaded, which is also the one named in the
        // warning.
        List<string> bundles = GetBundleNamesListFor(resourceId);
        if (bundles.Find(bundle => !_bundleManager.IsBundleLoadedAnywhere(bundle)) is { } missing)
        {
            EngineLog.Warning($"Game Event Resources: {missing} is not loaded for event {resourceId}");
            return false;
        }

        // An id without any bundles counts as not loaded and is not remembered. Add returns true
        // here, since the id was not in the set above.
        return bundles.Count > 0 && _loadedEvents.Add(resourceId);
    }

    public bool AllAssetsAvailable(string eventUid) =>
        FindPack(eventUid) is { AllAssetsLoaded: true } pack && AreEventBundlesLoadedFor(pack.EventResourceId);

    /// <summary>
    /// Builds a new set on each call, so a caller that changes it leaves the cached lists alone.
    /// </summary>
    public HashSet<string> GetBundleNamesForEvent(string resourceId, string? locationUid) =>
    [
        .. GetBundleNamesListFor(resourceId),
        .. string.IsNullOrEmpty(locationUid) ? [] : _locationBundleManager.GetBundleNamesListFor(locationUid),
    ];

    /// <summary>
    /// The list settles which packs take part before the first reload starts, as a reload changes
    /// the very state that the filter reads.
    /// </summary>
    public Task LoadMissingPacksAsync() => Task.WhenAll(_packsDict.Values
        .Where(pack => pack is { IsNeeded: true, AllAssetsLoaded: false } && AreEventBundlesLoadedFor(pack.EventResourceId))
        .ToList()
        .Select(ReloadGuardedAsync));

    public async Task TryReloadPackAsync(string resourceId, ScreenType screenType, Action<bool>? callback)
    {
        bool isLoaded = false;
        if (ConnectivityStatusManager.ConnectivityReachable
            && ReloadsOn(screenType)
            && _packsDict.TryGetValue(resourceId, out GameEventResourcePack? pack)
            && AreEventBundlesLoadedFor(resourceId))
        {
            try
            {
                await pack.TryReloadAsync();
                // The pack catches its own load errors, so a normal return does not prove success;
                // the pack has to be asked.
                isLoaded = pack.AllAssetsLoaded;
            }
            catch (Exception failure) when (failure is not OperationCanceledException)
            {
                QzvDebug.LogError(
                    LogCat.Resources,
                    $"Exception in GameEventResourceManager when loading {resourceId}: {failure.Message}\n{failure.StackTrace}");
            }
        }

        // Also reached when the conditions above fail or an error was logged, and then reports
        // false. A cancellation passes through without the callback.
        callback?.Invoke(isLoaded);
    }

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        _failedToLoad = false;
        if (!ReloadsOn(screenType))
            return;

        // With a connection all packs reload, even those whose bundles are still to be downloaded.
        // Offline, only packs with all their bundles present do, because the others could not get
        // their assets.
        await Task.WhenAll(_packsDict.Values
            .Where(pack => ConnectivityStatusManager.ConnectivityReachable || AreEventBundlesLoadedFor(pack.EventResourceId))
            .ToList()
            .Select(ReloadGuardedAsync));
        if (_failedToLoad)
        {
            CrashLoggerService.Log("GameEventResourceManager failed to load game event resources, Pack Dictionary Keys: "
                + string.Join(", ", _packsDict.Keys));
        }
    }

    /// <summary>Downloads go on behind the screen that follows, because a slow server must not hold it up.</summary>
    public bool IsLoading(string screenName, string prevScreenName) =>
        _packsDict.Values.Any(pack => pack.IsLoading && !NeedsDownload(pack));

    public bool HasFailed() => _failedToLoad;

    public void ResetFailure() => _failedToLoad = false;

    /// <summary>
    /// Idle packs count as finished: with one pack idle and one at 0.5, the result is 0.75. The
    /// zero case is needed because Average throws on an empty sequence.
    /// </summary>
    public float Progress() =>
        _packsDict.Count == 0 ? 1 : _packsDict.Values.Average(static pack => pack.IsLoading ? pack.Progress : 1);

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
        // A pack stays loaded on every screen for as long as one of its events needs it.
    }

    public void Reset() => Clear();

    private static bool ReloadsOn(ScreenType screenType) => screenType is ScreenType.EpisodeScreen or ScreenType.SideMapScreen;

    private GameEventResourcePack? FindPack(string eventUid) => _packsDict.GetValueOrDefault(eventUid.RemoveDigits() ?? "");

    private List<string> GetBundleNamesListFor(string resourceId)
    {
        if (_bundleNamesForEvent.TryGetValue(resourceId, out List<string>? names))
            return names;

        // The closing slash keeps an id from matching a longer one: "race" does not pick up the
        // folder "race_team".
        string folder = $"{BundleFolder}{resourceId}/";
        return _bundleNamesForEvent[resourceId] =
            [.. _bundleInfoProvider.GetBundleNamesFor(name => name.StartsWith(folder, StringComparison.Ordinal))];
    }

    /// <summary>
    /// Unlike AreEventBundlesLoadedFor, an id without bundles needs nothing here, so its running
    /// loads still count in IsLoading.
    /// </summary>
    private bool NeedsDownload(GameEventResourcePack pack) =>
        GetBundleNamesListFor(pack.EventResourceId).Exists(bundle => !_bundleManager.IsBundleLoadedAnywhere(bundle));

    private async Task ReloadGuardedAsync(GameEventResourcePack pack)
    {
        // Catching here lets one pack fail without failing the WhenAll that covers the others; the
        // flag carries the failure to the caller.
        try
        {
            await pack.TryReloadAsync();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            _failedToLoad = true;
            QzvDebug.LogErrorFormat(
                LogCat.Resources,
                "Exception in GameEventResourceManager: {0} Event: {1} All Assets Loaded {2}",
                failure.Message,
                pack.EventResourceId,
                pack.AllAssetsLoaded);
        }
    }
}
