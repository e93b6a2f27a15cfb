using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Reports something that is wrong with the game on this machine.</summary>
public sealed class ClientIssueCommand : RpcCommand<ClientIssue>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.Message = (string?)arguments[0];
}
