using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>Kept as stored; no feature uses it any more.</summary>
[Message]
public partial class MysteryBoxState : StateBase
{
    [Field(4)] public Point? Position { get; set; }
    [Field(5)] public string? RewardUid { get; set; }
}
