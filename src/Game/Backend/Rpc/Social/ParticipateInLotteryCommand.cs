/*
 * Sends a single event id; null passes through Parse, but an argument of another type throws.
 */
using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Enters the player into a lottery.</summary>
public sealed class ParticipateInLotteryCommand : RpcCommand<ParticipateInLottery>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.EventId = (string?)arguments[0];
}
