using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

[Message]
public partial class SpriteAtlasIndexConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public List<string>? Sprites { get; set; }
}
