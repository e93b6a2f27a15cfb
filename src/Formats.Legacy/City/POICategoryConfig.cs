using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

/// <summary>A POI category with its name and the two views of its map marker.</summary>
[Message]
public partial class POICategoryConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(4)] public string? MapPrefab { get; set; }
    [Field(5)] public string? MapPrefabContent { get; set; }
}
