/*
 * Takes the same single argument as FetchTeamInfoCommand, the team id, which may be null.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Teams;

/// <summary>Asks to join a team.</summary>
public sealed class RequestJoinTeamCommand : RpcCommand<RequestJoinTeam>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.TeamUid = (string?)arguments[0];
}
