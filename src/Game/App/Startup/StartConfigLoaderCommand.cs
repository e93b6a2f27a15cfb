/*
 * Starts the loading of the configuration and sends the waiting RPC commands. It succeeds without
 * checking that the configuration has arrived; WaitForConfigWillBeLoaded does that later.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Backend.Rpc;
using Tilewind.Config.Loading;

namespace Tilewind.App.Startup;

/// <summary>Asks the server for newer configuration.</summary>
public sealed class StartConfigLoaderCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        AppConfigLoader.Load((ConfigsLoader)context.Resolve<IConfigsLoader>());
        context.Resolve<RpcCommandManager>().SendAll();
        CurrentStatus = CommandStatus.Success;
    }
}
