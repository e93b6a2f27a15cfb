/*
 * Needs only the team id; the cast lets null through, and an empty argument list throws.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Teams;

/// <summary>Fetches a team with its members.</summary>
public sealed class FetchTeamInfoCommand : RpcCommand<FetchTeamInfo>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.TeamUid = (string?)arguments[0];
}
