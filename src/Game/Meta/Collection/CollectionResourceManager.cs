/*
 * Keeps three kinds of art: screen templates, two shared atlases, and one atlas of card pictures
 * per set. TryReloadAsync loads the first two and reports through the progress, loading and
 * failure fields, which the screen change reads. Card atlases are loaded when LoadCardsAtlas is
 * first asked for a set, and UnloadResources drops them alone, so they can go early and come back
 * on demand. Reset and ReleaseByContext let go of all three kinds. When the connection returns,
 * the load is tried again.
 */
using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Core.Connectivity;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Collection;

/// <summary>
/// Loads the collection's art at every change to a map screen, which waits for it but never fails because of it.
/// </summary>
public sealed class CollectionResourceManager
    : ICollectionResourceManager, ISpecializedResourceManager, IContextInitializable, IContextReleasable
{
    private const ScreenType ScreensToLoadCollectionResources = ScreenType.Map;
    private const string CollectionAtlasName = "collection_SpriteAtlas";
    private const string SetAtlasName = "set_SpriteAtlas";
    private const string CardsAtlasSuffix = "_cards";

    private static readonly string[] s_templatesToLoad =
    [
        "CardRewardItem", "CollectionCardItem", "CardsRewardScreen", "CollectionMainModal", "CollectionContentModal",
        "WildCardModal", "WildCardUseModal", "WildCardRewardScreen", "WildCardTokenModal", "WildCardTransformScreen",
    ];

    /// <summary>
    /// The sets whose card pictures PreWarm loads ahead of demand.
    /// </summary>
    private static readonly string[] s_firstSets = ["collection_set_1", "collection_set_2"];

    private readonly Dictionary<string, Atlas?> _cardsAtlases = [];
    /// <summary>
    /// A key in here counts as loaded for TryReloadAsync, even if its value is null.
    /// </summary>
    private readonly Dictionary<string, SceneObject?> _templateCache = [];
    private IAssetsManager _assetsManager = null!;
    private IScreensManager _screensManager = null!;
    private Atlas? _collectionAtlas;
    private Atlas? _setAtlas;
    private bool _isLoading;
    private bool _isFailed;
    /// <summary>
    /// Goes from 0 straight to 1 once everything has arrived; there are no steps between.
    /// </summary>
    private float _progress;

    public bool IsLoaded => _progress >= 1;

    public bool IsRequired => false;

    /// <summary>The number of sets whose card pictures are loaded.</summary>
    internal int LoadedSetCount => _cardsAtlases.Count;

    public void InitializeByContext(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        _screensManager = context.Resolve<IScreensManager>();
        // Detached first, so that a second initialization does not leave the handler attached
        // twice to this static event.
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
    }

    public void ReleaseByContext(IContext context)
    {
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        ReleaseAssets();
    }

    public Sprite? GetSprite(string spriteName) => _collectionAtlas?.FindSprite(spriteName);

    public Sprite? GetSetIcon(string setName) => _setAtlas?.FindSprite(setName);

    public async Task<Sprite?> GetCardIconAsync(string setId, string spriteName) =>
        (await LoadCardsAtlas(setId))?.FindSprite(spriteName);

    public async Task<Atlas?> LoadCardsAtlas(string setId)
    {
        if (_cardsAtlases.TryGetValue(setId, out Atlas? atlas))
            return atlas;

        try
        {
            atlas = await LoadAsync<Atlas>(setId + CardsAtlasSuffix);
            // Calls for one set may overlap while it loads; the first to finish is stored and
            // TryAdd leaves it in place. A null result is stored too, whereas an exception stores
            // nothing, so the next call tries again.
            _cardsAtlases.TryAdd(setId, atlas);
            return atlas;
        }
        catch (Exception failure)
        {
            Report(failure);
            return null;
        }
    }

    public void UnloadResources()
    {
        // OfType passes over the sets whose load gave null.
        foreach (Atlas atlas in _cardsAtlases.Values.OfType<Atlas>())
        {
            atlas.ReleasePages();
            _assetsManager.UnloadAsset(atlas);
        }

        _cardsAtlases.Clear();
    }

    public void PreWarm()
    {
        foreach (string setId in s_firstSets)
            LoadCardsAtlas(setId).Forget();
    }

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        // Leaves the progress and failure fields untouched, so they still describe the last real
        // attempt.
        if (!ConnectivityStatusManager.ConnectivityReachable || !IsMap(screenType))
            return;

        (_progress, _isFailed, _isLoading) = (0, false, true);
        try
        {
            // Only templates missing from the cache are loaded. ToList fixes that list before the
            // first load writes to the cache. What arrives before a failure is kept, so the next
            // attempt asks for the rest.
            await Task.WhenAll([
                .. s_templatesToLoad.Except(_templateCache.Keys).ToList().Select(LoadTemplateAsync),
                LoadAtlasesAsync()]);
            _progress = 1;
        }
        catch (Exception failure)
        {
            _isFailed = true;
            Report(failure);
        }
        finally
        {
            _isLoading = false;
        }
    }

    public bool IsLoading(string screenName, string prevScreenName) => _isLoading;

    public bool HasFailed() => _isFailed;

    public void ResetFailure() => _isFailed = false;

    public float Progress() => _progress;

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
        // Only the card atlases go here; the templates and the shared atlases stay for the next
        // visit.
        if (IsMap(currentScreenType))
            UnloadResources();
    }

    public void Reset() => ReleaseAssets();

    /// <summary>
    /// True when the screen has no flag outside the mask, so a value of 0 passes as well.
    /// </summary>
    private static bool IsMap(ScreenType screen) => (screen & ~ScreensToLoadCollectionResources) == 0;

    private static void Report(Exception failure)
    {
        // Loads ended by a restart or a cancellation are not logged, but TryReloadAsync still
        // marks them as failed.
        if (failure is AssetsManager.RejectAssetByRestartException or OperationCanceledException)
            return;

        QzvDebug.LogError(
            LogCat.Resources, $"Exception in CollectionResourceManager: {failure.Message} Stack Trace: {failure.StackTrace}");
    }

    private async Task<T?> LoadAsync<T>(string name)
        where T : class =>
        (await _assetsManager.LoadAsync<T>(name))?.Get();

    private async Task LoadTemplateAsync(string name) => _templateCache[name] = await LoadAsync<SceneObject>(name);

    private async Task LoadAtlasesAsync()
    {
        // An atlas that is already held is not loaded again, which makes repeated attempts cheap.
        _collectionAtlas ??= await LoadAsync<Atlas>(CollectionAtlasName);
        _setAtlas ??= await LoadAsync<Atlas>(SetAtlasName);
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        // A load still running is left to finish, since a second one would reset the fields that
        // both share.
        if (isReachable && !_isLoading)
            TryReloadAsync("", _screensManager.GetCurrentScreenType()).Forget();
    }

    private void ReleaseAssets()
    {
        _templateCache.Clear();
        foreach (Atlas atlas in new[] { _setAtlas, _collectionAtlas }.OfType<Atlas>())
            _assetsManager.UnloadAsset(atlas);

        // Must be null again, or LoadAtlasesAsync would keep the unloaded atlases instead of
        // loading new ones.
        _setAtlas = _collectionAtlas = null;
        UnloadResources();
    }
}
