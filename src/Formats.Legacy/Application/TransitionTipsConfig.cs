using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

/// <summary>One tip, given as the id of a localised text.</summary>
[Message]
public partial class TransitionTipsConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? TipLocalizedTextUid { get; set; }
}
