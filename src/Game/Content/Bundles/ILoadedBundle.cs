namespace Tilewind.Content.Bundles;

/// <summary>A bundle in memory, and who holds it.</summary>
public interface ILoadedBundle
{
    BundleInfo BundleInfo { get; }

    /// <param name="name">The asset, or the dependent bundle, for whose sake it is held.</param>
    void Retain(string name);

    void Release(string name);

    void Free();

    /// <summary>Frees the bundle when nobody holds it and memory has been short.</summary>
    void TryToFree();

    int GetReferenceCount();

    /// <summary>The asset, or null.</summary>
    Task<T?> GetAssetAsync<T>(string assetName, LoadPriority priority)
        where T : class;

    /// <summary>The asset with everything below it; empty when there is none.</summary>
    Task<T?[]> GetAssetsAsync<T>(string assetName)
        where T : class;

    bool HasBeenReleased();

    void Unload(bool unloadAssets);

    bool HasBeenUnloaded();

    void SetDependencies(IReadOnlyList<ILoadedBundle>? dependencies);
}
