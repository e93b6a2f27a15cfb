using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>The catalogue of bundles: it knows in which one an asset lies.</summary>
public interface IBundleInfoProvider
{
    /// <summary>Stands between the name and the hash of a bundle's file.</summary>
    const string Separator = "_";

    const string Extension = ".bundle3d";

    /// <summary>Looked up anew at each enumeration.</summary>
    IEnumerable<string> GetBundleNamesFor(Predicate<string> isWanted);

    BundleInfo? GetBundleInfo(string bundleName);

    /// <summary>The bundle that holds an asset, or null.</summary>
    BundleInfo? GetBundleFromAsset(string assetName, bool logError);

    bool ContainsAssetName(string assetName);

    /// <summary>Lays downloaded tables over those that came with the game.</summary>
    void SetRemoteConfigs(IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo);

    /// <summary>Contrary to its name, true for a file that no bundle of the catalogue uses: such files are deleted.</summary>
    bool IsBundleUsed(string bundleFilePath);
}
