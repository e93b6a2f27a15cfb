/*
 * Takes requests for exactly the Atlas type, whatever the name, and leaves the loading to the base
 * class.
 */
using Engine.Content;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets.Loaders;

/// <summary>Loads whole atlases.</summary>
public sealed class SpriteAtlasLoader(IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider)
    : BundleAssetLoaderBase(bundleManager, bundleInfoProvider)
{
    public override bool CanLoad<T>(string assetName) => typeof(T) == typeof(Atlas);
}
