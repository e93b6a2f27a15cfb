using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Levels;

/// <summary>A dialog tied to a level and a case, with the place it takes the player to and its parameters.</summary>
[Message]
public partial class LevelNarrativeConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? LevelUid { get; set; }
    [Field(3)] public string? Case { get; set; }
    [Field(14)] public string? Dialog { get; set; }
    [Field(15)] public string? TakeMeUid { get; set; }
    [Field(16)] public Dictionary<string, string>? TakeMeParams { get; set; }
}
