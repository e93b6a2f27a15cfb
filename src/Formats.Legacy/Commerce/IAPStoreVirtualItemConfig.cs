using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

/// <summary>An item with a price in game currencies and what it grants.</summary>
[Message]
public partial class IAPStoreVirtualItemConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(3)] public string? Description { get; set; }
    [Field(4)] public string? Icon { get; set; }
    [Field(5)] public Price? Price { get; set; }
    [Field(6)] public IAPReward? Reward { get; set; }
}
