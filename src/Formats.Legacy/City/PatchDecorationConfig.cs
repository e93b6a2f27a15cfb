using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

[Message]
public partial class PatchDecorationConfig : DecorationConfigBase
{
    [Field(6)] public string? Prefab { get; set; }
}
