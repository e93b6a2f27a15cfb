using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login;

/// <summary>Runs the local login, which builds the services of the running game.</summary>
public sealed class LoginQuillmoorCommand : CommandBase
{
    public LoginQuillmoorCommand()
    {
        CommandCode = CommandCode.LoginQuillmoorCommand;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        context.Resolve<IAccountManager>().LoginQuillmoor();
        CurrentStatus = CommandStatus.Success;

        // This step raises the done event.
        Execute(context);
    }
}
