using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

/// <summary>A person's profile: name, title, hashtags, biography, fun facts, image and location, all as texts.</summary>
[Message]
public partial class PeopleConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? Name { get; set; }
    [Field(3)] public string? Title { get; set; }
    [Field(4)] public string? Hashtags { get; set; }
    [Field(5)] public string? Bio { get; set; }
    [Field(6)] public string? FunFacts { get; set; }
    [Field(7)] public string? Image { get; set; }
    [Field(8)] public string? Location { get; set; }
}
