/*
 * Keeps both cells in the order given, without checking that they differ or are neighbours.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>A booster used on two cells.</summary>
public abstract class PlayerInputItemTwoCells(Coords firstCoord, Coords secondCoord) : PlayerInputItemBase
{
    public Coords FirstCoord { get; } = firstCoord;

    public Coords SecondCoord { get; } = secondCoord;

    public override string ToString() => $"{base.ToString()} {FirstCoord} {SecondCoord}";
}
