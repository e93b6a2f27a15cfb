using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.Startup;

/// <summary>The place to ask whether the player may be followed; nothing is asked here.</summary>
public sealed class AttConsentCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context) => CurrentStatus = CommandStatus.Success;
}
