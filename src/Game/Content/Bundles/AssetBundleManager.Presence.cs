/*
 * Answers whether a bundle is in memory, in persistent storage or packaged with the game, and how
 * far its load has come. The checks read the loaded bundles and running handlers that the loading
 * code keeps, and start no load themselves. Lookups by name go through the catalogue first.
 */
using Engine.Content;
using Tilewind.App.Logging;
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles;

// Where bundles are.
public sealed partial class AssetBundleManager
{
    public bool IsBundleLoadedAnywhere(string? bundleName)
    {
        if (bundleName is not null && _bundleInfoProvider.GetBundleInfo(bundleName) is { } info)
            return IsBundleLoadedAnywhere(info, bundleName);

        QzvDebug.LogError(LogCat.General, $"AssetBundleManager: bundle info not found for {bundleName}");
        return false;
    }

    /// <summary>
    /// Memory is checked first, so the storage checks are skipped for a loaded bundle.
    /// </summary>
    public bool IsBundleLoadedAnywhere(BundleInfo bundleInfo, string bundleName) =>
        IsLoadedToRam(bundleInfo) || IsLoadedToPersistentMemory(bundleInfo) || IsInStreamingAssets(bundleInfo);

    public bool IsLoadedToRam(BundleInfo bundleInfo) =>
        _ramLoadedBundles.TryGetValue(bundleInfo, out ILoadedBundle? bundle) && !bundle.HasBeenUnloaded();

    public bool IsLoadedToRam(string bundleName) =>
        _bundleInfoProvider.GetBundleInfo(bundleName) is { } info && _ramLoadedBundles.ContainsKey(info);

    public bool IsLoadedToPersistentMemory(BundleInfo bundleInfo) =>
        _persistentLoader.CanExecute(bundleInfo)
        || BundleCache.Contains(Settings.GetRemoteUrl(bundleInfo), bundleInfo.HashText)
        || File.Exists(Settings.GetPersistentDataUrl(bundleInfo));

    public bool IsInStreamingAssets(BundleInfo bundleInfo) => _streamingAssetsLoader.CanExecute(bundleInfo);

    public float GetBundleLoadingProgress(string bundleName)
    {
        // A handler's progress is used only for a bundle in none of these places. Without a
        // running load, or for an unknown name, the result is 0.
        if (IsBundleLoadedAnywhere(bundleName))
            return 1;

        return _bundleInfoProvider.GetBundleInfo(bundleName) is { } info && _handlers.TryGetValue(info, out ILoadHandler? handler)
            ? handler.Progress
            : 0;
    }
}
