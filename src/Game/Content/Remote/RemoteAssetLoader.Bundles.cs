/*
 * Keeps loaded bundles in memory and shares one download among those that wait for the same
 * bundle. AddBundleToQueue answers from memory, joins a waiting list or starts a download through
 * Enqueue. When the download ends, ExecuteCallbacks stores the bundle and serves the list, with
 * null after a failure.
 */
using Engine.Content;

namespace Tilewind.Content.Remote;

public sealed partial class RemoteAssetLoader
{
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
        if (GetLoadedAssetBundle(bundleName, version) is { } loaded)
            callback?.Invoke(bundleName, version, loaded);
        else if (AddWaiting(bundleName, new CallbackData(progress) { BundleCallback = callback }))
            Enqueue(bundleName, version, priority);
    }

    public void CacheBundle(string bundleName, int version, BundleFile? bundle)
    {
        // TryAdd keeps the first bundle for a name and version.
        if (bundle is not null)
            _dictAssetBundleRefs.TryAdd(GetCacheKey(bundleName, version), new AssetBundleRef(bundle, version, GetBundleUrl(bundleName)));
    }

    /// <summary>Whoever waits for an asset of that asset's bundle is no longer called; the download goes on.</summary>
    public void CancelFileDownload(string fileName)
    {
        // The list stays even when it is empty, as a sign that the download is under way, so a
        // later caller joins it.
        if (GetBundlenameForAsset(NameOf(fileName))?.Bundlename is { } bundleName)
            _bundleCallbacks.GetValueOrDefault(bundleName)?.RemoveAll(static waiting => waiting.Callback is not null);
    }

    private void Enqueue(string bundleName, int version, Priority priority)
    {
        // Without a manager the callers get null at once and are not left waiting.
        if (_assetDownloadManager is { } manager)
            manager.AddBundleToQueue(bundleName, version, ExecuteCallbacks, priority);
        else
            ExecuteCallbacks(bundleName, version, bundle: null);
    }

    private void ExecuteCallbacks(string bundleName, int version, BundleFile? bundle)
    {
        // What nobody waits for any more is not held either.
        if (!_bundleCallbacks.Remove(bundleName, out List<CallbackData>? waiting) || waiting.Count == 0)
            return;

        // Stored before the callbacks run, so one that asks for the same bundle finds it in
        // memory.
        CacheBundle(bundleName, version, bundle);
        foreach (CallbackData one in waiting)
        {
            CallSafely(() =>
            {
                // A caller has at most one of the two: Callback wants an asset from the bundle,
                // BundleCallback the bundle itself.
                one.Callback?.Invoke(bundle is null ? null : one.FindAsset?.Invoke(bundle));
                one.BundleCallback?.Invoke(bundleName, version, bundle);
            });
        }
    }

    /// <summary>Whoever fails must not keep the others from what they wait for.</summary>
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
}
