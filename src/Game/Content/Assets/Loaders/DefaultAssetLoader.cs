/*
 * Accepts each request, so code that takes the first matching loader has to ask this one last.
 */
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets.Loaders;

/// <summary>Loads whatever no other loader takes.</summary>
public sealed class DefaultAssetLoader(IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider)
    : BundleAssetLoaderBase(bundleManager, bundleInfoProvider)
{
    public override bool CanLoad<T>(string assetName) => true;
}
