/*
 * Sends the login to the backend if the network is reachable, and reports the outcome through the
 * command's status. Success is set only from the callback of TryUpdatePlayer, so the command stays
 * unfinished until then.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;

namespace Tilewind.Player.Login;

/// <summary>Logs in to the backend, and succeeds when its answer has been applied.</summary>
public sealed class SendLoginQuillmoorCommand : CommandBase
{
    private readonly bool _applyChangesImmediately;

    public SendLoginQuillmoorCommand(bool applyChangesImmediately)
    {
        _applyChangesImmediately = applyChangesImmediately;
        // LoginQuillmoorCommand has the same code, so the code alone does not tell them apart.
        CommandCode = CommandCode.LoginQuillmoorCommand;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        var accountManager = context.Resolve<IAccountManager>();
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            Fail("Network not reachable.");
            return;
        }

        accountManager.SendLoginCommand(_applyChangesImmediately, isSuccess =>
        {
            if (isSuccess)
                accountManager.TryUpdatePlayer(() => CurrentStatus = CommandStatus.Success).Forget();
            else
                Fail("Login failed.");
        });
    }

    /// <summary>
    /// Assigns from left to right, so the message is in place when the status changes.
    /// </summary>
    private void Fail(string message) => (StatusMessage, CurrentStatus) = (message, CommandStatus.Failure);
}
