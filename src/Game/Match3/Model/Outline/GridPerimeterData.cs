/*
 * Works out, once in the constructor, which empty places touch the board and how their quarters
 * are drawn. AddEdge tests each place in and just around the board's extent, and CreateQuarter
 * picks a shape and angle from three neighbours. Later changes to the grid do not alter the edges.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Outline;

/// <summary>The frame around a board and in its holes.</summary>
public sealed class GridPerimeterData
{
    private const int NeighbourCount = 8;

    private readonly List<Edge> _edges = [];

    public GridPerimeterData(Grid grid)
    {
        // With no cells both stay at -1, and no edges result.
        int lastColumn = -1;
        int lastRow = -1;
        foreach (Cell cell in grid.Cells)
        {
            lastColumn = Math.Max(lastColumn, cell.Coords.X);
            lastRow = Math.Max(lastRow, cell.Coords.Y);
        }

        // The area reaches one place beyond the board on each side: columns 0 to 2 give x from -1
        // to 3.
        for (int x = -1; x <= lastColumn + 1; x++)
        {
            for (int y = -1; y <= lastRow + 1; y++)
                AddEdge(grid, x, y);
        }
    }

    /// <summary>The pieces column by column, each from the bottom.</summary>
    public IEnumerable<Edge> Edges => _edges;

    private void AddEdge(Grid grid, int x, int y)
    {
        Coords coords = new(x, y);
        if (grid.Contains(coords))
            return;

        Span<Coords> neighbours = stackalloc Coords[NeighbourCount];
        // The order of the neighbours matters: CreateQuarter takes even indexes as sides and the
        // odd one between them as their corner.
        CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, x, y);

        Span<bool> flags = stackalloc bool[NeighbourCount];
        bool isBesideBoard = false;
        for (int i = 0; i < NeighbourCount; i++)
        {
            flags[i] = grid.Contains(neighbours[i]);
            isBesideBoard |= flags[i];
        }

        if (!isBesideBoard)
            return;

        Edge edge = new(coords);
        for (int quarter = 0; quarter < Edge.QuarterCount; quarter++)
            edge.SetQuarterState(quarter, CreateQuarter(flags, quarter));

        _edges.Add(edge);
    }

    private static EdgeQuarterState? CreateQuarter(ReadOnlySpan<bool> flags, int quarter)
    {
        bool first = flags[2 * quarter];
        bool corner = flags[(2 * quarter) + 1];
        // The remainder closes the ring, so quarter 3 reads flags 6, 7 and 0.
        bool second = flags[((2 * quarter) + 2) % NeighbourCount];
        float baseAngle = 90 * quarter;

        // The corner flag decides only when both sides are empty. For quarter 1 with just its
        // first side set, the result is a Face at 360 - 90 = 270 degrees.
        return (first, corner, second) switch
        {
            (true, _, true) => new EdgeQuarterState(EdgeQuarterType.Recess, 270 - baseAngle),
            (true, _, false) => new EdgeQuarterState(EdgeQuarterType.Face, 360 - baseAngle),
            (false, _, true) => new EdgeQuarterState(EdgeQuarterType.Face, 270 - baseAngle),
            (false, true, false) => new EdgeQuarterState(EdgeQuarterType.Corner, 270 - baseAngle),
            _ => null,
        };
    }
}
