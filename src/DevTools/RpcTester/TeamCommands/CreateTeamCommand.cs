using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Founds a team.</summary>
/// <remarks>A script gives the name, description, type and least trophies, with the uid before them or the logo after.</remarks>
public sealed class CreateTeamCommand : RpcCommand<CreateTeam>
{
    public override int GetExpectedArgumentsCount() => 5;

    protected override void Parse(object?[] arguments)
    {
        if (arguments[4] is string icon)
        {
            Dto.Icon = icon;
        }
        else
        {
            Dto.TeamUid = (string?)arguments[0];
            arguments = arguments[1..];
        }

        (Dto.Name, Dto.Desc) = ((string?)arguments[0], (string?)arguments[1]);
        (Dto.TeamType, Dto.MinTrophyCount) = ((TeamType)arguments[2]!, (int)arguments[3]!);
    }
}
