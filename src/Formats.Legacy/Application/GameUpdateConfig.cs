using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

[Message]
public partial class GameUpdateConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? MinRequiredVersion { get; set; }
    [Field(3)] public string? LastVersion { get; set; }
    [Field(4)] public string? ForceUpdateMessage { get; set; }
    [Field(5)] public string? SimpleUpdateMessage { get; set; }
    [Field(6)] public string? UpdateURL { get; set; }
    [Field(7)] public string? ReviewURL { get; set; }
    [Field(8)] public List<string>? LoadingScreens { get; set; }
    [Field(9)] public string? ContactUsURL { get; set; }
    [Field(10)] public string? FAQ { get; set; }
}
