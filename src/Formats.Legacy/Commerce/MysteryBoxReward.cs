using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class MysteryBoxReward : Reward
{
    [Field(3)] public Quantity? Quantity { get; set; }
}
