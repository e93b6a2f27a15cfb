/*
 * Fills the request from five positional arguments. The three texts may be null, but the team type
 * and the trophy minimum need values.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Teams;

/// <summary>Founds a team.</summary>
public sealed class CreateTeamCommand : RpcCommand<CreateTeam>
{
    public override int GetExpectedArgumentsCount() => 5;

    protected override void Parse(object?[] arguments)
    {
        Dto.TeamUid = (string?)arguments[0];
        Dto.Name = (string?)arguments[1];
        Dto.Desc = (string?)arguments[2];
        Dto.TeamType = (TeamType)arguments[3]!;
        Dto.MinTrophyCount = (int)arguments[4]!;
    }
}
