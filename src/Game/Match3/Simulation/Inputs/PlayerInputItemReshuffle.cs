/*
 * Needs no target and ends the move by the inherited default.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputItemReshuffle : PlayerInputItemBase
{
    public override BoosterItem Item => BoosterItem.Reshuffle;
}
