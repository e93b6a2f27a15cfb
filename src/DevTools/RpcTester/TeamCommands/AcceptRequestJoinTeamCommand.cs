using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Accepts a player's request to join a team.</summary>
public sealed class AcceptRequestJoinTeamCommand : RpcCommand<AcceptRequestJoinTeam>
{
    public override int GetExpectedArgumentsCount() => 3;

    protected override void Parse(object?[] arguments) =>
        (Dto.TeamUid, Dto.UserId, Dto.MessageId) = ((string?)arguments[0], (string?)arguments[1], (string?)arguments[2]);
}
