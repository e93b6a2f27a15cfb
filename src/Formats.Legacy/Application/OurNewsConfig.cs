using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

/// <summary>A news link with its title and description.</summary>
[Message]
public partial class OurNewsConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Title { get; set; }
    [Field(3)] public string? Description { get; set; }
    [Field(4)] public string? NewsLink { get; set; }
}
