using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login;

/// <summary>Waits until the account is logged in.</summary>
public sealed class LoginQuillmoorCommand : CommandBase
{
    public LoginQuillmoorCommand()
    {
        CommandCode = CommandCode.LoginQuillmoorCommand;
    }

    public override void Execute(IContext context)
    {
        base.Execute(context);
        if (!IsFinished() && context.Resolve<IAccountManager>() is AccountManager { LoggedIn: true })
            CurrentStatus = CommandStatus.Success;
    }
}
