using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>The directions in which a tile can fall from one cell.</summary>
public readonly record struct Path(PathState State, CardinalDirections Directions)
{
    public bool IsOpen(CardinalDirections direction) => (Directions & direction) != 0;
}
