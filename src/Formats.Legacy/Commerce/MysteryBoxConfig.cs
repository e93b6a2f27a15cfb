using Tilewind.Formats.Legacy.City;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class MysteryBoxConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public List<MysteryBoxReward>? Rewards { get; set; }
    [Field(3)] public string? LockedThumbnail { get; set; }
    [Field(4)] public string? Prefab { get; set; }
    [Field(5)] public string? AnimationPrefab { get; set; }
    [Field(6)] public AnimationData? ClosedAnimation { get; set; }
    [Field(7)] public AnimationData? OpeningAnimation { get; set; }
    [Field(8)] public AnimationData? OpenedAnimation { get; set; }
}
