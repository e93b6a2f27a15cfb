/*
 * Holds an open bundle file, hands out its assets and counts by name who needs it. SetDependencies
 * retains the bundles that this one needs, and Free releases them again, which can free them in
 * turn. TryToFree is the conditional way into Free, and Unload drops the file. After that, asking
 * for assets throws.
 */
using Engine.Content;
using Tilewind.App.Logging;
using Tilewind.App.Performance;
using Tilewind.Content.Assets;

namespace Tilewind.Content.Bundles;

/// <summary>An open bundle. Its file is closed when the last picture or sound taken from it has gone.</summary>
public class LoadedBundle(BundleInfo info, BundleFile? source) : ILoadedBundle
{
    private readonly BundleInfo _info = info;
    /// <summary>
    /// A name may occur several times, and each Retain needs its own Release: two Retain calls and
    /// one Release with the same name leave a count of 1.
    /// </summary>
    private readonly List<string> _references = [];
    private BundleFile? _source = source;
    private bool _unloaded;
    private IReadOnlyList<ILoadedBundle>? _dependencies;

    public BundleInfo BundleInfo => _info;

    public void Retain(string name) => _references.Add(name);

    public void Release(string name)
    {
        if (_references.Remove(name))
            return;

        QzvDebug.LogError(
            LogCat.AssetBundle,
            $"Tried to release non-existing reference bundle={_info.Bundlename} asset={name} "
            + $"references={string.Join(", ", _references)}");
    }

    public int GetReferenceCount() => _references.Count;

    public bool HasBeenReleased() => _references.Count < 1;

    public bool HasBeenUnloaded() => _unloaded;

    public void SetDependencies(IReadOnlyList<ILoadedBundle>? dependencies)
    {
        if (dependencies is null)
            return;

        _dependencies = dependencies;
        // Retained under this bundle's name, which Free must use again to release them.
        foreach (ILoadedBundle dependency in dependencies)
            dependency.Retain(_info.Bundlename);
    }

    public void TryToFree()
    {
        if (HasBeenReleased() && !_unloaded && MemoryTracker.ShouldDisposeUnusedAssets())
            Free();
    }

    public void Free()
    {
        // Stops a second call from releasing the dependencies twice.
        if (_unloaded || !SourceIsValid())
            return;

        foreach (ILoadedBundle dependency in _dependencies ?? [])
        {
            // Released first, since TryToFree does nothing while references remain. If this bundle
            // was the last user, the dependency is freed too and goes on to its own dependencies.
            dependency.Release(_info.Bundlename);
            dependency.TryToFree();
        }

        _dependencies = null;
        Unload(unloadAssets: false);
    }

    /// <summary>Unloads the bundle. Objects that still display its assets keep working, even if those are unloaded too.</summary>
    public void Unload(bool unloadAssets)
    {
        _unloaded = true;
        // The file is not disposed here, since FileLoadHandler may have handed out one that is
        // shared.
        _source = null;
    }

    public async Task<T?> GetAssetAsync<T>(string assetName, LoadPriority priority)
        where T : class
    {
        // The local variable keeps the file usable if the bundle is unloaded during the wait for
        // the next frame.
        BundleFile source = OpenSource();
        // Speed mode and Immediate requests get the asset within this call, without giving up a
        // frame.
        if (AssetsManager.LoadMode == LoadMode.Speed || priority == LoadPriority.Immediate)
            return TakeNow<T>(source, assetName);

        await Frames.Next();
        T? asset = BundleAssets.Find<T>(source, assetName);
        // A missing asset is logged only on this path; TakeNow returns null without a message.
        if (asset is null)
            QzvDebug.LogError(LogCat.AssetBundle, $"Async load null: {assetName} in {_info.Bundlename}");

        return asset;
    }

    public async Task<T?[]> GetAssetsAsync<T>(string assetName)
        where T : class
    {
        BundleFile source = OpenSource();
        bool isSmooth = AssetsManager.LoadMode == LoadMode.Smooth;
        if (isSmooth)
            await Frames.Next();

        T?[] assets;
        try
        {
            assets = BundleAssets.FindAll<T>(source, assetName);
        }
        catch (Exception failure)
        {
            string kind = isSmooth ? "asset" : "sync asset";
            QzvDebug.LogError(LogCat.AssetBundle, $"Failing to load {kind}: {assetName} exception:{failure}");
            throw;
        }

        // Outside smooth mode an empty result is returned without a log entry.
        if (isSmooth && assets.Length == 0)
        {
            QzvDebug.LogError(
                LogCat.AssetBundle,
                $"[AssetBundle] Failing to load asset: {assetName} it's null "
                + $"from bundle: {_info.Bundlename} hash:{_info.HashText}");
        }

        return assets;
    }

    /// <summary>
    /// Two bundles are equal if their infos are, even if one has been unloaded or they came from
    /// different files.
    /// </summary>
    public override bool Equals(object? obj) => obj is LoadedBundle other && _info.Equals(other._info);

    public override int GetHashCode() => _info.GetHashCode();

    /// <summary>
    /// Guards Free against a bundle that was created without a file; the error is logged and
    /// nothing is released.
    /// </summary>
    protected virtual bool SourceIsValid()
    {
        if (_source is not null)
            return true;

        EngineLog.Error($"Trying to Free null bundle: {_info.Bundlename}");
        return false;
    }

    private BundleFile OpenSource() =>
        _source ?? throw new InvalidOperationException($"Bundle source null for {_info.Bundlename}");

    private T? TakeNow<T>(BundleFile source, string assetName)
        where T : class
    {
        try
        {
            return BundleAssets.Find<T>(source, assetName);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.AssetBundle, $"Sync load exception: {assetName} in {_info.Bundlename}: {failure}");
            throw;
        }
    }
}
