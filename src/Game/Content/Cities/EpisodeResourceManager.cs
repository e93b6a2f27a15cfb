/*
 * Loads and serves city content through one shared agent and a pack for each of two screens.
 * InitializeByContext must run first, since it creates the agents and sets the asset manager.
 * TryReloadAsync then reloads the screen packs for the current city and records which pack the
 * lookups should use, while callers can poll IsLoading, Progress and HasFailed. Reset drops the
 * agents, so InitializeByContext has to run again before further use.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content.Bundles;
using Tilewind.Meta.Episodes;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Content.Cities;

/// <summary>Loads the current city's resources for each screen that shows the city.</summary>
public sealed class EpisodeResourceManager : ICityAssetsProvider, ISpecializedResourceManager, IContextInitializable
{
    /// <summary>
    /// Keyed by screen type name, such as "LevelScreen", because TryReloadAsync looks up the name
    /// of the screen being loaded and DisposeForScreen looks up ScreenType.ToString().
    /// </summary>
    private readonly OrderedDictionary<string, CityResourceAgent> _screenResourcePacks = [];
    private CityResourceAgent? _sharedResourceAgent;
    private IAssetsManager _assetsManager = null!;
    private string? _lastReloadedOnScreen;
    private bool _failedToLoad;
    private bool _loadingStepForSharedResourceSent;

    private readonly Dictionary<string, Sprite> _episodeSnapshots = [];
    private readonly Dictionary<string, Sprite> _episodeIcons = [];

    public bool IsRequired => true;

    private static string? CurrentCity => IEpisodicScenesManager.SceneToLoad;

    public static bool ShouldReload(ScreenType screenType) => screenType != ScreenType.LoadingScreen;

    public void InitializeByContext(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        var bundleManager = context.Resolve<IBundleManager>();
        var bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _sharedResourceAgent = NewAgent().AssignSprites("FlagSprite");
        _screenResourcePacks[nameof(ScreenType.EpisodeScreen)] = NewAgent()
            .AssignGenerics("scene")
            .AssignAudioContexts("CityMusicContextSettings", "CityVoiceoverContextSettings");
        _screenResourcePacks[nameof(ScreenType.LevelScreen)] = NewAgent()
            .AssignGenerics("DeduriSpine", "LevelBackgroundPrefab")
            .AssignAudioContexts("Match3MusicContextSettings");

        CityResourceAgent NewAgent() => new(_assetsManager, bundleManager, bundleInfoProvider);
    }

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        // Cleared before the early return, so an old failure does not linger when this screen
        // needs no city content.
        _failedToLoad = false;
        if (!ShouldReload(screenType) || string.IsNullOrWhiteSpace(CurrentCity))
            return;

        // CurrentCity is static and can change while loading runs, so one copy keeps the icon and
        // the packs on the same city.
        string city = CurrentCity;
        // Starts filling the icon cache without delaying the reload. A failed icon does not show
        // in HasFailed, because only Reload sets _failedToLoad.
        GetSceneIcon(city).Forget();
        // A screen without a pack of its own gives null, and lookups then skip the packs, although
        // the packs are still reloaded below.
        _lastReloadedOnScreen = _screenResourcePacks.ContainsKey(screenBeingLoaded) ? screenBeingLoaded : null;
        // Reload catches exceptions itself, so one failing pack neither stops the others nor makes
        // this await throw. Callers learn of it from HasFailed.
        await Task.WhenAll(_screenResourcePacks.Values.Select(pack => Reload(pack, city)));
    }

    public bool IsLoading(string screenName, string prevScreenName)
    {
        if (_sharedResourceAgent?.IsLoading == true)
            return true;

        string step =
            $"{LoadingProcessTracker.CommandNameLoadingScreensHandleResourcesIterateDone}_{nameof(EpisodeResourceManager)}";
        // This method can be polled many times, so the flag lets the step of the shared agent be
        // logged only once.
        if (!_loadingStepForSharedResourceSent)
        {
            _loadingStepForSharedResourceSent = true;
            LoadingProcessTracker.LogStep($"{step}_{nameof(_sharedResourceAgent)}", screenName, prevScreenName);
        }

        foreach ((string key, CityResourceAgent pack) in _screenResourcePacks)
        {
            // The walk stops at the first pack that is still loading, so a later pack that has
            // finished gets its step logged only when the earlier ones are done.
            if (pack.IsLoading)
                return true;

            LoadingProcessTracker.LogStep($"{step}_{key}", screenName, prevScreenName);
        }

        return false;
    }

    public bool HasFailed() => _failedToLoad;

    public void ResetFailure() => _failedToLoad = false;

    /// <summary>
    /// Averages the shared agent and the packs, where an absent or idle agent counts as 1. With the
    /// shared agent idle, one pack at 0.5 and the other idle, the result is (1 + 1.5) / 3, about
    /// 0.83. The added 1 counts the shared agent and keeps the divisor above zero after Reset.
    /// </summary>
    public float Progress() =>
        (ProgressOf(_sharedResourceAgent) + _screenResourcePacks.Values.Sum(ProgressOf)) / (_screenResourcePacks.Count + 1);

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
        // The pack stays in the dictionary after its content is disposed, so a later
        // TryReloadAsync still includes it.
        if (_screenResourcePacks.TryGetValue(screenType.ToString(), out CityResourceAgent? pack))
            pack.DisposeAll();
    }

    public void Reset()
    {
        foreach (CityResourceAgent pack in _screenResourcePacks.Values)
            pack.DisposeAll();

        _screenResourcePacks.Clear();
        _sharedResourceAgent?.DisposeAll();
        _sharedResourceAgent = null;
        _episodeIcons.Clear();
        _episodeSnapshots.Clear();
    }

    /// <summary>Whether the screen could show the current city without a download.</summary>
    public bool AreBundlesLoaded(string screenName, ScreenType screenType) =>
        !ShouldReload(screenType)
        || string.IsNullOrWhiteSpace(CurrentCity)
        || !_screenResourcePacks.TryGetValue(screenName, out CityResourceAgent? pack)
        || pack.AreBundlesLoaded(CurrentCity);

    /// <summary>Every bundle that a city needs on any screen.</summary>
    public HashSet<string?> GetLocationBundleNames(string cityUid) =>
        [.. _screenResourcePacks.Values.SelectMany(pack => pack.GetLocationBundleNames(cityUid))];

    /// <summary>Describes the manager's state for error reports.</summary>
    public string GetStateDetails() => $"Current episode {CurrentCity} _lastReloadedOnScreen {_lastReloadedOnScreen}";

    private static float ProgressOf(CityResourceAgent? pack) => pack?.IsLoading == true ? pack.Progress : 1;

    private async Task Reload(CityResourceAgent pack, string city)
    {
        try
        {
            await pack.TryReloadForCityAsync(city);
        }
        catch (Exception failure)
        {
            // A cancelled load counts as failed too, but is not logged as an error.
            _failedToLoad = true;
            if (failure is not OperationCanceledException)
                QzvDebug.LogError(LogCat.Resources, $"{nameof(EpisodeResourceManager)}: {failure.Message}");
        }
    }

    public Sprite? GetSprite(string key, bool logError = true)
    {
        Sprite? sprite = _sharedResourceAgent?.GetSprite(key) ?? FindLastPack()?.GetSprite(key);
        if (sprite is null && logError)
            QzvDebug.LogError(LogCat.Resources, $"Sprite {key} is not found for episode {CurrentCity}");

        return sprite;
    }

    public T? GetGenericAsset<T>(string key)
        where T : class
    {
        T? asset = _sharedResourceAgent?.GetGenericAsset<T>(key) ?? FindLastPack()?.GetGenericAsset<T>(key);

        // Fall back to the built-in asset if the location has none of its own.
        asset ??= BuiltInContent.Find<T>(key);
        if (asset is null)
        {
            QzvDebug.LogError(
                LogCat.Resources,
                $"Episode resource {key} is not found for location {CurrentCity} for screen {_lastReloadedOnScreen}");
        }

        return asset;
    }

    public Task<Sprite?> GetSceneIcon(string key) => GetScenePicture(_episodeIcons, key, "icon");

    public Task<Sprite?> GetSceneSnapshot(string key) => GetScenePicture(_episodeSnapshots, key, "snapshot");

    private async Task<Sprite?> GetScenePicture(Dictionary<string, Sprite> known, string uid, string kind)
    {
        if (known.TryGetValue(uid, out Sprite? picture))
            return picture;

        try
        {
            picture = (await _assetsManager.LoadAsync<Sprite>($"{uid}_{kind}"))?.Get();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // Cancellation is not caught here and reaches the caller. Other failures become null
            // and are not remembered, so the next call tries again.
            QzvDebug.LogError(LogCat.Resources, failure.Message);
            return null;
        }

        if (picture is null)
            QzvDebug.LogError(LogCat.Resources, $"Failed to load {kind} for episode {uid}");
        else
            known[uid] = picture;

        return picture;
    }

    private CityResourceAgent? FindLastPack() =>
        string.IsNullOrWhiteSpace(_lastReloadedOnScreen) ? null : _screenResourcePacks.GetValueOrDefault(_lastReloadedOnScreen);
}
