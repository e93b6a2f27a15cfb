namespace Tilewind.Content.Bundles;

public partial interface IBundleInfoProvider
{
    /// <summary>The bundle that holds the asset, or null.</summary>
    BundleInfo? GetBundleFromAsset(string assetName, bool logError);
}
