/*
 * Builds the asset loading services from three configuration tables and wires them in order of
 * dependency: the bundle and atlas lookups come first, then the bundle manager, then the assets
 * manager that draws on them. The result carries the same instances that were wired here, so its
 * users share one priority loader and one bundle manifest with the manager.
 */
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets;

public static class AssetsManagerFactory
{
    private const string BundleIndexName = "FBLocalBundleIndexConfig";
    private const string BundleInfoName = "FBLocalBundleInfoConfig";
    private const string SpriteToAtlasName = "FBLocalSpriteToAtlasConfig";

    /// <summary>Creates the asset loading services for the packaged tables.</summary>
    public static AssetBundleConfig CreateStandardAssetsManager(IConfig config, IEventDispatcher eventDispatcher)
    {
        var bundleInfoProvider = new CachedBundleInfoProvider(
            config.Get<BundleIndexConfig>(BundleIndexName), config.Get<BundleInfoConfig>(BundleInfoName));
        var spriteAtlasInfoProvider = new DefaultSpriteAtlasInfoProvider(config.Get<SpriteToAtlasConfig>(SpriteToAtlasName));
        var persistentManifest = new PersistentBundleManifestProvider();
        var priorityLoader = new PriorityLoader();
        var bundleManager = new AssetBundleManager(bundleInfoProvider, eventDispatcher, priorityLoader, persistentManifest);
        var assetsManager = new AssetsManager();
        // Init comes before the return, so that callers get a manager already connected to its
        // sources.
        assetsManager.Init(bundleManager, bundleInfoProvider, spriteAtlasInfoProvider);
        return new AssetBundleConfig(
            assetsManager, bundleManager, persistentManifest, bundleInfoProvider, spriteAtlasInfoProvider, priorityLoader);
    }
}
