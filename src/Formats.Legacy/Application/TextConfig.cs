using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

/// <summary>One text by id.</summary>
[Message]
public partial class TextConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Text { get; set; }
}
