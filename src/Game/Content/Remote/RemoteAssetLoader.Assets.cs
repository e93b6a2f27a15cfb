/*
 * Finds and loads an asset by name: first among the built-in content, then in the bundle that the
 * index names for it. Load chooses between the two; LoadAssetNotInResources answers from a bundle
 * in memory, or loads what the bundle needs and then calls StartAssetsDownload. Dependencies are
 * loaded recursively and side by side, and each takes an equal share of its parent's progress.
 * SetBundleMaps must be called first, or no asset is found in a bundle.
 */
using Engine.Content;
using FBConfig;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Remote;

public sealed partial class RemoteAssetLoader
{
    /// <summary>
    /// The name is searched in lower case, so the keys of the index must be in lower case. A
    /// missing index counts as no match.
    /// </summary>
    public BundleIndexConfig? GetBundlenameForAsset(string name) =>
        _bundleMap?.TryGetValue(name.ToLowerInvariant(), out BundleIndexConfig row) == true ? row : null;

    /// <summary>Looks among the assets of the game first, in the next frame. Null for no name.</summary>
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

        // Handed back before loading starts, so the caller can still cancel it; the result passes
        // through its Deliver.
        var request = new Request<T>(callback);
        LoadNextFrame().Forget();
        return request;

        async Task LoadNextFrame()
        {
            await Frames.Next(LifeToken);
            Load<T>(fileName, request.Deliver, errorCallback, priority, progress);
        }
    }

    /// <summary>As <see cref="LoadAssetAsync"/>, but an asset of the game is there at once.</summary>
    public Request<T>? LoadAssetOrAsyncDownload<T>(
        string? fileName, ResponseCallback? callback, Priority priority = Priority.NORMAL, ProgressCallback? progress = null)
        where T : class
    {
        if (string.IsNullOrEmpty(fileName))
            return null;

        var request = new Request<T>(callback);
        // Deliver runs before this method returns if the asset is built in or its bundle is in
        // memory.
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
        string name = NameOf(fileName);
        if (GetBundlenameForAsset(name)?.Bundlename is not { } bundleName)
        {
            // With an error callback, the caller's own callback is passed on to it and not called
            // here.
            if (errorCallback is null)
                callback?.Invoke(null);
            else
                errorCallback(fileName, callback, priority);

            return;
        }

        // A bundle that the catalogue does not list gets version 0, which the download manager
        // opens from the packaged folder.
        int version = FindInfo(bundleName)?.Version ?? 0;
        if (GetLoadedAssetBundle(bundleName, version) is { } loaded)
            callback?.Invoke(BundleAssets.Find<T>(loaded, name));
        else
            LoadWithDependencies<T>(bundleName, version, name, callback, priority, progress).Forget();
    }

    public void StartAssetsDownload<T>(
        string bundleName, int version, string name, ResponseCallback? callback, Priority priority, ProgressCallback? progress)
        where T : class
    {
        var waiting = new CallbackData(progress) { Callback = callback, FindAsset = bundle => BundleAssets.Find<T>(bundle, name) };
        // Only the first caller starts a download. Another asset wanted from the same bundle moves
        // the queued download to HIGHEST, whatever priority it asked for.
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
        ProgressCallback? own = await LoadDependencies(bundleName, priority, progress, []);
        StartAssetsDownload<T>(bundleName, version, name, callback, priority, own);
    }

    /// <summary>
    /// Ends when everything that the bundle needs has come or failed. Gives back where the progress of the bundle itself goes.
    /// </summary>
    /// <param name="parents">Those that wait for this one; a bundle never waits for itself.</param>
    private async Task<ProgressCallback?> LoadDependencies(
        string bundleName, Priority priority, ProgressCallback? progress, IReadOnlyList<string> parents)
    {
        if (FindInfo(bundleName) is not { DependenciesLength: > 0 } info)
            return progress;

        // One share per dependency and a last one for the bundle. With two dependencies there are
        // three: both done and the bundle half done gives 2.5 / 3, about 0.83.
        float[] shares = new float[info.DependenciesLength + 1];
        List<Task> loads = [];
        for (int i = 0; i < info.DependenciesLength; i++)
        {
            string dependency = info.Dependencies(i) ?? "";
            // An entry may name an asset or a bundle: what the index does not know is taken as a
            // bundle name.
            string needed = GetBundlenameForAsset(dependency)?.Bundlename ?? dependency;
            // Breaks cycles: if A needs B and B needs A, B is loaded with A among its parents and
            // skips it.
            if (FindInfo(needed) is { } row && !parents.Contains(needed) && needed != bundleName)
                loads.Add(LoadDependency(needed, row.Version, priority, ShareOf(i), [.. parents, bundleName]));
        }

        await Task.WhenAll(loads);
        return ShareOf(info.DependenciesLength);

        ProgressCallback? ShareOf(int index) => progress is null ? null : share =>
        {
            shares[index] = share;
            progress(shares.Sum() / shares.Length);
        };
    }

    private async Task LoadDependency(
        string bundleName, int version, Priority priority, ProgressCallback? progress, IReadOnlyList<string> parents)
    {
        ProgressCallback? own = await LoadDependencies(bundleName, priority, progress, parents);
        var loading = new TaskCompletionSource<BundleFile?>();
        AddBundleToQueue(bundleName, version, (_, _, bundle) => loading.TrySetResult(bundle), priority, own);
        // A failed bundle also sets the result, as null, so the wait ends and the parent still
        // loads.
        await loading.Task;
    }
}
