using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;

namespace Tilewind.App.Startup;

/// <summary>Announces in the next frame that the configuration has loaded.</summary>
public sealed class ExecuteOnConfigLoadedCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var dispatcher = context.Resolve<IEventDispatcher>();
        dispatcher.TriggerEventNextFrame(dispatcher.GetMessage<ConfigLoadedEvent>());
        CurrentStatus = CommandStatus.Success;
    }
}
