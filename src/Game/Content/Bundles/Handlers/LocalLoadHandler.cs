/*
 * Gives FileLoadHandler the streaming-assets path of the bundle and logs a failure; the opening,
 * the metrics and the completion all happen in the base class.
 */
using Tilewind.App.Logging;

namespace Tilewind.Content.Bundles.Handlers;

/// <summary>Opens a bundle that came with the game.</summary>
public sealed class LocalLoadHandler(BundleInfo bundleInfo, BundleLoadingSettings settings, LoadPriority priority)
    : FileLoadHandler(bundleInfo, settings, priority)
{
    protected override string FindPath() => Settings.GetStreamingAssetUrl(BundleInfo);

    protected override void OnFailed() => QzvDebug.LogError(
        LogCat.AssetBundle, $"[LoadFromStreamingAssetPathDirectly] load bundle failed: {BundleInfo.Bundlename}");
}
