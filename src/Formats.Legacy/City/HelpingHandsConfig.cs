using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

[Message]
public partial class HelpingHandsConfig : PBConfig
{
    [Field(1)] public override string? Uid { get; set; }
    [Field(2)] public string? SpriteName { get; set; }
    [Field(3)] public string? NameTextId { get; set; }
    [Field(4)] public string? DescTextId { get; set; }
    [Field(5)] public string? DetailsTextId { get; set; }
    [Field(6)] public string? DropItemOverrideSpriteName { get; set; }
    [Field(7)] public string? ImageUrl { get; set; }
    [Field(8)] public string? FactoidMessage { get; set; }
    [Field(9)] public string? GrandpaMessage { get; set; }
    [Field(10)] public string? DeduriImageUrl { get; set; }
    [Field(11)] public string? HashTags { get; set; }
}
