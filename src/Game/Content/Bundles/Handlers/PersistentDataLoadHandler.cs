/*
 * Gives FileLoadHandler the data-folder path and strikes a file that fails to load off the
 * manifest.
 */
using Tilewind.App.Logging;

namespace Tilewind.Content.Bundles.Handlers;

/// <summary>Opens a bundle that lies in the game's data folder.</summary>
public sealed class PersistentDataLoadHandler(
    BundleInfo bundleInfo, BundleLoadingSettings settings, LoadPriority priority, PersistentBundleManifestProvider manifest)
    : FileLoadHandler(bundleInfo, settings, priority)
{
    protected override string FindPath() => Settings.GetPersistentDataUrl(BundleInfo);

    protected override void OnFailed()
    {
        QzvDebug.LogError(LogCat.AssetBundle, $"[PersistentDataLoadHandler] load bundle failed: {BundleInfo.Bundlename}");
        // Must be the file name that PersistentAssetsLoader checks in CanExecute, or the bundle
        // would be sent to this handler again.
        manifest.Forget(BundleLoadingSettings.GetFilenameFromBundleInfo(BundleInfo));
    }
}
