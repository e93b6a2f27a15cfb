using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class IAPPromotionConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(3)] public string? Description { get; set; }
    [Field(4)] public string? Prefab { get; set; }
    [Field(5)] public string? Expression { get; set; }
}
