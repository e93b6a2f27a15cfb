using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>One data text.</summary>
[Message]
public partial class SuperBoostPowerupsConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Data { get; set; }
}
