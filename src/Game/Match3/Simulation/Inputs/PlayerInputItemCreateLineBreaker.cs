/*
 * Adds only the item; the base class holds cell and axis and keeps the move open.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputItemCreateLineBreaker(Coords targetCoord, SimplifiedDirections direction)
    : PlayerInputItemSingleCellWithDirections(targetCoord, direction)
{
    public override BoosterItem Item => BoosterItem.CreateLineBreaker;
}
