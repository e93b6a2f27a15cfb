using Tilewind.Formats.Messages.Rpc.City;

namespace Tilewind.Backend.Rpc.Vip;

/// <summary>Claims the VIP coins of a finished location.</summary>
public sealed class ClaimVIPCoinsForLocationCommand : RpcCommand<ClaimVIPCoinsForLocation>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.LocationUid = (string?)arguments[0];
}
