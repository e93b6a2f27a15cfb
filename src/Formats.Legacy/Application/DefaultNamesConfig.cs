using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

[Message]
public partial class DefaultNamesConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public List<string>? FirstWord { get; set; }
    [Field(3)] public List<string>? SecondWord { get; set; }
}
