/*
 * Keeps the paths of downloaded bundle files and deletes files from disk in the background. Init
 * must have completed first: it reads the names from the manifest, keeps those in the download
 * folder and turns them into persistent paths. Until then the set is empty and a cleanup finds
 * nothing to delete.
 */
namespace Tilewind.Content.Bundles;

/// <summary>Deletes downloaded bundle files that the game no longer needs.</summary>
public sealed class AssetBundleCacheFiles
{
    private const string DownloadableFolder = "downloadable/";

    private HashSet<string> _persistentFiles = [];
    private IBundleInfoProvider _bundleInfoProvider = null!;

    /// <summary>Finds the files. Nothing outside of the folder of downloads is ever deleted.</summary>
    public async Task Init(
        PersistentBundleManifestProvider persistentManifest,
        IBundleInfoProvider bundleInfoProvider,
        BundleLoadingSettings settings)
    {
        _bundleInfoProvider = bundleInfoProvider;
        IReadOnlySet<string> files = await persistentManifest.InitAllBundleFilenames();
        _persistentFiles =
        [
            .. files.Where(static file => file.Contains(DownloadableFolder, StringComparison.Ordinal))
                .Select(settings.GetPersistentPath),
        ];
    }

    public void CleanupUnused() => Background.Run(() => RemoveFiles(_persistentFiles, onlyUnused: true)).Forget();

    public void CleanupAll() => Background.Run(() => RemoveFiles(_persistentFiles, onlyUnused: false)).Forget();

    public void RemoveFiles(IReadOnlySet<string> paths, bool onlyUnused)
    {
        foreach (string path in paths)
        {
            // The try stands inside the loop, so a file that cannot be deleted is logged and the
            // rest are still handled.
            try
            {
                if (!onlyUnused || _bundleInfoProvider.IsBundleUsed(path))
                    File.Delete(path);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, this);
            }
        }
    }
}
