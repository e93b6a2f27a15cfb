using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;

namespace Tilewind.App.Startup;

/// <summary>Tells everybody that the configuration is there, in the next frame.</summary>
public sealed class ExecuteOnConfigLoadedCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var dispatcher = context.Resolve<IEventDispatcher>();
        dispatcher.TriggerEventNextFrame(dispatcher.GetMessage<ConfigLoadedEvent>());
        CurrentStatus = CommandStatus.Success;
    }
}
