using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets;

/// <summary>Everything that loads assets, put together.</summary>
public sealed record AssetBundleConfig(
    AssetsManager AssetsManager,
    AssetBundleManager BundleManager,
    PersistentBundleManifestProvider PersistentManifest,
    IBundleInfoProvider BundleInfoProvider,
    ISpriteAtlasInfoProvider SpriteAtlasInfoProvider,
    PriorityLoader PriorityLoader);
