using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Events;

[Message]
public partial class GameEventLevelConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public int[]? GameEventScoreRange { get; set; }
}
