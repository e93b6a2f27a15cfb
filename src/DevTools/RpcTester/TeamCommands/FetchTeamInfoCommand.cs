using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Fetches a team with its members.</summary>
public sealed class FetchTeamInfoCommand : RpcCommand<FetchTeamInfo>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.TeamUid = (string?)arguments[0];
}
