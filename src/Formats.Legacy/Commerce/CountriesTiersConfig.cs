using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class CountriesTiersConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? TierTag { get; set; }
    [Field(3)] public string? Countries { get; set; }
}
