using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>A booster placed on one cell along an axis.</summary>
public abstract class PlayerInputItemSingleCellWithDirections(Coords targetCoord, SimplifiedDirections direction)
    : PlayerInputItemSingleCell(targetCoord)
{
    public SimplifiedDirections Direction { get; } = direction;

    public override bool ShouldEndSimulation => false;
}
