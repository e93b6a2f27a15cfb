/*
 * Measures the board once, from the lowest and highest cell coordinates, and then judges columns
 * and points against those limits. The limits do not follow later changes to the grid.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Keeps flight paths over the board by telling to which side they may bend.</summary>
public sealed class TrajectoryMultiplierDeterminer
{
    private readonly int _gridMinX = int.MaxValue;
    private readonly int _gridMaxX = int.MinValue;
    private readonly int _gridMinY = int.MaxValue;
    private readonly int _gridMaxY = int.MinValue;

    public TrajectoryMultiplierDeterminer(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            _gridMinX = Math.Min(_gridMinX, cell.Coords.X);
            _gridMaxX = Math.Max(_gridMaxX, cell.Coords.X);
            _gridMinY = Math.Min(_gridMinY, cell.Coords.Y);
            _gridMaxY = Math.Max(_gridMaxY, cell.Coords.Y);
        }
    }

    /// <summary>-1 beside the left edge, 1 beside the right one, 0 elsewhere.</summary>
    public int GetTrajectoryMultiplier(params ReadOnlySpan<int> columns)
    {
        // With board columns 0 to 8, column 1 gives -1 and column 7 gives 1. Columns 1 and 7
        // together give -1, as the left edge is tested first. No columns give 0.
        int first = int.MaxValue;
        int last = int.MinValue;
        foreach (int column in columns)
        {
            first = Math.Min(first, column);
            last = Math.Max(last, column);
        }

        if (first <= _gridMinX + 1)
            return -1;

        return last >= _gridMaxX - 1 ? 1 : 0;
    }

    /// <summary>
    /// The added 1 takes in the full width of the last cell: with columns 0 to 8 and a margin of 1,
    /// x from 1 to 8 is inside, limits included.
    /// </summary>
    public bool IsPointOutsideBoardRegion(Vector2 point, int marginX, int marginY) => point.X < _gridMinX + marginX
        || point.X > _gridMaxX - marginX + 1
        || point.Y < _gridMinY + marginY
        || point.Y > _gridMaxY - marginY + 1;
}
