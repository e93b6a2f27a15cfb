using Tilewind.Formats.Messages.Rpc.Events;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Asks whether the player takes part in a lottery.</summary>
public sealed class GetLotteryParticipationCommand : RpcCommand<GetLotteryParticipation>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.EventId = (string?)arguments[0];
}
