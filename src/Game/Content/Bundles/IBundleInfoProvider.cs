using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>The catalogue that maps assets to their bundles.</summary>
public interface IBundleInfoProvider
{
    /// <summary>Separates the name from the hash in a bundle's file name.</summary>
    const string Separator = "_";

    const string Extension = ".bundle3d";

    /// <summary>Returns the names of the matching bundles, evaluated again at each enumeration.</summary>
    IEnumerable<string> GetBundleNamesFor(Predicate<string> isWanted);

    BundleInfo? GetBundleInfo(string bundleName);

    /// <summary>
    /// From now on, lists a bundle as it came with the game. It lasts until the downloaded tables change or the game ends.
    /// </summary>
    void UsePackagedCopy(string bundleName);

    /// <summary>The bundle that holds an asset, or null.</summary>
    BundleInfo? GetBundleFromAsset(string assetName, bool logError);

    bool ContainsAssetName(string assetName);

    /// <summary>Overlays the packaged tables with downloaded ones.</summary>
    void SetRemoteConfigs(IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo);

    /// <summary>Contrary to its name, true for a file that no bundle of the catalogue uses: such files are deleted.</summary>
    bool IsBundleUsed(string bundleFilePath);
}
