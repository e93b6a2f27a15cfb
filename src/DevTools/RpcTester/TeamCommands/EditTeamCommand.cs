using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Changes a team.</summary>
public sealed class EditTeamCommand : RpcCommand<EditTeam>
{
    public override int GetExpectedArgumentsCount() => 6;

    protected override void Parse(object?[] arguments)
    {
        (Dto.TeamUid, Dto.Name, Dto.Desc) = ((string?)arguments[0], (string?)arguments[1], (string?)arguments[2]);
        (Dto.TeamType, Dto.MinTrophyCount, Dto.Icon) = ((TeamType)arguments[3]!, (int)arguments[4]!, (string?)arguments[5]);
    }
}
