using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc.Apple;

/// <summary>Fetches what the server keeps of a platform account.</summary>
public sealed class LoadAppleDataCommand : RpcCommand<LoadAppleData>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.AppleId = (string?)arguments[0];
}
