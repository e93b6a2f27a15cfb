/*
 * Looks for swaps of two neighbouring tiles that make a match, and joins them with the moves of
 * boosters in one PossibleMoveSet. The answer is found by trial: CanTrySwap rules out pairs that
 * may not change places, then the tiles are swapped on the board itself, both cells are checked
 * for matches, and the tiles are swapped back. The SearchForAll methods collect over the whole
 * board, while the SearchForAny methods stop at the first move. Because of the trial swaps,
 * nothing else may read or search a grid while a search runs on it.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation.Matching;

public static partial class SearchMatchesSystem
{
    // Every pair is tried once, from its lower or left cell.
    private const CardinalDirections DirectionsToCheckForSimple = CardinalDirections.N | CardinalDirections.E;

    public static PossibleMoveSet SearchForAllPossibleMoves(Grid grid)
    {
        PossibleMoveSet moves = new();
        SearchForAllPossibleMovesNoAlloc(grid, moves);
        return moves;
    }

    /// <summary>Adds the swaps that make matches, then those of boosters and the double taps.</summary>
    public static void SearchForAllPossibleMovesNoAlloc(Grid grid, PossibleMoveSet moves)
    {
        // Swaps go in first, so where a booster move equals one already present, the move with its
        // matches is the one that stays.
        SearchForAllSimplePossibleMovesNoAlloc(grid, moves);
        SearchForAllSpecialPossibleMovesNoAlloc(grid, moves);
    }

    public static PossibleMoveSet SearchForAllSimplePossibleMoves(Grid grid)
    {
        PossibleMoveSet moves = new();
        SearchForAllSimplePossibleMovesNoAlloc(grid, moves);
        return moves;
    }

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

        first.SwapTileWith(second);
        // The check comes first so that a MatchSet is created only for a swap that makes a match.
        if (IsPartOfMatch(grid, first.Coords) || IsPartOfMatch(grid, second.Coords))
        {
            MatchSet matches = new();
            FindMatchesForCells(grid, first, second, matches);
            // The matches name the places as they are after the swap, though the board is put back
            // below.
            move = new PossibleMove(first, second, matches);
        }

        first.SwapTileWith(second);
        // A move left at its default has no matches, so this tells whether the swap made one.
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
            // A cell without a tile cannot start a swap, so it is passed over before its
            // neighbours are looked up.
            if (cell.HasTile() && cell.IsBaseCellMatchable() && HasSimpleMove(grid, cell, leaveOutColorBomb))
                return true;
        }

        return false;
    }

    /// <summary>
    /// A double tap holds the same cell twice, so its first cell is enough.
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

    /// <summary>
    /// Same trial as in TryFindPossibleMoveBetweenCells, for callers that need only a yes or no and
    /// no MatchSet.
    /// </summary>
    private static bool WouldSwapMatch(Grid grid, Cell first, Cell second)
    {
        first.SwapTileWith(second);
        bool isMatch = IsPartOfMatch(grid, first.Coords) || IsPartOfMatch(grid, second.Coords);
        first.SwapTileWith(second);
        return isMatch;
    }

    /// <summary>
    /// The first cell must hold a tile, while the second may be empty. A wall known to either of
    /// the two cells is enough to stop the swap.
    /// </summary>
    private static bool CanTrySwap(Cell first, Cell second, bool leaveOutColorBomb)
    {
        if (first.Tile is not { } tile || tile.IsAnyOf(TileState.NotSwappable) || !first.IsBaseCellSwappable())
            return false;

        if (second.Tile is { } other && other.IsAnyOf(TileState.NotSwappable))
            return false;

        if (!second.IsBaseCellSwappable() || first.HasWallTo(second.Coords) || second.HasWallTo(first.Coords))
            return false;

        return !leaveOutColorBomb
            || (tile.Speciality != TileSpeciality.ColorBomb && second.Tile is not { Speciality: TileSpeciality.ColorBomb });
    }
}
