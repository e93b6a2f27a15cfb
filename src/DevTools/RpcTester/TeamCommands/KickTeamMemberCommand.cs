using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Removes a member from a team.</summary>
public sealed class KickTeamMemberCommand : RpcCommand<KickTeamMember>
{
    public override int GetExpectedArgumentsCount() => 2;

    protected override void Parse(object?[] arguments)
    {
        Dto.TeamUid = (string?)arguments[0];
        Dto.UserId = (string?)arguments[1];
    }
}
