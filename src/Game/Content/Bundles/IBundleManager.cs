namespace Tilewind.Content.Bundles;

/// <summary>Opens bundles and fetches them.</summary>
public partial interface IBundleManager
{
    /// <summary>Whether any bundle holds an asset of that name.</summary>
    bool ContainsAsset(string assetName);
}
