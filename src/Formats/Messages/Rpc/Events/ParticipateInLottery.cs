using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Events;

[Message]
public partial class ParticipateInLottery : CommandBase
{
    [Field(1)] public string? EventId { get; set; }
}
