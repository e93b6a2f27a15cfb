using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login;

/// <summary>Logs in at the account server.</summary>
public sealed class SendLoginQuillmoorCommand(bool applyChangesImmediately) : CommandBase
{
    private readonly bool _applyChangesImmediately = applyChangesImmediately;

    protected override void CommandExecutionStart(IContext context)
    {
        var accounts = (AccountManager)context.Resolve<IAccountManager>();
        accounts.SendLoginCommand(_applyChangesImmediately, () => CurrentStatus = CommandStatus.Success);
    }
}
