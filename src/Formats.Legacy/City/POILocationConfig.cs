using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

/// <summary>A POI location with its name, country code and name, and text id.</summary>
[Message]
public partial class POILocationConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(3)] public List<string>? Entities { get; set; }
    [Field(4)] public string? Country { get; set; }
    [Field(5)] public string? TextUid { get; set; }
    [Field(6)] public string? CountryName { get; set; }
}
