using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.Startup;

/// <summary>The place for services of debug builds; the console needs none.</summary>
public sealed class LoadDebugManagersCommand : CommandBase
{
    public override void Execute(IContext context) => CurrentStatus = CommandStatus.Success;
}
