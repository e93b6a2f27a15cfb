using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

[Message]
public partial class WonderConfig : BuildingConfig
{
    [Field(1)] public string? CollectType { get; set; }
    [Field(2)] public List<CollectConfig>? Collect { get; set; }
    [Field(4)] public string? FlagImage { get; set; }
    [Field(5)] public string? CollectImage { get; set; }
}
