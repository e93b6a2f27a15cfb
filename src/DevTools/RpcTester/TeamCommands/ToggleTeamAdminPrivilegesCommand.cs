using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Makes a member an admin, or an admin a plain member.</summary>
public sealed class ToggleTeamAdminPrivilegesCommand : RpcCommand<ToggleTeamAdminPrivileges>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments) =>
        (Dto.TeamUid, Dto.UserId) = ((string?)arguments[0], (string?)arguments[1]);
}
