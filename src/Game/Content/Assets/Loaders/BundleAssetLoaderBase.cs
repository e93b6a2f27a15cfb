/*
 * Turns an asset name into a loaded asset in three steps: the catalogue gives the bundle, the
 * bundle manager loads it, and the bundle hands out the asset. Subclasses decide which assets they
 * take and may translate the name for the catalogue lookup. A failed bundle load ends in null or
 * an empty array rather than an exception, and is reported only on request.
 */
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets.Loaders;

/// <summary>Finds the bundle of an asset in the catalogue, loads it and takes the asset out.</summary>
public abstract class BundleAssetLoaderBase(IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider) : IAssetLoader
{
    /// <summary>
    /// The bundle manager counts this down on repeated loads, so a bundle without a packaged copy
    /// gets up to three attempts: with 2, 1 and 0 retries left.
    /// </summary>
    private const uint RetryCount = 2;

    private readonly IBundleManager _bundleManager = bundleManager;
    private readonly IBundleInfoProvider _bundleInfoProvider = bundleInfoProvider;

    public abstract bool CanLoad<T>(string assetName)
        where T : class;

    public virtual async Task<IAssetLoaded<T>?> LoadAsync<T>(string assetName, bool logError)
        where T : class
    {
        if (FindBundle(assetName, logError) is not { } info)
            return null;

        try
        {
            ILoadedBundle bundle = await LoadBundle(info, assetName);
            // The bundle is asked for the full asset name, not for the translated one that found
            // the bundle.
            if (await bundle.GetAssetAsync<T>(assetName, LoadPriority.Immediate) is { } asset)
                return new AssetInBundle<T>(assetName, asset, bundle);

            Report(logError, $"[BundleAssetLoader] {assetName} not found in {info.Bundlename}");
        }
        catch (Exception failure)
        {
            Report(logError, $"[BundleAssetLoader] Error loading '{assetName}' from bundle '{info.Bundlename}': {failure}");
        }

        return null;
    }

    public virtual async Task<IAssetLoaded<T>[]> LoadAllAsync<T>(string assetName, bool logError)
        where T : class
    {
        if (FindBundle(assetName, logError) is not { } info)
            return [];

        try
        {
            ILoadedBundle bundle = await LoadBundle(info, assetName);
            T?[] assets = await bundle.GetAssetsAsync<T>(assetName);
            // Null elements are wrapped too, so the result has one entry for each element of the
            // array.
            if (assets.Length > 0)
                return [.. assets.Select(asset => new AssetInBundle<T>(assetName, asset, bundle))];

            Report(logError, $"[BundleAssetLoader] No assets for '{assetName}' in bundle '{info.Bundlename}'");
        }
        catch (Exception failure)
        {
            Report(
                logError, $"[BundleAssetLoader] Error loading assets '{assetName}' from bundle '{info.Bundlename}': {failure}");
        }

        return [];
    }

    /// <summary>The name under which the catalogue knows the asset.</summary>
    protected virtual string ResolveBundleName(string assetName) => assetName;

    private static void Report(bool logError, string message)
    {
        if (logError)
            EngineLog.Error(message);
    }

    private BundleInfo? FindBundle(string assetName, bool logError) =>
        _bundleInfoProvider.GetBundleFromAsset(ResolveBundleName(assetName), logError);

    private async Task<ILoadedBundle> LoadBundle(BundleInfo info, string assetName) =>
        (await _bundleManager.LoadAsync(info, LoadPriority.Immediate, assetName, "", RetryCount))!;
}
