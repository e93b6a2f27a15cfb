using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>A booster's name, thumbnail, description and the name of its kind.</summary>
[Message]
public partial class BoosterConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(4)] public string? Thumbnail { get; set; }
    [Field(5)] public string? Description { get; set; }
    [Field(6)] public string? EnumName { get; set; }
}
