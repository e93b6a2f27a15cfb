namespace Tilewind.Content.Bundles;

/// <summary>Loads bundles with their dependencies, and tracks which are available.</summary>
public interface IBundleManager
{
    bool IsBackgroundLoading { get; }

    /// <param name="triggeredByAsset">For reports: the asset that is wanted.</param>
    /// <param name="asDependencyForBundle">For reports: the bundle that needs this one.</param>
    Task<ILoadedBundle?> LoadAsync(
        BundleInfo? bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle, uint retryCount);

    Task<ILoadedBundle?> LoadAsync(
        string bundleName, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle);

    /// <summary>Saves the list of pending downloads for the next start.</summary>
    void SerializeBackgroundDownloadList();

    /// <summary>Loads the missing bundles in the background, and sends a message for each.</summary>
    void DownloadBundleInBackground(IReadOnlyList<object?>? bundleNames, uint retryCount);

    bool ContainsAsset(string assetName);

    BundleLoadingSettings Settings { get; }

    /// <summary>Whether the bundle is in memory, in the download cache or packaged with the game.</summary>
    bool IsBundleLoadedAnywhere(string? bundleName);

    /// <summary>Returns a bundle's load progress from 0 to 1.</summary>
    float GetBundleLoadingProgress(string bundleName);

    /// <summary>Frees unreferenced bundles, but only after a low-memory warning.</summary>
    void ReleaseUnusedBundles();
}
