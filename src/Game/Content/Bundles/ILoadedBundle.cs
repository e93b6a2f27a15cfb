namespace Tilewind.Content.Bundles;

/// <summary>A reference-counted bundle in memory.</summary>
public interface ILoadedBundle
{
    BundleInfo BundleInfo { get; }

    /// <param name="name">The asset, or the dependent bundle, for whose sake it is held.</param>
    void Retain(string name);

    void Release(string name);

    void Free();

    /// <summary>Frees the bundle if it is unreferenced and a low-memory warning has occurred.</summary>
    void TryToFree();

    int GetReferenceCount();

    /// <summary>The asset, or null.</summary>
    Task<T?> GetAssetAsync<T>(string assetName, LoadPriority priority)
        where T : class;

    /// <summary>Returns the asset with all its sub-assets, or an empty array if there is none.</summary>
    Task<T?[]> GetAssetsAsync<T>(string assetName)
        where T : class;

    bool HasBeenReleased();

    void Unload(bool unloadAssets);

    bool HasBeenUnloaded();

    void SetDependencies(IReadOnlyList<ILoadedBundle>? dependencies);
}
