using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Takes back a request to join a team.</summary>
public sealed class CancelRequestJoinTeamCommand : RpcCommand<CancelRequestJoinTeam>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments) =>
        (Dto.TeamUid, Dto.MessageId) = ((string?)arguments[0], (string?)arguments[1]);
}
