using FBConfig;
using Tilewind.Content.Bundles;

namespace Tilewind.Tests.Content;

/// <summary>A catalogue with one bundle for each asset, and a manager whose available bundles the test sets.</summary>
public sealed class FakeBundles : IBundleManager, IBundleInfoProvider
{
    /// <summary>How far each bundle is; 1 when it is there.</summary>
    public Dictionary<string, float> Progress { get; } = [];

    /// <summary>The bundles that can't be loaded.</summary>
    public HashSet<string> Broken { get; } = [];

    /// <summary>Every list that was to be loaded in the background.</summary>
    public List<string> Background { get; } = [];

    /// <summary>Bundles that exist but were not asked for yet.</summary>
    public List<string> Catalogue { get; } = [];

    public bool IsBackgroundLoading => false;

    public BundleLoadingSettings Settings { get; } = new("", "");

    public async Task<ILoadedBundle?> LoadAsync(
        BundleInfo? bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle, uint retryCount)
    {
        await Engine.Loop.Frames.Next();
        if (Broken.Contains(bundleInfo!.Bundlename))
            throw new IOException("broken");

        Progress[bundleInfo.Bundlename] = 1;
        return new LoadedBundle(bundleInfo, null);
    }

    public Task<ILoadedBundle?> LoadAsync(
        string bundleName, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle) =>
        LoadAsync(GetBundleInfo(bundleName), priority, triggeredByAsset, asDependencyForBundle, 0);

    public void SerializeBackgroundDownloadList()
    {
    }

    public void DownloadBundleInBackground(IReadOnlyList<object?>? bundleNames, uint retryCount) =>
        Background.Add(string.Join(' ', bundleNames!));

    public bool ContainsAsset(string assetName) => true;

    public bool IsBundleLoadedAnywhere(string? bundleName) => bundleName is not null && GetBundleLoadingProgress(bundleName) == 1;

    public float GetBundleLoadingProgress(string bundleName) => Progress.GetValueOrDefault(bundleName);

    public void ReleaseUnusedBundles()
    {
    }

    public IEnumerable<string> GetBundleNamesFor(Predicate<string> isWanted) =>
        Progress.Keys.Union(Catalogue).Where(name => isWanted(name));

    public BundleInfo? GetBundleInfo(string bundleName) => new() { Bundlename = bundleName };

    public void UsePackagedCopy(string bundleName)
    {
    }

    public BundleInfo? GetBundleFromAsset(string assetName, bool logError) => GetBundleInfo(assetName);

    public bool ContainsAssetName(string assetName) => true;

    public void SetRemoteConfigs(
        IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo)
    {
    }

    public bool IsBundleUsed(string bundleFilePath) => false;
}
