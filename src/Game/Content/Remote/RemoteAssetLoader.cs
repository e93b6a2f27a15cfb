using Engine.Storage;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Core.Components;
using Tilewind.Core.Files;

namespace Tilewind.Content.Remote;

/// <summary>Brings files and assets that did not come with the game. All who wait for the same thing share one download.</summary>
public sealed partial class RemoteAssetLoader : QzvComponent
{
    private const string CacheFolder = "Cache";

    private static readonly ProcessValue<RemoteAssetLoader?> s_instance = new(null, endsWithScene: true);

    private readonly Dictionary<string, AssetBundleRef> _dictAssetBundleRefs = [];
    private readonly Dictionary<string, List<CallbackData>> _bundleCallbacks = [];
    private IDictionary<string, BundleIndexConfig>? _bundleMap;
    private IDictionary<string, BundleInfoConfig>? _bundleInfoMap;
    private AssetDownloadManager? _assetDownloadManager;

    public delegate void ResponseCallback(object? asset);

    public delegate void ProgressCallback(float progress);

    /// <summary>The path is null when the file can't be had.</summary>
    public delegate void LoadFileCallback(string fileName, string? path);

    /// <summary>Told when no bundle holds an asset.</summary>
    public delegate void ErrorCallback(string fileName, ResponseCallback? callback, Priority priority);

    /// <summary>Made when somebody first needs it.</summary>
    public static RemoteAssetLoader Instance => s_instance.Value.OrNull() ?? Create();

    public static bool IsAddress(string fileName) =>
        fileName.StartsWith("http://", StringComparison.Ordinal) || fileName.StartsWith("https://", StringComparison.Ordinal);

    public static string GetBundleNameForPlatform(string bundleName) => bundleName.Replace("_i", "_A", StringComparison.Ordinal);

    public static string GetBundleUrl(string bundleName) =>
        GameConstants.RemoteAssetBundleUrl + GetBundleNameForPlatform(bundleName);

    public static string GetFileUrl(string fileName) => GameConstants.RemoteAssetBaseUrl + fileName;

    public static string GetCacheKey(string bundleName, int version) =>
        $"{GameConstants.RemoteAssetBundleUrl}{bundleName}-{version}";

    public static string GetBinaryPath(string fileName) => FolderPath.Inside(GameFolders.Packaged, fileName);

    public static string GetPersistentPath(string fileName) => FolderPath.Inside(GameFolders.Data, fileName);

    public static string GetCachePath(string fileName) => FolderPath.Inside(
        Path.Combine(GameFolders.Data, CacheFolder),
        IsAddress(fileName) ? AssetDownloadManager.GenerateChecksumForContent(fileName) : fileName);

    public void SetAssetDownloadManager(AssetDownloadManager manager)
    {
        _assetDownloadManager = manager;
        manager.SetRemoteAssetLoader(this);
    }

    /// <summary>Says in which bundle an asset lies and what that bundle needs.</summary>
    public void SetBundleMaps(IDictionary<string, BundleIndexConfig> bundleMap, IDictionary<string, BundleInfoConfig> bundleInfoMap)
    {
        _bundleMap = bundleMap;
        _bundleInfoMap = bundleInfoMap;
    }

    /// <summary>What a bundle's content must add up to; null for one that the catalogue does not know.</summary>
    internal string? FindBundleHash(string bundleName) =>
        _bundleInfoMap?.TryGetValue(bundleName, out BundleInfoConfig row) == true ? row.Hash : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        AssetDownloadManager.OnDownloadProgress -= OnDownloadProgress;
        AssetDownloadManager.OnDownloadProgress += OnDownloadProgress;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AssetDownloadManager.OnDownloadProgress -= OnDownloadProgress;
        _dictAssetBundleRefs.Clear();
        _bundleCallbacks.Clear();
        if (ReferenceEquals(s_instance.Value, this))
            s_instance.Value = null;
    }

    private static RemoteAssetLoader Create() =>
        s_instance.Value = new SceneObject(nameof(RemoteAssetLoader)).Add<RemoteAssetLoader>();

    private void OnDownloadProgress(string fileName, int version, float progress)
    {
        foreach (CallbackData waiting in _bundleCallbacks.GetValueOrDefault(fileName)?.ToArray() ?? [])
            waiting.ProgressCallback?.Invoke(progress);
    }

    /// <summary>True for the first one who waits for it: only then does a download have to begin.</summary>
    private bool AddWaiting(string name, CallbackData waiting)
    {
        if (_bundleCallbacks.TryGetValue(name, out List<CallbackData>? others))
        {
            others.Add(waiting);
            return false;
        }

        _bundleCallbacks[name] = [waiting];
        return true;
    }
}
