/*
 * Registers the services for downloaded content in two steps: the location bundle manager on its
 * own, then the download, image and city services in AddResourceManagers. The second step needs
 * IEngineContainer and IAssetsManager to be resolvable from the context already.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content.Cities;
using Tilewind.Content.Images;
using Tilewind.Content.Locations;
using Tilewind.Content.Remote;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Wallet;

namespace Tilewind.Content;

/// <summary>Downloads, remote images and the bundles of locations.</summary>
internal sealed class ContentFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new LocationBundleManager());

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        SceneObject root = context.Resolve<IEngineContainer>().SceneObject;
        // The download manager must already sit on the root object, unlike ImageContentLoadSystem,
        // which is added when absent.
        AssetDownloadManager downloads = root.Get<AssetDownloadManager>()!;
        RemoteAssetLoader.Instance.SetAssetDownloadManager(downloads);
        context.AddServiceToRegister<ICityAssetsProvider>(new CityAssetProviderWrapper());
        context.AddServiceToRegister(new CurrencyIconsLoader(context.Resolve<IAssetsManager>()));
        context.AddServiceToRegister(new ImageContentCacheSystem());
        context.AddServiceToRegister(root.GetOrAdd<ImageContentLoadSystem>());
        context.AddServiceToRegister(downloads);
    }
}
