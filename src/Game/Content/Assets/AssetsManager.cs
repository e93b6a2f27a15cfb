/*
 * Loads assets through a list of loaders and shares the results by name in a cache common to the
 * whole process. A request first looks in the cache; on a miss it waits for its turn, asks the
 * first loader that accepts the name, retains the result and stores it. Init must run before the
 * first load, since it supplies the loaders. ReleaseAssets later drops entries that can be freed,
 * and Restart cancels running loads and empties the cache.
 */
using Engine.Content;
using Tilewind.App.Logging;
using Tilewind.Content.Assets.Loaders;
using Tilewind.Content.Bundles;
using Tilewind.Core.Ticks;

namespace Tilewind.Content.Assets;

/// <summary>Loads assets by name and keeps them while they are referenced. All instances share one cache.</summary>
public sealed class AssetsManager : IAssetsManager, ITickable
{
    /// <summary>
    /// Shared like the cache, so Init on one instance replaces the loaders for all. Until then the
    /// list is empty and FindLoader throws.
    /// </summary>
    private static readonly ProcessValue<IReadOnlyList<IAssetLoader>> s_assetTypeLoaders = new([]);

    private static readonly ProcessValue<Dictionary<string, object>> s_assetLoadedCache =
        ProcessValue<Dictionary<string, object>>.MadeBy(static () => []);

    private IBundleManager? _bundleManager;

    /// <summary>Ends the loads that began since the last restart.</summary>
    private CancellationTokenSource _stop = new();

    public static LoadMode LoadMode => LoadMode.Smooth;

    /// <summary>The loaded assets by name. The value is an array for an asset that was loaded with all its parts.</summary>
    internal static Dictionary<string, object> AssetLoadedCache => s_assetLoadedCache.Value;

    public void Init(
        IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider, ISpriteAtlasInfoProvider spriteAtlasInfoProvider)
    {
        _bundleManager = bundleManager;
        // The order matters: FindLoader takes the first loader that accepts a name, so specialised
        // loaders stand before the default one.
        s_assetTypeLoaders.Value =
        [
            new SpriteAtlasLoader(bundleManager, bundleInfoProvider),
            new SpriteInAtlasLoader(spriteAtlasInfoProvider, this),
            new Match3LevelsLoader(bundleManager, bundleInfoProvider),
            new DefaultAssetLoader(bundleManager, bundleInfoProvider),
        ];
    }

    public void Tick()
    {
        // Loads progress without ticks.
    }

    /// <summary>
    /// Returns the bare sprite, but the reference taken by LoadAsync remains. The caller gives the
    /// sprite up through UnloadAsset.
    /// </summary>
    public async Task<Sprite?> LoadSpriteAsync(string? spriteName, bool logError = true)
    {
        IAssetLoaded<Sprite>? loaded = await LoadAsync<Sprite>(spriteName, logError: logError);
        Sprite? sprite = loaded?.Get();
        if (sprite is null && logError)
            QzvDebug.LogError(LogCat.Resources, $"Sprite '{spriteName}' not found");

        return sprite;
    }

    /// <summary>
    /// Gives null for an empty name, for an asset the loader did not find, and for a load the
    /// caller cancelled. A failing loader and a restart both reach the caller as exceptions.
    /// </summary>
    public async Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class
    {
        if (string.IsNullOrEmpty(assetName))
        {
            // Logged even when logError is false, because an empty name is a mistake of the caller
            // and not a missing asset.
            QzvDebug.LogError(LogCat.Resources, "Trying to load asset with empty filename");
            return null;
        }

        // A cached asset is returned at once, without waiting for a turn or looking at the
        // cancellation token.
        if (AssetLoadedCache.TryGetValue(assetName, out object? cached))
            return Share<T>(assetName, cached);

        // Kept in a local because Restart replaces _stop. The filter below must test the token
        // this load began with, as the new one would not be cancelled.
        CancellationToken restart = _stop.Token;
        // Disposed at the end of the method, which removes its registration from the long-lived
        // restart token.
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(externalToken, restart);
        await WaitForTurn(priority, forceEnqueue, stop.Token);
        try
        {
            return await LoadAssetAsync<T>(assetName, logError, stop.Token);
        }
        catch (OperationCanceledException) when (!restart.IsCancellationRequested)
        {
            // Reached only when the caller cancelled; after a restart the exception passes through
            // instead.
            return null;
        }
    }

    /// <summary>
    /// Loads an asset with all its parts. Unlike LoadAsync it turns cancellation, restarts and
    /// loader failures into an empty array, so callers cannot tell these from an asset without
    /// parts.
    /// </summary>
    public async Task<IAssetLoaded<T>[]> LoadAllAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class
    {
        if (string.IsNullOrEmpty(assetName))
        {
            QzvDebug.LogError(LogCat.Resources, "Trying to load all assets with empty filename");
            return [];
        }

        // Only an array of the requested type counts as a hit; any other entry under this name
        // leads to a new load.
        if (AssetLoadedCache.TryGetValue(assetName, out object? cached) && cached is IAssetLoaded<T>[] known)
        {
            // Each part has its own count, so all of them are retained for the new holder.
            Array.ForEach(known, static asset => asset.Retain());
            return known;
        }

        using var stop = CancellationTokenSource.CreateLinkedTokenSource(externalToken, _stop.Token);
        try
        {
            await WaitForTurn(priority, forceEnqueue, stop.Token);
            // FindLoader is called inside the try, so a missing loader is also logged and ends as
            // an empty array.
            return Keep(assetName, await FindLoader<T>(assetName).LoadAllAsync<T>(assetName, logError).WaitAsync(stop.Token));
        }
        catch (OperationCanceledException)
        {
            return [];
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Resources, $"LoadAllAsync error for '{assetName}': {failure}");
            return [];
        }
    }

    /// <summary>
    /// Hands a cached asset to one more holder and counts that holder. An entry of a different type
    /// is converted if its asset type is a base of T: one cached as object can be asked for as
    /// Sprite, whereas an unrelated type throws.
    /// </summary>
    private static IAssetLoaded<T> Share<T>(string assetName, object cached)
        where T : class
    {
        if (cached is IAssetLoaded<T> same)
        {
            same.Retain();
            return same;
        }

        if (cached is IAssetReleaseable other && other.GetAssetType().IsAssignableFrom(typeof(T)))
        {
            // Retained before the conversion, because ConvertAsset passes the current count on to
            // the new object. That object is not cached; the entry keeps its first type.
            other.Retain();
            return other.ConvertAsset<T>();
        }

        throw new InvalidCastException($"Cannot cast cached asset '{assetName}' to {typeof(T).Name}");
    }

    /// <summary>
    /// Caches each part under its index as well as the array under the plain name. An asset "coins"
    /// with two parts gives the entries "coins0", "coins1" and "coins". ReleaseAssets builds the
    /// same names, so the two must change together.
    /// </summary>
    private static IAssetLoaded<T>[] Keep<T>(string assetName, IAssetLoaded<T>[] assets)
        where T : class
    {
        for (int i = 0; i < assets.Length; i++)
        {
            assets[i].Retain();
            AssetLoadedCache[$"{assetName}{i}"] = assets[i];
        }

        AssetLoadedCache[assetName] = assets;
        // The caller gets the very array that is cached and must not modify it.
        return assets;
    }

    private static async Task<IAssetLoaded<T>?> LoadAssetAsync<T>(string assetName, bool logError, CancellationToken cancel)
        where T : class
    {
        IAssetLoader loader = FindLoader<T>(assetName);
        try
        {
            // The loader receives no token, so cancelling ends only the waiting. The loader's task
            // may still finish, but its result is then neither retained nor cached.
            IAssetLoaded<T>? asset = await loader.LoadAsync<T>(assetName, logError).WaitAsync(cancel);
            // A missing asset is not remembered, so the next request asks the loader again.
            if (asset is null)
                return null;

            // Counted for the caller before it enters the cache, where ReleaseAssets looks for
            // assets that can be freed.
            asset.Retain();
            AssetLoadedCache[assetName] = asset;
            return asset;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.Resources, $"LoadAssetAsync error for '{assetName}': {failure}");
            // Cancellation is excluded by the filter, so it reaches LoadAsync without an error in
            // the log.
            throw;
        }
    }

    private static IAssetLoader FindLoader<T>(string assetName)
        where T : class =>
        s_assetTypeLoaders.Value.FirstOrDefault(loader => loader.CanLoad<T>(assetName))
        ?? throw new InvalidOperationException($"No asset loader available for '{assetName}'");

    /// <summary>
    /// Delays a queued load to the next frame. Immediately skips the wait even with forceEnqueue
    /// set, and InQueue waits because LoadMode is Smooth.
    /// </summary>
    private static Task WaitForTurn(AssetLoadPriority priority, bool forceEnqueue, CancellationToken cancel)
    {
        bool isAtOnce = priority == AssetLoadPriority.Immediately || (LoadMode == LoadMode.Speed && !forceEnqueue);
        return isAtOnce ? Task.CompletedTask : Frames.Next(cancel);
    }

    public void ReleaseAssets()
    {
        HashSet<string> freed = [];
        foreach ((string name, object cached) in AssetLoadedCache)
        {
            // An array is freed only if all its parts can be. An empty array passes this test, so
            // its entry is removed too.
            if (cached is not IAssetReleaseable[] assets || !Array.TrueForAll(assets, static asset => asset.CanFree()))
                continue;

            freed.Add(name);
            for (int i = 0; i < assets.Length; i++)
            {
                assets[i].Free();
                // Marks the part's own entry, so that the second pass does not free the same
                // object again.
                freed.Add($"{name}{i}");
            }
        }

        foreach ((string name, object cached) in AssetLoadedCache)
        {
            if (cached is IAssetReleaseable asset && !freed.Contains(name) && asset.CanFree())
            {
                asset.Free();
                freed.Add(name);
            }
        }

        // Entries are removed only after both passes, which need the complete cache and the set of
        // freed names.
        foreach (string name in freed)
            AssetLoadedCache.Remove(name);

        // Comes last, when the cache no longer refers to the freed assets. Before Init there is no
        // bundle manager and the step is skipped.
        _bundleManager?.ReleaseUnusedBundles();
    }

    /// <summary>
    /// Frees the asset without asking CanFree, so other holders lose it as well. A null or unknown
    /// name does nothing.
    /// </summary>
    public void UnloadAsset(string? assetName)
    {
        if (assetName is null || !AssetLoadedCache.TryGetValue(assetName, out object? cached))
            return;

        var asset = (IAssetReleaseable)cached;
        asset.Free();
        // For an asset from a bundle, this also releases the hold on that bundle.
        asset.Dispose();
        AssetLoadedCache.Remove(assetName);
    }

    /// <summary>
    /// Finds the entry through the object's own name, so it works only if that equals the name used
    /// for loading. Null and types not listed here are ignored.
    /// </summary>
    public void UnloadAsset(object? asset) => UnloadAsset(asset switch
    {
        SceneObject template => template.Name,
        Sprite sprite => sprite.Name,
        Atlas atlas => atlas.Name,
        SoundClip sound => sound.Name,
        TextAsset text => text.Name,
        Font font => font.Name,
        _ => null,
    });

    /// <summary>Cancels all loads and clears the cache. Assets that are still referenced stay usable.</summary>
    public void Restart()
    {
        CancellationTokenSource stop = _stop;
        // Replaced before the old source is cancelled, because Cancel can run continuations at
        // once, and a load started by one of them must get the new token.
        _stop = new CancellationTokenSource();
        stop.Cancel();
        ReleaseAssets();
        // Also drops entries that are still held, so a later UnloadAsset no longer finds them by
        // name and the next request loads them anew.
        AssetLoadedCache.Clear();
    }

    /// <summary>Says that a restart of the assets manager has ended a load.</summary>
    /// <remarks>The manager does not throw it: the load ends as cancelled.</remarks>
    public sealed class RejectAssetByRestartException : Exception;
}
