using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>One booster that the game places by itself.</summary>
/// <param name="Name">The name of the booster's configuration.</param>
/// <param name="CellPos">Where it must go, if that is fixed.</param>
/// <param name="ExtraInfo">The axis of a line breaker.</param>
public sealed record AutoBoostInstance(string Name, Coords? CellPos = null, SimplifiedDirections? ExtraInfo = null);
