using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Several steps of a gondola that are shown as one.</summary>
/// <param name="Path">The start, then the cell that every step reaches.</param>
/// <param name="Orientations">The direction of each step in degrees.</param>
/// <param name="Goal">The cell ahead of the last step.</param>
/// <param name="IsGoalCollected">Whether the ride ends at the flag.</param>
/// <param name="IsFast">Whether the ride takes the same time whatever its length.</param>
public sealed record GondolaRide(
    IReadOnlyList<Coords> Path,
    IReadOnlyList<int> Orientations,
    Coords Goal,
    bool IsGoalCollected,
    bool IsFast);
