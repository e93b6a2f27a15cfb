using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>The sprite of the item a lead level drops.</summary>
[Message]
public partial class LeadLevelConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? DropItemSprite { get; set; }
}
