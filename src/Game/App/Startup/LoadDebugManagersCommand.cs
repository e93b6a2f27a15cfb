using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.Startup;

/// <summary>The start-up step for the services of debug builds. The console needs none.</summary>
public sealed class LoadDebugManagersCommand : CommandBase
{
    public override void Execute(IContext context) => CurrentStatus = CommandStatus.Success;
}
