using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Finds lines and squares of one colour, and the moves that would make some.</summary>
/// <remarks>It keeps nothing between calls, so different boards may be searched at the same time.</remarks>
public static partial class SearchMatchesSystem
{
    private const int CellsOfSquare = 4;

    /// <summary>All matches of the board, or null when there is none.</summary>
    public static MatchSet? FindAllMatches(Grid grid)
    {
        if (AreNoMatches(grid))
            return null;

        MatchSet matches = new();
        for (int y = 0; y < grid.Height; y++)
            FindMatchesInLine(grid, matches, CardinalDirections.E, new Coords(0, y), grid.Width);

        for (int x = 0; x < grid.Width; x++)
            FindMatchesInLine(grid, matches, CardinalDirections.N, new Coords(x, 0), grid.Height);

        FindSquareMatches(grid, matches);
        return matches;
    }

    /// <summary>Whether the board holds neither a line nor a square.</summary>
    /// <remarks>Asked after every step of every simulated move, so it reads each cell once.</remarks>
    public static bool AreNoMatches(Grid grid)
    {
        // Two empty places beyond the last column and row close every line, so nothing needs to look for the board's edge.
        const int RowLength = Grid.MaxDimensionX + 2;
        const int PlaceCount = RowLength * Grid.MaxDimensionY;
        Span<sbyte> kinds = stackalloc sbyte[PlaceCount + (2 * RowLength)];
        kinds.Clear();
        foreach (Cell cell in grid.Cells)
            kinds[(cell.Coords.Y * RowLength) + cell.Coords.X] = (sbyte)MatchableKindOf(cell);

        for (int i = 0; i < PlaceCount; i++)
        {
            sbyte kind = kinds[i];
            if (kind == (sbyte)TileKinds.None)
                continue;

            bool isSameToTheEast = kinds[i + 1] == kind;
            bool isSameToTheNorth = kinds[i + RowLength] == kind;
            if ((isSameToTheEast && kinds[i + 2] == kind)
                || (isSameToTheNorth && kinds[i + (2 * RowLength)] == kind)
                || (isSameToTheEast && isSameToTheNorth && kinds[i + RowLength + 1] == kind))
                return false;
        }

        return true;
    }

    /// <summary>Whether a booster lies open on the board.</summary>
    public static bool AreAnyBoost(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile() && cell.Tile.IsBoost() && cell.IsDirectlyInteractable())
                return true;
        }

        return false;
    }

    /// <summary>Adds every line met on the way from a place to the end of its row or column.</summary>
    public static void FindMatchesInLine(Grid grid, MatchSet matches, CardinalDirections direction, Coords start, int size)
    {
        Coords runStart = start;
        TileKinds runKind = TileKinds.None;
        int length = 0;

        // The last step leads off the board, which closes the line that is open there.
        for (int i = 0; i <= size; i++)
        {
            Coords coords = start.GoSingleCardinalDirection(direction, i);
            TileKinds kind = MatchableKindAt(grid, coords);
            if (kind != TileKinds.None && kind == runKind)
            {
                length++;
                continue;
            }

            if (TryToCreateMatch(runStart, length, direction, runKind, out Match match))
                matches.Add(match);

            runStart = coords;
            runKind = kind;
            length = 1;
        }
    }

    /// <summary>Adds every square, column by column from below.</summary>
    public static void FindSquareMatches(Grid grid, MatchSet matches)
    {
        for (int x = 0; x < grid.Width; x++)
        {
            for (int y = 0; y < grid.Height; y++)
                AddSquareMatchAt(grid, new Coords(x, y), matches);
        }
    }

    /// <summary>The colour by which a cell takes part in matches; none when it does not.</summary>
    private static TileKinds MatchableKindOf(Cell cell) =>
        cell.Tile is { } tile && tile.IsMatchable() && cell.IsBaseCellMatchable() ? tile.Kind : TileKinds.None;

    internal static TileKinds MatchableKindAt(Grid grid, Coords coords) =>
        grid.TryGetCell(coords, out Cell? cell) ? MatchableKindOf(cell) : TileKinds.None;

    private static bool TryToCreateMatch(
        Coords start,
        int length,
        CardinalDirections direction,
        TileKinds kind,
        out Match match)
    {
        bool isMatch = kind != TileKinds.None && length >= M3Constants.MinMatchLength;
        match = isMatch ? new Match(start, length, direction, kind, MatchType.Normal) : default;
        return isMatch;
    }
}
