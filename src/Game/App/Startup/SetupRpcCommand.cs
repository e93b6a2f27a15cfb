/*
 * Prepares the path to the game server: a warmed pool of memory streams, the server address, and
 * the manager that collects RPC commands. The pool and the manager go into the start-up context,
 * where StartConfigLoaderCommand later resolves the manager to send what is waiting.
 */
using Tilewind.App.Commands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Rpc;
using Tilewind.Core.Pools;

namespace Tilewind.App.Startup;

/// <summary>Creates the services for requests to the game server.</summary>
public sealed class SetupRpcCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var streams = new PoolManager<MemoryStreamPoolAble>(initialCapacity: 1) { Name = "StartupGlobalPool" };
        streams.Prewarm();
        // RPCService and RpcComm each keep their own address, so a change has to reach both.
        RPCService.SetServerUrl(GameConstants.RPCServerURL);
        RpcComm.SetServerUrl(GameConstants.RPCServerURL);
        var manager = new RpcCommandManager();
        RpcCommands.Initialize(manager);

        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister(streams);
        incremental.AddServiceToRegister(manager);
        incremental.RegisterContext();
        CurrentStatus = CommandStatus.Success;
    }
}
