/*
 * The body is decoded into a batch, its commands run one by one, and the same batch object is
 * encoded as the reply. Each command has its own transaction and status, so a refusal marks that
 * command and the rest still run. One fault is drawn for the whole batch and handed to each
 * command.
 */
using System.Net;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Wire;
using Tilewind.LocalServer.Failures;

namespace Tilewind.LocalServer.Channels;

/// <summary>Answers "rpc/v2": a protobuf batch of commands, each of which comes back with its answer filled in.</summary>
internal sealed class CommandChannel(World world)
{
    private static readonly RpcSerializer s_serializer = new();

    public ServerAnswer Answer(ServerRequest request)
    {
        // A body that can't be decoded, a missing command map and an empty user id all end in 400.
        // A map with no entries passes and gets an empty success.
        if (Decode(request.Body) is not { Commands: { } commands, Payload.Uid: { Length: > 0 } userId } batch)
            return new ServerAnswer(HttpStatusCode.BadRequest, []);

        Fault? fault = world.Options.Faults.Take(FaultChannel.Commands, commands.Keys);
        return Fault.Apply(fault, () =>
        {
            // OfType skips null entries, which would otherwise fail when their status is set.
            foreach (CommandBase command in commands.Values.OfType<CommandBase>())
            {
                command.ResponseStatus = Run(command, userId, fault);
                command.ResponseStatus.ServerTime = (long)world.Now;
            }

            // The sender's payload isn't echoed. The user id was copied out above, so the commands
            // have already had it.
            batch.Payload = null;
            // Success here says that the batch was processed; a client must still read the status
            // of each command.
            batch.ResponseStatus = new Response { Status = ResultType.Success, ServerTime = (long)world.Now };
            return new ServerAnswer(HttpStatusCode.OK, s_serializer.Encode(batch));
        });
    }

    private static CommandBatch? Decode(byte[] body)
    {
        try
        {
            return s_serializer.Decode<CommandBatch>(body);
        }
        catch (InvalidMessageException)
        {
            return null;
        }
    }

    private Response Run(CommandBase command, string userId, Fault? fault)
    {
        // These two faults return before the handler runs, so the command changes nothing. They
        // are marked RpcException, unlike a refusal, which is a Failure.
        if (fault == Fault.ForcedSync)
            return new Response { Status = ResultType.RpcException, ErrorCode = ServerError.ServerErrorForceSync };

        if (fault == Fault.EndedSession)
            return new Response { Status = ResultType.RpcException, ErrorCode = ServerError.ServerErrorSessionInvalid };

        try
        {
            fault?.ThrowIfRefusal();
            return world.Transact(() =>
            {
                // The handler receives the command itself and puts its answer there, so just a
                // status is returned.
                world.Routes.FindCommand(command.GetType())(new ServerCall(world, null, userId: userId), command);
                return new Response { Status = ResultType.Success };
            });
        }
        catch (Refusal refusal)
        {
            // A missing session alone has an error code of its own. Other refusals carry NoError,
            // and their reason is found in the message text.
            return new Response
            {
                Status = ResultType.Failure,
                ErrorCode = refusal.ReasonCode == Reason.NoSession ? ServerError.ServerErrorAuthFailed : ServerError.NoError,
                Message = $"{refusal.ReasonCode}: {refusal.Message}",
            };
        }
    }
}
