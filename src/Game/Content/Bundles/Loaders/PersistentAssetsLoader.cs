/*
 * Accepts a bundle if the manifest lists its file name, and passes the manifest on to the handler
 * so that it can remove a broken file.
 */
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Takes bundles whose file lies in the game's data folder.</summary>
public sealed class PersistentAssetsLoader(BundleLoadingSettings settings, PersistentBundleManifestProvider persistentManifest)
    : BaseLoader(settings)
{
    private readonly PersistentBundleManifestProvider _persistentManifest = persistentManifest;

    /// <summary>
    /// The list is empty until InitAllBundleFilenames has run, so before that everything is
    /// refused.
    /// </summary>
    public override bool CanExecute(BundleInfo info) =>
        _persistentManifest.GetAllBundleFilenames().Contains(BundleLoadingSettings.GetFilenameFromBundleInfo(info));

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new PersistentDataLoadHandler(info, Settings, priority, _persistentManifest);
}
