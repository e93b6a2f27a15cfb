using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Core.Pools;

namespace Tilewind.App.Startup;

/// <summary>Makes what the requests to the game server need.</summary>
public sealed class SetupRpcCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var streams = new PoolManager<MemoryStreamPoolAble>(initialCapacity: 1) { Name = "StartupGlobalPool" };
        streams.Prewarm();
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister(streams);
        incremental.RegisterContext();
        CurrentStatus = CommandStatus.Success;
    }
}
