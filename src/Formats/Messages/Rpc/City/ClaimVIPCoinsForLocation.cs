using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.City;

/// <summary>Unlike in other commands, field 100 belongs to the request.</summary>
[Message]
public partial class ClaimVIPCoinsForLocation : CommandBase
{
    [Field(100)] public string? LocationUid { get; set; }
}
