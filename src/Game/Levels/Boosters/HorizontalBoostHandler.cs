/*
 * Supplies the row-clearing input for a touched cell, while the base class checks the cell and
 * sends the input.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Clears a row.</summary>
public sealed class HorizontalBoostHandler() : SingleCellBoostHandler(BoosterItem.Horizontal)
{
    protected override IPlayerInput MakeInput(Coords coords) => new PlayerInputItemHorizontalBooster(coords);
}
