using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc.Apple;

/// <summary>Stores the details of a platform account, which the platform gives only once.</summary>
public sealed class SaveAppleDataCommand : RpcCommand<SaveAppleData>
{
    public override int GetExpectedArgumentsCount() => 5;

    protected override void Parse(object?[] arguments)
    {
        Dto.AppleId = (string?)arguments[0];
        Dto.AppleIdToken = (string?)arguments[1];
        Dto.AppleGivenName = (string?)arguments[2];
        Dto.AppleFamilyName = (string?)arguments[3];
        Dto.AppleEmail = (string?)arguments[4];
    }
}
