/*
 * Builds the asset and bundle services from the configuration and the event dispatcher, registers
 * them in one step and then passes the asset manager on to the services that depend on it. The
 * whole work is done within Execute.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Content.Bundles;

namespace Tilewind.App.Startup;

/// <summary>Creates the services that load assets.</summary>
public sealed class InitialAssetBundleCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        // A context that cannot take new services is skipped, and the command succeeds all the
        // same.
        if (context is IIncrementalContext incremental)
            AddServices(incremental);

        CurrentStatus = CommandStatus.Success;
    }

    private static void AddServices(IIncrementalContext context)
    {
        AssetBundleConfig assets = AssetsManagerFactory.CreateStandardAssetsManager(
            context.Resolve<IConfig>(), context.Resolve<IEventDispatcher>());
        context.AddServiceToRegister<IAssetsManager>(assets.AssetsManager);
        context.AddServiceToRegister<IBundleManager>(assets.BundleManager);
        context.AddServiceToRegister(assets.PersistentManifest);
        context.AddServiceToRegister(assets.BundleInfoProvider);
        context.AddServiceToRegister(assets.SpriteAtlasInfoProvider);
        context.AddServiceToRegister<IPriorityLoader>(assets.PriorityLoader);
        context.RegisterContext();
        context.Resolve<IAssetsManagerReceiver>().SetAssetManager(assets.AssetsManager);
        // The updater receives only the Restart method, so it can restart the asset manager
        // without holding a reference typed as one.
        context.Resolve<BundlesConfigUpdater>().SetAssetManager(assets.AssetsManager.Restart);
    }
}
