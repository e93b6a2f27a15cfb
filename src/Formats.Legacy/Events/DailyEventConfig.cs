using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Events;

[Message]
public partial class DailyEventConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Word { get; set; }
    [Field(3)] public string? Image { get; set; }
    [Field(4)] public string? POIUid { get; set; }
    [Field(5)] public Dictionary<string, int>? Reward { get; set; }
    [Field(6)] public string? NameLocKey { get; set; }
}
