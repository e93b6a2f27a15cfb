using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>The two cells of a swap, the dragged one first.</summary>
public readonly record struct CoordsPair(Coords FirstCoords, Coords SecondCoords);
