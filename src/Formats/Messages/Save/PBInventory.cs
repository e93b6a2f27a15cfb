using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The player's boosters and items.</summary>
[Message]
public partial class PBInventory
{
    /// <summary>Number by booster uid.</summary>
    [Field(1), Pairs] public Dictionary<string, int>? Boosters { get; set; }

    /// <summary>Boosters that are used by themselves in the next level.</summary>
    [Field(2)] public List<string>? EquippedAutoBoosters { get; set; }

    /// <summary>Number by item uid.</summary>
    [Field(3), Pairs] public Dictionary<string, int>? PlayerItems { get; set; }

    /// <summary>When the endless use of a booster ends, in Unix seconds.</summary>
    [Field(4), Pairs] public Dictionary<string, long>? InfiniteBoostersTimeStamps { get; set; }
}
