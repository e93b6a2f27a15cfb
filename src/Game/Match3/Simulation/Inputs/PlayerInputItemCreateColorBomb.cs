/*
 * Targets one cell and, against the inherited default, leaves the player's move open afterwards.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputItemCreateColorBomb(Coords targetCoord) : PlayerInputItemSingleCell(targetCoord)
{
    public override BoosterItem Item => BoosterItem.CreateColorBomb;

    public override bool ShouldEndSimulation => false;
}
