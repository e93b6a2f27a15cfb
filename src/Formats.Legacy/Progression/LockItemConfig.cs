using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Progression;

/// <summary>A lock on an item: the item's type, the condition type and its arguments as texts.</summary>
[Message]
public partial class LockItemConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? ItemType { get; set; }
    [Field(3)] public string? ConditionType { get; set; }
    [Field(4)] public List<string>? Args { get; set; }
}
