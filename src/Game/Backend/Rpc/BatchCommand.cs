/*
 * Sends queued commands as one command whose Dto.Commands maps names to messages.
 * SetPendingCommands fills the queue, and the hook that fits the reply's status empties it,
 * looking each name up in the reply. A command leaves the queue before it is completed, so a later
 * EndUnanswered touches only those still waiting.
 */
using Tilewind.Core;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Carries the pending commands to the server and hands each its reply. One without a reply ends as offline.</summary>
public sealed class BatchCommand : RpcCommand<CommandBatch>
{
    private Queue<KeyValuePair<string, IRpcCommandWrapper>> _commands = [];

    public void SetPendingCommands(IEnumerable<KeyValuePair<string, IRpcCommandWrapper>> commands) => _commands = new(commands);

    /// <summary>Ends every command that has not had its reply as <see cref="ResultType.NoInternet"/>.</summary>
    public void EndUnanswered()
    {
        while (_commands.TryDequeue(out KeyValuePair<string, IRpcCommandWrapper> command))
            EndOffline(command.Value, command.Value.GetDto());
    }

    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.Commands = (Dictionary<string, CommandBase?>?)arguments[0];

    protected override void OnSuccess()
    {
        while (_commands.TryDequeue(out KeyValuePair<string, IRpcCommandWrapper> command))
        {
            if (FindReply(command.Key) is { } reply)
                command.Value.SetDto(reply);
            else
                EndOffline(command.Value, command.Value.GetDto());
        }
    }

    protected override void OnNoInternet()
    {
        // A reply that did arrive is still handed over, but EndOffline overwrites its status.
        while (_commands.TryDequeue(out KeyValuePair<string, IRpcCommandWrapper> command))
            EndOffline(command.Value, FindReply(command.Key) ?? command.Value.GetDto());
    }

    protected override void OnFailure() => EndUnanswered();

    private static void EndOffline(IRpcCommandWrapper command, ICommandBase message)
    {
        // The message must already have a ResponseStatus. FindReply ensures that for replies; a
        // command's own message has to bring one.
        Response status = message.ResponseStatus!;
        status.Status = ResultType.NoInternet;
        status.ServerTime = Util.UnixUtcTimestamp();
        status.Message = "fake message";
        command.SetDto(message);
    }

    /// <summary>
    /// A missing name, a null entry and an entry without ResponseStatus all count as no reply.
    /// </summary>
    private CommandBase? FindReply(string name) =>
        Dto.Commands?.GetValueOrDefault(name) is { ResponseStatus: not null } reply ? reply : null;
}
