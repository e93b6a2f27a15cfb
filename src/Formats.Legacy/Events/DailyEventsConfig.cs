using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Events;

[Message]
public partial class DailyEventsConfig
{
    [Field(1)] public string? Uid { get; set; }
    [Field(2)] public string? Word { get; set; }
    [Field(3)] public string? Image { get; set; }
    [Field(9)] public string? POIUid { get; set; }
}
