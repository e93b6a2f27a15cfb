using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>An assist weight per goal name.</summary>
[Message]
public partial class LevelAssistWeightsConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public Dictionary<string, float>? GoalAssistWeights { get; set; }
}
