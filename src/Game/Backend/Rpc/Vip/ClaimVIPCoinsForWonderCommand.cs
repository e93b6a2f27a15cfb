/*
 * Covers several wonders in one request; the argument must be a List of strings, as an array fails
 * the cast.
 */
using Tilewind.Formats.Messages.Rpc.City;

namespace Tilewind.Backend.Rpc.Vip;

/// <summary>Claims the VIP coins of finished wonders.</summary>
public sealed class ClaimVIPCoinsForWonderCommand : RpcCommand<ClaimVIPCoinsForWonder>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.WondersUid = (List<string>?)arguments[0];
}
