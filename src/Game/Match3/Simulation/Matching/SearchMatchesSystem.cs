/*
 * Searches a board for lines and two by two squares of one colour, and for the moves a player
 * could make on it. FindAllMatches scans the whole board after the quick test of AreNoMatches,
 * while FindMatchForCell looks only around one cell; both get their colours from MatchableKindOf,
 * so they agree on which cells count. A swap is judged by carrying it out on the grid, checking
 * around both cells and undoing it. Booster moves are judged without a swap, from the two tiles,
 * their cells and the walls. A grid must therefore not be used by other work during a search.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.Intrinsics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Finds lines and squares of one colour, and the moves that would make some.</summary>
/// <remarks>It keeps nothing between calls, so different boards may be searched at the same time.</remarks>
public static class SearchMatchesSystem
{
    private const int CellsOfSquare = 4;

    // Every pair is tried once, from its lower or left cell.
    private const CardinalDirections DirectionsToCheckForSimple = CardinalDirections.N | CardinalDirections.E;

    /// <summary>
    /// A neighbour without a booster is skipped as a starting cell, so a booster has to look south
    /// and west as well.
    /// </summary>
    private const CardinalDirections DirectionsToCheckForSpecial = CardinalDirections.N_E_S_W;

    /// <summary>All matches of the board, or null when there is none.</summary>
    public static MatchSet? FindAllMatches(Grid grid)
    {
        // The quick test spares the MatchSet and the three scans, and callers get null rather than
        // an empty set.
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
        // The two extra rows and the extra vector keep the furthest read inside the buffer: i
        // stays below PlaceCount, the read starts at most 2 * RowLength after it, and it takes 16
        // places.
        Span<sbyte> kinds = stackalloc sbyte[PlaceCount + (2 * RowLength) + Vector128<sbyte>.Count];
        // Clear writes zeros, so places without a cell count as empty only while TileKinds.None is
        // 0.
        kinds.Clear();
        // A place is stored at y * RowLength + x, so its eastern neighbour lies 1 further on, its
        // northern one RowLength and its north-eastern one RowLength + 1. The cast needs kinds
        // that fit into an sbyte.
        foreach (Cell cell in grid.Cells)
            kinds[(cell.Coords.Y * RowLength) + cell.Coords.X] = (sbyte)MatchableKindOf(cell);

        Vector128<sbyte> none = Vector128.Create((sbyte)TileKinds.None);
        // Each pass tests 16 places as the first cell of a line or as the lower left cell of a
        // square. The last pass may run past PlaceCount, where it meets only empty places.
        for (int i = 0; i < PlaceCount; i += Vector128<sbyte>.Count)
        {
            ReadOnlySpan<sbyte> from = kinds[i..];
            Vector128<sbyte> kind = Vector128.Create(from);
            Vector128<sbyte> east = IsSame(kind, from[1..]);
            Vector128<sbyte> north = IsSame(kind, from[RowLength..]);
            // A place matches if the next two to the east, the next two to the north, or the other
            // three cells of its square have its kind. With kinds 3, 3, 3 in a row, the first
            // place finds its equals at distance 1 and 2. A line thus means three cells here,
            // which agrees with TryToCreateMatch while MinMatchLength is 3.
            Vector128<sbyte> matched = (east & IsSame(kind, from[2..]))
                | (north & IsSame(kind, from[(2 * RowLength)..]))
                | (east & north & IsSame(kind, from[(RowLength + 1)..]));
            // Empty places equal each other too, so they are taken out of the result.
            if (Vector128.AndNot(matched, Vector128.Equals(kind, none)) != Vector128<sbyte>.Zero)
                return false;
        }

        return true;

        static Vector128<sbyte> IsSame(Vector128<sbyte> kind, ReadOnlySpan<sbyte> others) =>
            Vector128.Equals(kind, Vector128.Create(others));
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

            // In a row of red, red, red, blue the run starts at 0 and reaches length 3. The blue
            // cell then ends it, the match is added, and a new run starts at place 3 with length
            // 1.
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
        // Squares that overlap are added separately, so a block of three by two gives two. One
        // that would reach over the upper or right edge fails by itself, because a place off the
        // board has no kind.
        for (int x = 0; x < grid.Width; x++)
        {
            for (int y = 0; y < grid.Height; y++)
                AddSquareMatchAt(grid, new Coords(x, y), matches);
        }
    }

    /// <summary>The colour by which a cell takes part in matches; none when it does not.</summary>
    private static TileKinds MatchableKindOf(Cell cell) =>
        cell.Tile is { } tile && tile.IsMatchable() && cell.IsBaseCellMatchable() ? tile.Kind : TileKinds.None;

    /// <summary>
    /// Answers None off the board too, which lets the searches step over an edge without checking
    /// for it.
    /// </summary>
    internal static TileKinds MatchableKindAt(Grid grid, Coords coords) =>
        grid.TryGetCell(coords, out Cell? cell) ? MatchableKindOf(cell) : TileKinds.None;

    /// <summary>
    /// The board scan and the search around a cell both end here, so a line has the same minimum
    /// length in both.
    /// </summary>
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

    /// <summary>
    /// A line through both cells reaches matches twice, with the same start and length each time.
    /// </summary>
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
        // The four squares that hold the cell, each named by its lower left place. For a cell at
        // (0, 0) the last three start off the board and fail on their first place.
        AddSquareMatchAt(grid, new Coords(x, y), matches);
        AddSquareMatchAt(grid, new Coords(x - 1, y), matches);
        AddSquareMatchAt(grid, new Coords(x, y - 1), matches);
        AddSquareMatchAt(grid, new Coords(x - 1, y - 1), matches);
    }

    /// <summary>The line through a place, to the east or to the north.</summary>
    public static bool TryGetMatchAroundInLine(Grid grid, CardinalDirections direction, Coords coords, out Match match)
    {
        TileKinds kind = MatchableKindAt(grid, coords);
        // None must leave here: places off the board read as None too, so the walks below would go
        // on finding equals without end.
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

        // Only the walk back moves the start, so the match begins at its western or southern end,
        // whichever of its cells was asked about. From the middle of three equal cells, one step
        // each way gives length 3.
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
    /// Mirrors FindMatchForCell without collecting. If one of them learns a new shape the other
    /// must too, as TryFindPossibleMoveBetweenCells relies on both.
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

    public static PossibleMoveSet SearchForAllPossibleMoves(Grid grid)
    {
        PossibleMoveSet moves = new();
        SearchForAllPossibleMovesNoAlloc(grid, moves);
        return moves;
    }

    /// <summary>Adds the swaps that make matches, then those of boosters and the double taps.</summary>
    public static void SearchForAllPossibleMovesNoAlloc(Grid grid, PossibleMoveSet moves)
    {
        // The set keeps the first of equal moves, so a swap that makes a match keeps its matches
        // even if boosters offer the same pair.
        SearchForAllSimplePossibleMovesNoAlloc(grid, moves);
        SearchForAllSpecialPossibleMovesNoAlloc(grid, moves);
    }

    public static PossibleMoveSet SearchForAllSimplePossibleMoves(Grid grid)
    {
        PossibleMoveSet moves = new();
        SearchForAllSimplePossibleMovesNoAlloc(grid, moves);
        return moves;
    }

    /// <summary>
    /// Adds to the set without clearing it, so a caller that reuses one has to clear it first.
    /// </summary>
    public static void SearchForAllSimplePossibleMovesNoAlloc(Grid grid, PossibleMoveSet moves)
    {
        foreach (Cell cell in grid.Cells)
        {
            foreach (CardinalDirections direction in DirectionsToCheckForSimple.SplitIntoSingleDirections())
            {
                if (grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour)
                    && TryFindPossibleMoveBetweenCells(grid, cell, neighbour, out PossibleMove move, leaveOutColorBomb: false))
                    moves.Add(move);
            }
        }
    }

    /// <summary>The move of swapping the tiles of two neighbours, if that makes a match.</summary>
    /// <param name="leaveOutColorBomb">Whether colour bombs may not be moved.</param>
    public static bool TryFindPossibleMoveBetweenCells(
        Grid grid,
        Cell first,
        Cell second,
        out PossibleMove move,
        bool leaveOutColorBomb)
    {
        move = default;
        if (!CanTrySwap(first, second, leaveOutColorBomb))
            return false;

        // The trial changes the real board, so the second swap below must run on either outcome
        // before the method returns.
        first.SwapTileWith(second);
        if (IsPartOfMatch(grid, first.Coords) || IsPartOfMatch(grid, second.Coords))
        {
            // Matches are collected while the tiles are swapped, so they describe the board after
            // the move, not the board that the caller sees.
            MatchSet matches = new();
            FindMatchesForCells(grid, first, second, matches);
            move = new PossibleMove(first, second, matches);
        }

        first.SwapTileWith(second);
        return move.Matches is not null;
    }

    /// <param name="leaveOutColorBomb">Whether colour bombs do not count as a move.</param>
    public static bool SearchForAnyPossibleMove(Grid grid, bool leaveOutColorBomb) =>
        SearchForAnySpecialPossibleMove(grid, leaveOutColorBomb) || SearchForAnySimplePossibleMove(grid, leaveOutColorBomb);

    /// <summary>Whether a swap with the northern or eastern neighbour makes a match.</summary>
    public static bool SearchForAnyPossibleMove(Grid grid, Cell cell) =>
        HasSimpleMove(grid, cell, leaveOutColorBomb: false);

    public static bool SearchForAnySimplePossibleMove(Grid grid, bool leaveOutColorBomb)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile() && cell.IsBaseCellMatchable() && HasSimpleMove(grid, cell, leaveOutColorBomb))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Double taps are made with one cell as both first and second, so a single place is enough for
    /// their input.
    /// </summary>
    public static IPlayerInput ToPlayerInput(this PossibleMove move) => move.Type == PossibleMoveType.DoubleTap
        ? new PlayerInputDoubleTap(move.FirstCell.Coords)
        : new PlayerInputSwap(new CoordsPair(move.FirstCell.Coords, move.SecondCell.Coords));

    private static bool HasSimpleMove(Grid grid, Cell cell, bool leaveOutColorBomb)
    {
        foreach (CardinalDirections direction in DirectionsToCheckForSimple.SplitIntoSingleDirections())
        {
            if (grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour)
                && CanTrySwap(cell, neighbour, leaveOutColorBomb)
                && WouldSwapMatch(grid, cell, neighbour))
                return true;
        }

        return false;
    }

    private static bool WouldSwapMatch(Grid grid, Cell first, Cell second)
    {
        first.SwapTileWith(second);
        bool isMatch = IsPartOfMatch(grid, first.Coords) || IsPartOfMatch(grid, second.Coords);
        first.SwapTileWith(second);
        return isMatch;
    }

    private static bool CanTrySwap(Cell first, Cell second, bool leaveOutColorBomb)
    {
        // An empty first cell is refused, while an empty second one passes the next check, so a
        // tile may be moved into a free place.
        if (first.Tile is not { } tile || tile.IsAnyOf(TileState.NotSwappable) || !first.IsBaseCellSwappable())
            return false;

        if (second.Tile is { } other && other.IsAnyOf(TileState.NotSwappable))
            return false;

        if (!second.IsBaseCellSwappable() || first.HasWallTo(second.Coords) || second.HasWallTo(first.Coords))
            return false;

        // With leaveOutColorBomb set, one colour bomb on either side is enough to refuse the pair.
        return !leaveOutColorBomb
            || (tile.Speciality != TileSpeciality.ColorBomb && second.Tile is not { Speciality: TileSpeciality.ColorBomb });
    }

    public static PossibleMoveSet SearchForAllSpecialPossibleMoves(Grid grid)
    {
        PossibleMoveSet moves = new();
        SearchForAllSpecialPossibleMovesNoAlloc(grid, moves);
        return moves;
    }

    public static void SearchForAllSpecialPossibleMovesNoAlloc(Grid grid, PossibleMoveSet moves)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (!IsSpecialMatchable(cell))
                continue;

            // Two boosters side by side are met once from each; the set drops the second move if
            // it equals the first.
            foreach (CardinalDirections direction in DirectionsToCheckForSpecial.SplitIntoSingleDirections())
            {
                if (TryGetSpecialMove(grid, cell, direction, false, out Cell? neighbour, out PossibleMoveType type))
                    moves.Add(new PossibleMove(cell, neighbour, matches: null, type));
            }

            if (cell.Tile!.CanBeDoubleTapped())
                moves.Add(new PossibleMove(cell, cell, matches: null, PossibleMoveType.DoubleTap));
        }
    }

    public static bool SearchForAnySpecialPossibleMove(Grid grid, bool leaveOutColorBomb)
    {
        foreach (Cell cell in grid.Cells)
        {
            // A colour bomb is left out as a starting cell here, and as a neighbour in
            // TryGetSpecialMove.
            if (!IsSpecialMatchable(cell) || (leaveOutColorBomb && cell.Tile is { Speciality: TileSpeciality.ColorBomb }))
                continue;

            if (cell.Tile!.CanBeDoubleTapped())
                return true;

            foreach (CardinalDirections direction in DirectionsToCheckForSpecial.SplitIntoSingleDirections())
            {
                if (TryGetSpecialMove(grid, cell, direction, leaveOutColorBomb, out _, out _))
                    return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Callers read cell.Tile! right after this check, so it has to refuse cells without a tile.
    /// </summary>
    private static bool IsSpecialMatchable(Cell cell) => cell.Tile.IsSpecialMatchable() && cell.IsBaseCellMatchable();

    private static bool TryGetSpecialMove(
        Grid grid,
        Cell cell,
        CardinalDirections direction,
        bool leaveOutColorBomb,
        [NotNullWhen(true)] out Cell? neighbour,
        out PossibleMoveType type)
    {
        // The chain may end before CheckForSpecialMove assigns a type, so it starts as Simple.
        // After a false answer neither type nor neighbour describes a move.
        type = PossibleMoveType.Simple;
        return grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out neighbour)
            && (neighbour.Tile.IsSpecialMatchable() || neighbour.CanAcceptTile())
            && GravitySystem.CheckForSpecialMove(cell.Tile, neighbour.Tile, out type)
            && cell.IsBaseCellSwappable()
            && neighbour.IsBaseCellSwappable()
            && !cell.HasWallTo(neighbour.Coords)
            && !neighbour.HasWallTo(cell.Coords)
            && !(leaveOutColorBomb && neighbour.Tile is { Speciality: TileSpeciality.ColorBomb });
    }
}
