using System.Numerics;

namespace Tilewind.Match3.Render.Art;

internal static class CellQuarters
{
    /// <summary>
    /// The centres of the quarters relative to the cell's centre, as shares of the cell, clockwise from the lower left.
    /// </summary>
    public static readonly IReadOnlyList<Vector2> Places =
        [new(-0.25f, -0.25f), new(-0.25f, 0.25f), new(0.25f, 0.25f), new(0.25f, -0.25f)];
}
