/*
 * Gives the single-cell base handler the vertical booster's item and builds the player input for a
 * cell.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Clears a column.</summary>
public sealed class VerticalBoostHandler() : SingleCellBoostHandler(BoosterItem.Vertical)
{
    protected override IPlayerInput MakeInput(Coords coords) => new PlayerInputItemVerticalBooster(coords);
}
