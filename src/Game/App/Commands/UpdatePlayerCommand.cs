using Tilewind.App.Contexts;
using Tilewind.Player;

namespace Tilewind.App.Commands;

/// <summary>Brings the player up to date before another screen is made.</summary>
public sealed class UpdatePlayerCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        if (context.Resolve<IAccountManager?>(allowNull: true) is { } accounts)
            accounts.TryUpdatePlayer(() => CurrentStatus = CommandStatus.Success).Forget();
        else
            CurrentStatus = CommandStatus.Success;
    }
}
