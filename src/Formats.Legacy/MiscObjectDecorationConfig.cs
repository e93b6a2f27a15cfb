using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy;

[Message]
public partial class MiscObjectDecorationConfig : DecorationConfigBase
{
    [Field(6)] public string? Prefab { get; set; }
}
