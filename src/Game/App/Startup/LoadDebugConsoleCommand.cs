using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Debug;

namespace Tilewind.App.Startup;

/// <summary>Adds the console of the debug tools. The game starts even if that fails.</summary>
public sealed class LoadDebugConsoleCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        try
        {
            DebugHooks.Tools?.AddConsole((IIncrementalContext)context);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }

        CurrentStatus = CommandStatus.Success;
    }
}
