using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

[Message]
public partial class AudioMixerConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public Dictionary<string, float>? ValuesDict { get; set; }
}
