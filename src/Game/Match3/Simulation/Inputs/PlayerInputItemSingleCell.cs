/*
 * Adds a target cell to the booster input and appends it to the text form.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>A booster used on one cell.</summary>
public abstract class PlayerInputItemSingleCell(Coords targetCoord) : PlayerInputItemBase
{
    public Coords TargetCoord { get; } = targetCoord;

    public override string ToString() => $"{base.ToString()} {TargetCoord}";
}
