/*
 * Names the item to exchange by its id alone; no amount or price is set here.
 */
using Tilewind.Formats.Messages.Rpc.City;

namespace Tilewind.Backend.Rpc.Vip;

public sealed class ExchangeItemForVIPCoinsCommand : RpcCommand<ExchangeItemForVIPCoins>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.ItemUid = (string?)arguments[0];
}
