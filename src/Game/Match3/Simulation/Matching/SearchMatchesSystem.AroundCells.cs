/*
 * Starts from given cells and finds the lines and squares of one colour that run through them,
 * which suits a board on which two tiles have just changed places. FindMatchesForCells hands both
 * cells to FindMatchForCell, which looks along the row, along the column and at the squares around
 * a cell, and adds what it finds to the caller's MatchSet. IsPartOfMatch asks the same questions
 * but stops at the first yes and collects nothing. The board is only read here, and places outside
 * it count as having no colour.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Matching;

public static partial class SearchMatchesSystem
{
    public static void FindMatchesForCells(Grid grid, Cell first, Cell second, MatchSet matches)
    {
        FindMatchForCell(grid, first, matches);
        FindMatchForCell(grid, second, matches);
    }

    /// <summary>Adds the lines and squares that a cell is part of.</summary>
    public static void FindMatchForCell(Grid grid, Cell cell, MatchSet matches)
    {
        if (TryGetMatchAroundInLine(grid, CardinalDirections.E, cell.Coords, out Match row))
            matches.Add(row);

        if (TryGetMatchAroundInLine(grid, CardinalDirections.N, cell.Coords, out Match column))
            matches.Add(column);

        FindSquareMatchesForCell(grid, cell, matches);
    }

    /// <summary>Adds the squares that a cell is part of.</summary>
    public static void FindSquareMatchesForCell(Grid grid, Cell cell, MatchSet matches)
    {
        (int x, int y) = (cell.Coords.X, cell.Coords.Y);
        // These four are the squares with the cell at their lower left, lower right, upper left
        // and upper right. For a cell at (3, 2) they start at (3, 2), (2, 2), (3, 1) and (2, 1).
        AddSquareMatchAt(grid, new Coords(x, y), matches);
        AddSquareMatchAt(grid, new Coords(x - 1, y), matches);
        AddSquareMatchAt(grid, new Coords(x, y - 1), matches);
        AddSquareMatchAt(grid, new Coords(x - 1, y - 1), matches);
    }

    /// <summary>The line through a place, to the east or to the north.</summary>
    public static bool TryGetMatchAroundInLine(Grid grid, CardinalDirections direction, Coords coords, out Match match)
    {
        TileKinds kind = MatchableKindAt(grid, coords);
        // Without this exit the walks below would not end, since a place beyond the board also has
        // the kind None.
        if (kind == TileKinds.None)
        {
            match = default;
            return false;
        }

        direction.ToXY(out int stepX, out int stepY);
        Coords step = new(stepX, stepY);

        int length = 1;
        for (Coords next = coords + step; MatchableKindAt(grid, next) == kind; next += step)
            length++;

        Coords start = coords;
        for (Coords next = coords - step; MatchableKindAt(grid, next) == kind; next -= step)
        {
            start = next;
            length++;
        }

        return TryToCreateMatch(start, length, direction, kind, out match);
    }

    /// <summary>Whether the square whose lower left cell is at a place has one colour.</summary>
    public static bool FindSquareMatchAt(Grid grid, Coords bottomLeft, out TileKinds kind)
    {
        kind = MatchableKindAt(grid, bottomLeft);
        return kind != TileKinds.None
            && MatchableKindAt(grid, new Coords(bottomLeft.X + 1, bottomLeft.Y)) == kind
            && MatchableKindAt(grid, new Coords(bottomLeft.X, bottomLeft.Y + 1)) == kind
            && MatchableKindAt(grid, new Coords(bottomLeft.X + 1, bottomLeft.Y + 1)) == kind;
    }

    /// <summary>
    /// Has to test the same places as FindMatchForCell, or a swap could be judged a match without
    /// any being collected.
    /// </summary>
    private static bool IsPartOfMatch(Grid grid, Coords coords) =>
        TryGetMatchAroundInLine(grid, CardinalDirections.E, coords, out _)
        || TryGetMatchAroundInLine(grid, CardinalDirections.N, coords, out _)
        || FindSquareMatchAt(grid, coords, out _)
        || FindSquareMatchAt(grid, new Coords(coords.X - 1, coords.Y), out _)
        || FindSquareMatchAt(grid, new Coords(coords.X, coords.Y - 1), out _)
        || FindSquareMatchAt(grid, new Coords(coords.X - 1, coords.Y - 1), out _);

    private static void AddSquareMatchAt(Grid grid, Coords bottomLeft, MatchSet matches)
    {
        if (FindSquareMatchAt(grid, bottomLeft, out TileKinds kind))
            matches.Add(new Match(bottomLeft, CellsOfSquare, CardinalDirections.None, kind, MatchType.Square));
    }
}
