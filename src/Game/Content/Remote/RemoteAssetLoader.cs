/*
 * Brings assets, bundles and files, and calls back with them or with null. Asset requests try the
 * built-in content, then find the bundle, load its dependencies and wait for it; file requests
 * search the local folders first. Downloads go to AssetDownloadManager while the caller waits in
 * _bundleCallbacks; ExecuteCallbacks or ExecuteFileCallbacks later takes the whole list out and
 * serves it. Loaded bundles stay in _dictAssetBundleRefs until the loader is destroyed.
 * SetAssetDownloadManager and SetBundleMaps belong before the first request: without them
 * downloads yield null and assets are not matched to bundles.
 */
using Engine.Content;
using Engine.Storage;
using Engine.Web;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Content.Bundles;
using Tilewind.Core.Components;
using Tilewind.Core.Files;

namespace Tilewind.Content.Remote;

/// <summary>Downloads files and assets that are not packaged. Requests for the same thing share one download.</summary>
public sealed class RemoteAssetLoader : QzvComponent
{
    private const string CacheFolder = "Cache";

    private static readonly ProcessValue<RemoteAssetLoader?> s_instance = new(null, endsWithScene: true);

    /// <summary>
    /// Bundles in memory, by the key from GetCacheKey, so two versions of a bundle are held apart.
    /// </summary>
    private readonly Dictionary<string, AssetBundleRef> _dictAssetBundleRefs = [];
    /// <summary>
    /// Waiting callers by bundle name or file name. An entry means that a download is queued or
    /// running, even if CancelFileDownload has emptied its list.
    /// </summary>
    private readonly Dictionary<string, List<CallbackData>> _bundleCallbacks = [];
    private IDictionary<string, BundleIndexConfig>? _bundleMap;
    private IDictionary<string, BundleInfoConfig>? _bundleInfoMap;
    private AssetDownloadManager? _assetDownloadManager;

    public delegate void ResponseCallback(object? asset);

    public delegate void ProgressCallback(float progress);

    /// <summary>The path is null when the file can't be had.</summary>
    public delegate void LoadFileCallback(string fileName, string? path);

    /// <summary>Called when no bundle contains an asset.</summary>
    public delegate void ErrorCallback(string fileName, ResponseCallback? callback, Priority priority);

    /// <summary>The loader, which is created on first use.</summary>
    public static RemoteAssetLoader Instance => s_instance.Value.OrNull() ?? Create();

    public static bool IsAddress(string fileName) =>
        fileName.StartsWith("http://", StringComparison.Ordinal) || fileName.StartsWith("https://", StringComparison.Ordinal);

    /// <summary>
    /// Replaces each _i, wherever it stands: maps_i becomes maps_A.
    /// </summary>
    public static string GetBundleNameForPlatform(string bundleName) => bundleName.Replace("_i", "_A", StringComparison.Ordinal);

    public static string GetBundleUrl(string bundleName) =>
        GameConstants.RemoteAssetBundleUrl + GetBundleNameForPlatform(bundleName);

    public static string GetFileUrl(string fileName) => GameConstants.RemoteAssetBaseUrl + fileName;

    /// <summary>
    /// Version 3 of maps_i gives the bundle address followed by maps_i-3; the name is used without
    /// its platform form.
    /// </summary>
    public static string GetCacheKey(string bundleName, int version) =>
        $"{GameConstants.RemoteAssetBundleUrl}{bundleName}-{version}";

    public static string GetBinaryPath(string fileName) => FolderPath.Inside(GameFolders.Packaged, fileName);

    public static string GetPersistentPath(string fileName) => FolderPath.Inside(GameFolders.Data, fileName);

    /// <summary>
    /// An address is stored under its hash, since its slashes would split the path. The download
    /// manager takes the path for an address from here too, so a saved one is found again.
    /// </summary>
    public static string GetCachePath(string fileName) => FolderPath.Inside(
        Path.Combine(GameFolders.Data, CacheFolder),
        IsAddress(fileName) ? AssetDownloadManager.GenerateChecksumForContent(fileName) : fileName);

    public void SetAssetDownloadManager(AssetDownloadManager manager)
    {
        // The link goes both ways: the manager needs this loader to find bundle hashes.
        _assetDownloadManager = manager;
        manager.SetRemoteAssetLoader(this);
    }

    /// <summary>Sets the tables that map assets to bundles and bundles to their dependencies.</summary>
    public void SetBundleMaps(
        IDictionary<string, BundleIndexConfig> bundleMap, IDictionary<string, BundleInfoConfig> bundleInfoMap)
    {
        _bundleMap = bundleMap;
        _bundleInfoMap = bundleInfoMap;
    }

    /// <summary>Returns a bundle's expected hash, or null if the catalogue does not list the bundle.</summary>
    internal string? FindBundleHash(string bundleName) =>
        _bundleInfoMap?.TryGetValue(bundleName, out BundleInfoConfig row) == true ? row.Hash : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Removing first leaves one subscription even if the handler was already there; removing a
        // missing one does nothing.
        AssetDownloadManager.OnDownloadProgress -= OnDownloadProgress;
        AssetDownloadManager.OnDownloadProgress += OnDownloadProgress;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AssetDownloadManager.OnDownloadProgress -= OnDownloadProgress;
        _dictAssetBundleRefs.Clear();
        // Waiting callers are dropped without a call. A download that ends afterwards finds no
        // entry, and nothing is called or stored.
        _bundleCallbacks.Clear();
        // Only this loader's own registration is cleared, so another instance that took its place
        // stays.
        if (ReferenceEquals(s_instance.Value, this))
            s_instance.Value = null;
    }

    private static RemoteAssetLoader Create() =>
        s_instance.Value = new SceneObject(nameof(RemoteAssetLoader)).Add<RemoteAssetLoader>();

    private void OnDownloadProgress(string fileName, int version, float progress)
    {
        // Walks a copy, because a progress callback may itself request something and so change the
        // list.
        foreach (CallbackData waiting in _bundleCallbacks.GetValueOrDefault(fileName)?.ToArray() ?? [])
            waiting.ProgressCallback?.Invoke(progress);
    }

    /// <summary>Adds a waiting caller. Returns true for the first one, for which a download must be started.</summary>
    private bool AddWaiting(string name, CallbackData waiting)
    {
        // An empty list counts as under way too: after a cancel, the next caller joins and no
        // second download starts.
        if (_bundleCallbacks.TryGetValue(name, out List<CallbackData>? others))
        {
            others.Add(waiting);
            return false;
        }

        _bundleCallbacks[name] = [waiting];
        return true;
    }

    /// <summary>
    /// Town is looked up as town, so the keys of the index must be in lower case. The result is
    /// null if the index is missing or has no such row.
    /// </summary>
    public BundleIndexConfig? GetBundlenameForAsset(string name) =>
        _bundleMap?.TryGetValue(name.ToLowerInvariant(), out BundleIndexConfig row) == true ? row : null;

    /// <summary>
    /// Loads an asset from the next frame on, trying the packaged assets first. Returns null if no name is given.
    /// </summary>
    public Request<T>? LoadAssetAsync<T>(
        string? fileName,
        ResponseCallback? callback,
        ErrorCallback? errorCallback = null,
        Priority priority = Priority.NORMAL,
        ProgressCallback? progress = null)
        where T : class
    {
        if (string.IsNullOrEmpty(fileName))
            return null;

        var request = new Request<T>(callback);
        LoadNextFrame().Forget();
        return request;

        async Task LoadNextFrame()
        {
            // By the next frame the caller holds the returned request, and can cancel it before
            // anything is delivered.
            await Frames.Next(LifeToken);
            Load<T>(fileName, request.Deliver, errorCallback, priority, progress);
        }
    }

    /// <summary>Like <see cref="LoadAssetAsync"/>, but completes immediately for a packaged asset.</summary>
    public Request<T>? LoadAssetOrAsyncDownload<T>(
        string? fileName, ResponseCallback? callback, Priority priority = Priority.NORMAL, ProgressCallback? progress = null)
        where T : class
    {
        if (string.IsNullOrEmpty(fileName))
            return null;

        var request = new Request<T>(callback);
        // Deliver is called before the return for built-in assets, for bundles in memory and for
        // names that no bundle contains.
        Load<T>(fileName, request.Deliver, errorCallback: null, priority, progress);
        return request;
    }

    /// <summary>Loads the bundle of an asset for later.</summary>
    public void PreloadAsset(string fileName, Priority priority) =>
        LoadAssetNotInResources<object>(fileName, callback: null, errorCallback: null, priority, progress: null);

    public void LoadAssetNotInResources<T>(
        string fileName, ResponseCallback? callback, ErrorCallback? errorCallback, Priority priority, ProgressCallback? progress)
        where T : class
    {
        // Folder and extension are dropped: maps/Town.png is searched as Town.
        string name = NameOf(fileName);
        if (GetBundlenameForAsset(name)?.Bundlename is not { } bundleName)
        {
            // An error callback takes over: it gets the name as passed in and the callback, which
            // is not called here.
            if (errorCallback is null)
                callback?.Invoke(null);
            else
                errorCallback(fileName, callback, priority);

            return;
        }

        // Version 0 makes the download manager open the bundle from the packaged folder; a bundle
        // without a catalogue row gets it too.
        int version = FindInfo(bundleName)?.Version ?? 0;
        // A bundle in memory is used at once, without looking at its dependencies again.
        if (GetLoadedAssetBundle(bundleName, version) is { } loaded)
            callback?.Invoke(BundleAssets.Find<T>(loaded, name));
        else
            LoadWithDependencies<T>(bundleName, version, name, callback, priority, progress).Forget();
    }

    public void StartAssetsDownload<T>(
        string bundleName, int version, string name, ResponseCallback? callback, Priority priority, ProgressCallback? progress)
        where T : class
    {
        // A caller without a callback, as from PreloadAsset, is added as well: its entry makes
        // ExecuteCallbacks keep the bundle.
        var waiting =
            new CallbackData(progress) { Callback = callback, FindAsset = bundle => BundleAssets.Find<T>(bundle, name) };
        // If the bundle is already waited for, this caller shares it and the queued download moves
        // to HIGHEST, whatever priority was asked for. One that already runs is not affected.
        if (AddWaiting(bundleName, waiting))
            Enqueue(bundleName, version, priority);
        else
            _assetDownloadManager?.ChangeBundlePriority(bundleName, version, ExecuteCallbacks, Priority.HIGHEST);
    }

    private static string NameOf(string fileName) => Path.GetFileNameWithoutExtension(fileName);

    private void Load<T>(
        string fileName, ResponseCallback callback, ErrorCallback? errorCallback, Priority priority, ProgressCallback? progress)
        where T : class
    {
        if (BuiltInContent.Find<T>(NameOf(fileName)) is { } asset)
            callback(asset);
        else
            LoadAssetNotInResources<T>(fileName, callback, errorCallback, priority, progress);
    }

    private BundleInfoConfig? FindInfo(string bundleName) =>
        _bundleInfoMap?.TryGetValue(bundleName, out BundleInfoConfig row) == true ? row : null;

    private async Task LoadWithDependencies<T>(
        string bundleName, int version, string name, ResponseCallback? callback, Priority priority, ProgressCallback? progress)
        where T : class
    {
        // The dependencies come first, and the bundle itself is requested even if one of them
        // failed.
        ProgressCallback? own = await LoadDependencies(bundleName, priority, progress, []);
        StartAssetsDownload<T>(bundleName, version, name, callback, priority, own);
    }

    /// <summary>
    /// Completes when all dependencies have loaded or failed. Returns the receiver for the bundle's own progress.
    /// </summary>
    /// <param name="parents">Those that wait for this one; a bundle never waits for itself.</param>
    private async Task<ProgressCallback?> LoadDependencies(
        string bundleName, Priority priority, ProgressCallback? progress, IReadOnlyList<string> parents)
    {
        if (FindInfo(bundleName) is not { DependenciesLength: > 0 } info)
            return progress;

        // Progress is the mean of one share per dependency and one for the bundle. With one
        // dependency done and the bundle at 0.5, the receiver gets (1 + 0.5) / 2 = 0.75.
        float[] shares = new float[info.DependenciesLength + 1];
        List<Task> loads = [];
        for (int i = 0; i < info.DependenciesLength; i++)
        {
            string dependency = info.Dependencies(i) ?? "";
            // A dependency given as an asset leads to its bundle; any other name is taken as a
            // bundle name.
            string needed = GetBundlenameForAsset(dependency)?.Bundlename ?? dependency;
            // Skips bundles without a catalogue row, the bundle itself and its waiting parents. If
            // A needs B and B needs A, B finds A among its parents and does not wait for it, so
            // neither waits for ever.
            if (FindInfo(needed) is { } row && !parents.Contains(needed) && needed != bundleName)
                loads.Add(LoadDependency(needed, row.Version, priority, ShareOf(i), [.. parents, bundleName]));
        }

        await Task.WhenAll(loads);
        return ShareOf(info.DependenciesLength);

        // The index is a parameter so that each receiver keeps its own; the loop variable would be
        // shared by all of them.
        ProgressCallback? ShareOf(int index) => progress is null ? null : share =>
        {
            shares[index] = share;
            progress(shares.Sum() / shares.Length);
        };
    }

    private async Task LoadDependency(
        string bundleName, int version, Priority priority, ProgressCallback? progress, IReadOnlyList<string> parents)
    {
        // Splits the share of this dependency again among what it needs itself.
        ProgressCallback? own = await LoadDependencies(bundleName, priority, progress, parents);
        var loading = new TaskCompletionSource<BundleFile?>();
        // The callback sets the result, with null after a failure. For a bundle in memory that
        // happens before the wait begins.
        AddBundleToQueue(bundleName, version, (_, _, bundle) => loading.TrySetResult(bundle), priority, own);
        await loading.Task;
    }

    public BundleFile? GetLoadedAssetBundle(string bundleName, int version) =>
        _dictAssetBundleRefs.GetValueOrDefault(GetCacheKey(bundleName, version))?.AssetBundle;

    /// <summary>Brings a bundle into memory, and gives it to the callback.</summary>
    public void LoadBundleAsync(string bundleName, int version, ResponseCallback? callback, ProgressCallback? progress) =>
        AddBundleToQueue(bundleName, version, (_, _, bundle) => callback?.Invoke(bundle), Priority.NORMAL, progress);

    public void AddBundleToQueue(
        string bundleName,
        int version,
        AssetDownloadManager.BundleDownloadedComplete? callback,
        Priority priority,
        ProgressCallback? progress)
    {
        // A later caller joins the list without changing the priority of the queued download.
        if (GetLoadedAssetBundle(bundleName, version) is { } loaded)
            callback?.Invoke(bundleName, version, loaded);
        else if (AddWaiting(bundleName, new CallbackData(progress) { BundleCallback = callback }))
            Enqueue(bundleName, version, priority);
    }

    public void CacheBundle(string bundleName, int version, BundleFile? bundle)
    {
        // The first bundle for a key stays. A null from a failed download is not stored, so a
        // later request tries again.
        if (bundle is not null)
            _dictAssetBundleRefs.TryAdd(
                GetCacheKey(bundleName, version), new AssetBundleRef(bundle, version, GetBundleUrl(bundleName)));
    }

    /// <summary>Drops the callbacks of all assets in that asset's bundle. The download continues.</summary>
    public void CancelFileDownload(string fileName)
    {
        // Callers that want the bundle itself, such as dependencies, have no Callback and stay, as
        // do preloads.
        if (GetBundlenameForAsset(NameOf(fileName))?.Bundlename is { } bundleName)
            _bundleCallbacks.GetValueOrDefault(bundleName)?.RemoveAll(static waiting => waiting.Callback is not null);
    }

    private void Enqueue(string bundleName, int version, Priority priority)
    {
        // Without a manager the callers are answered with null and their entry is removed, so
        // nobody waits for a download that never starts.
        if (_assetDownloadManager is { } manager)
            manager.AddBundleToQueue(bundleName, version, ExecuteCallbacks, priority);
        else
            ExecuteCallbacks(bundleName, version, bundle: null);
    }

    private void ExecuteCallbacks(string bundleName, int version, BundleFile? bundle)
    {
        // Do not keep a bundle that no request is waiting for.
        if (!_bundleCallbacks.Remove(bundleName, out List<CallbackData>? waiting) || waiting.Count == 0)
            return;

        // When the callbacks run, the entry is removed and the bundle stored. A callback may
        // therefore ask for the same bundle: it is served from memory, and the list in this loop
        // does not change.
        CacheBundle(bundleName, version, bundle);
        foreach (CallbackData one in waiting)
        {
            CallSafely(() =>
            {
                one.Callback?.Invoke(bundle is null ? null : one.FindAsset?.Invoke(bundle));
                one.BundleCallback?.Invoke(bundleName, version, bundle);
            });
        }
    }

    /// <summary>Calls a callback, so that an exception from it does not affect the other callers.</summary>
    private void CallSafely(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    public static bool FileExistsInBinary(string fileName) => !IsAddress(fileName) && FileExistsInPath(GetBinaryPath(fileName));

    public static bool FileExistsInPath(string path) => File.Exists(path);

    /// <summary>Downloads a file into the cache ahead of its use.</summary>
    public static async Task PredownloadFileRoutine(string fileName)
    {
        EngineLog.Info($"Predownloading {fileName}");
        string path = GetCachePath(fileName);
        if (FileExistsInPath(path))
        {
            EngineLog.Info($"File was already in cache: {path}");
            return;
        }

        // Sent directly, outside the queue and its limits. The name must be relative to the base
        // address.
        using var request = new WebRequest(GetFileUrl(fileName));
        if (await request.Send() != WebResult.Success)
        {
            EngineLog.Error("Error downloading file");
            return;
        }

        EngineLog.Info("Saving file to cache");
        byte[] content = request.Data;
        await Background.Run(() => SafeFile.Write(path, content));
    }

    /// <summary>Finds the file among those of the game, the saved ones and the cached ones, or downloads it.</summary>
    public void LoadFileAsync(string fileName, LoadFileCallback? callback, SaveMode saveMode, Priority priority)
    {
        // The first place that has the file wins, and the callback then runs before the return. An
        // address is looked for only in the cache.
        if (FileExistsInBinary(fileName))
            callback?.Invoke(fileName, GetBinaryPath(fileName));
        else if (!IsAddress(fileName) && FileExistsInPath(GetPersistentPath(fileName)))
            callback?.Invoke(fileName, GetPersistentPath(fileName));
        else if (FileExistsInPath(GetCachePath(fileName)))
            callback?.Invoke(fileName, GetCachePath(fileName));
        else
            StartFileDownload(fileName, callback, saveMode, priority);
    }

    public void StartFileDownload(string fileName, LoadFileCallback? callback, SaveMode saveMode, Priority priority)
    {
        if (_assetDownloadManager is null)
        {
            EngineLog.Error("adm equals null");
            callback?.Invoke(fileName, null);
            return;
        }

        // An address is cached whatever the mode, because LoadFileAsync does not search the
        // persistent folder for it.
        bool isCached = saveMode == SaveMode.Cache || IsAddress(fileName);
        string path = isCached ? GetCachePath(fileName) : GetPersistentPath(fileName);
        // The path and priority of the first caller count; later ones wait for the same file.
        if (AddWaiting(fileName, new CallbackData(ProgressCallback: null) { FileCallback = callback }))
            _assetDownloadManager.AddFileToQueue(fileName, path, ExecuteFileCallbacks, priority);
    }

    private void ExecuteFileCallbacks(string fileName, string? path)
    {
        // The manager gives back the name as requested, even for an address that it queued under a
        // hash, so it matches the key.
        if (!_bundleCallbacks.Remove(fileName, out List<CallbackData>? waiting))
            return;

        foreach (CallbackData one in waiting)
            CallSafely(() => one.FileCallback?.Invoke(fileName, path));
    }
}
