using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

/// <summary>A resource that belongs to one location.</summary>
[Message]
public partial class ResourcesLocationConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(3)] public string? Icon { get; set; }
    [Field(4)] public string? LocationUid { get; set; }
}
