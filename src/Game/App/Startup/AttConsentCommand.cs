using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.Startup;

/// <summary>The start-up step for tracking consent, which the desktop does not ask for.</summary>
public sealed class AttConsentCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context) => CurrentStatus = CommandStatus.Success;
}
