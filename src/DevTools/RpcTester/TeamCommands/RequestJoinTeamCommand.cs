using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Asks to join a team.</summary>
public sealed class RequestJoinTeamCommand : RpcCommand<RequestJoinTeam>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.TeamUid = (string?)arguments[0];
}
