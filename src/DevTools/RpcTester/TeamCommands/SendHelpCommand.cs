using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Sends help to a team member.</summary>
public sealed class SendHelpCommand : RpcCommand<SendHelp>
{
    public override int GetExpectedArgumentsCount() => 3;

    protected override void Parse(object?[] arguments)
    {
        Dto.UserId = (string?)arguments[0];
        Dto.Type = (HelpType)arguments[1]!;
        Dto.Count = (int)arguments[2]!;
    }
}
