using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

[Message]
public partial class AnimalsOnMapConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? AnimalUid { get; set; }
}
