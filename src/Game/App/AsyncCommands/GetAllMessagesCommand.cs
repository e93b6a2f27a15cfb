/*
 * Requests the inbox and leaves the status open until OnAnswered sets it, so the queue waits for
 * the reply, unlike with the commands that report success at the start.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Meta.Social;

namespace Tilewind.App.AsyncCommands;

/// <summary>Fetches the player's inbox.</summary>
public sealed class GetAllMessagesCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context) =>
        context.Resolve<PlayerComEventsManager>().GetAllMessages(OnAnswered);

    private void OnAnswered(bool success)
    {
        if (!success)
            StatusMessage = "Get All Messages request failed.";

        CurrentStatus = success ? CommandStatus.Success : CommandStatus.Failure;
    }
}
