using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

/// <summary>Amounts of currencies, resources and boosters by id, and an expression text.</summary>
[Message]
public partial class IAPReward
{
    [Field(1)] public Dictionary<string, long>? Currencies { get; set; }
    [Field(2)] public Dictionary<string, long>? Resources { get; set; }
    [Field(3)] public Dictionary<string, long>? Boosters { get; set; }
    [Field(4)] public string? Expression { get; set; }
}
