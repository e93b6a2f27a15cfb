using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class PackModalVisualOverrideConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? HeaderLeftImageURL { get; set; }
    [Field(3)] public string? HeaderLeftLocalImage { get; set; }
    [Field(4)] public float[]? HeaderLeftImageAnchors { get; set; }
    [Field(5)] public string? HeaderRightImageURL { get; set; }
    [Field(6)] public string? HeaderRightLocalImage { get; set; }
    [Field(7)] public float[]? HeaderRightImageAnchors { get; set; }
    [Field(8)] public string? BaseColor { get; set; }
    [Field(9)] public string? RewardBGColor { get; set; }
    [Field(10)] public string? HeaderGradientStart { get; set; }
    [Field(11)] public string? HeaderGradientEnd { get; set; }
    [Field(12)] public string? RewardItemsColor { get; set; }
    [Field(13)] public string? CharacterSpeechbubble { get; set; }
    [Field(14)] public string? ContentIcon { get; set; }
    [Field(15)] public string? ContentIconPrefab { get; set; }
    [Field(16)] public string? RewardBGGradientStart { get; set; }
    [Field(17)] public string? RewardBGGradientEnd { get; set; }
}
