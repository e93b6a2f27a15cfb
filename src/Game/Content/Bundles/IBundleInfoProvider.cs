using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>Knows in which bundle an asset lies.</summary>
public partial interface IBundleInfoProvider
{
    /// <summary>Lays downloaded tables over those that came with the game.</summary>
    void SetRemoteConfigs(IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo);
}
