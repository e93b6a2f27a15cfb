using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets;

/// <summary>The set of services that load assets.</summary>
public sealed record AssetBundleConfig(
    AssetsManager AssetsManager,
    AssetBundleManager BundleManager,
    PersistentBundleManifestProvider PersistentManifest,
    IBundleInfoProvider BundleInfoProvider,
    ISpriteAtlasInfoProvider SpriteAtlasInfoProvider,
    PriorityLoader PriorityLoader);
