using System.Numerics;

namespace Tilewind.Match3.Render.Art;

internal static class CellQuarters
{
    /// <summary>Their middles from the middle of the cell, as shares of it: from the lower left one clockwise.</summary>
    public static readonly IReadOnlyList<Vector2> Places =
        [new(-0.25f, -0.25f), new(-0.25f, 0.25f), new(0.25f, 0.25f), new(0.25f, -0.25f)];
}
