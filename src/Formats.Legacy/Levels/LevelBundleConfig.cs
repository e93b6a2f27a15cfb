using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>Asset bundle names of a level, plainly and as patterns.</summary>
[Message]
public partial class LevelBundleConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public List<string>? AssetBundles { get; set; }
    [Field(3)] public List<string>? AssetBundles_Regex { get; set; }
}
