using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Searches for teams by name.</summary>
public sealed class SearchTeamsCommand : RpcCommand<SearchTeams>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.Query = (string?)arguments[0];
}
