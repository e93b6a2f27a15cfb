/*
 * Names the item only; the move ends by the inherited default.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputItemWind(Coords firstCoord, Coords secondCoord)
    : PlayerInputItemTwoCells(firstCoord, secondCoord)
{
    public override BoosterItem Item => BoosterItem.Wind;
}
