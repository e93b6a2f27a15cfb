/*
 * Supplies the digging input for a touched cell; the base class decides whether the cell suits and
 * sends the input.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Digs up one cell.</summary>
public sealed class ShovelBoostHandler() : SingleCellBoostHandler(BoosterItem.Shovel)
{
    protected override IPlayerInput MakeInput(Coords coords) => new PlayerInputItemShovel(coords);
}
