using Engine.Storage;
using Tilewind.App.Logging;

namespace Tilewind.Content.Bundles;

/// <summary>Lists the bundle files in the game's data folder.</summary>
public sealed class PersistentBundleManifestProvider
{
    private readonly HashSet<string> _bundlesInPersistentDataPath = [];

    /// <summary>Looks through the folder. Names are relative to it.</summary>
    public async Task<IReadOnlySet<string>> InitAllBundleFilenames()
    {
        string folder = Path.Combine(GameFolders.Data, BundleLoadingSettings.FolderName, BundleConstants.GetPlatformName());
        if (!Directory.Exists(folder))
            return _bundlesInPersistentDataPath;

        string[] files = await Background.Run(
            () => Directory.GetFiles(folder, $"*{IBundleInfoProvider.Extension}*", SearchOption.AllDirectories));
        foreach (string file in files)
            _bundlesInPersistentDataPath.Add(Path.GetRelativePath(folder, file).Replace('\\', '/'));

        QzvDebug.LogError(
            LogCat.AssetBundle,
            $"[PersistentAssetsLoader] Found {_bundlesInPersistentDataPath.Count} bundles in persistent data path: {folder}");
        return _bundlesInPersistentDataPath;
    }

    /// <summary>Returns the result of the last scan.</summary>
    public IReadOnlySet<string> GetAllBundleFilenames() => _bundlesInPersistentDataPath;

    /// <summary>Forgets a file that cannot be opened, so that the bundle is loaded from elsewhere.</summary>
    public void Forget(string fileName) => _bundlesInPersistentDataPath.Remove(fileName);
}
