using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save.City;

/// <summary>The city that the player built. No feature uses it any more.</summary>
[Message]
public partial class PBWorldCity
{
    [Field(1)] public List<PBPlaceable>? Placeables { get; set; }
    [Field(2), Pairs] public Dictionary<string, PBExpansion?>? Expansions { get; set; }
}
