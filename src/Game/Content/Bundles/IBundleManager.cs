namespace Tilewind.Content.Bundles;

/// <summary>Loads bundles with everything they need, and knows which are there.</summary>
public interface IBundleManager
{
    bool IsBackgroundLoading { get; }

    /// <param name="triggeredByAsset">For reports: the asset that is wanted.</param>
    /// <param name="asDependencyForBundle">For reports: the bundle that needs this one.</param>
    Task<ILoadedBundle?> LoadAsync(
        BundleInfo? bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle, uint retryCount);

    Task<ILoadedBundle?> LoadAsync(string bundleName, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle);

    /// <summary>Writes down which downloads are pending, for the next start of the game.</summary>
    void SerializeBackgroundDownloadList();

    /// <summary>Loads what is missing while the game goes on, and sends a message for each.</summary>
    void DownloadBundleInBackground(IReadOnlyList<object?>? bundleNames, uint retryCount);

    bool ContainsAsset(string assetName);

    BundleLoadingSettings Settings { get; }

    /// <summary>In memory, on the disk or among the files of the game.</summary>
    bool IsBundleLoadedAnywhere(string? bundleName);

    /// <summary>From 0 to 1.</summary>
    float GetBundleLoadingProgress(string bundleName);

    /// <summary>Frees the bundles that nobody holds, once memory has been short.</summary>
    void ReleaseUnusedBundles();
}
