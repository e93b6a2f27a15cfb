using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.City;

[Message]
public partial class FetchRecentSteals : CommandBase
{
    // Answer
    [Field(100)] public List<StealDto>? StealEvents { get; set; }
}
