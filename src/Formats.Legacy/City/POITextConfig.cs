using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

/// <summary>A quotation and its author.</summary>
[Message]
public partial class POITextConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Citation { get; set; }
    [Field(3)] public string? Author { get; set; }
}
