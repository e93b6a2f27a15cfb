/*
 * Finds the moves that need no match: swapping a booster with a neighbour, and double tapping it.
 * A cell that passes IsSpecialMatchable is tried in four directions by TryGetSpecialMove, where
 * GravitySystem.CheckForSpecialMove decides from the two tiles whether there is a move and of
 * which type. Nothing is swapped on the board for this, and the moves carry null instead of
 * matches, by which callers can tell them from ordinary swaps.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Matching;

public static partial class SearchMatchesSystem
{
    /// <summary>
    /// All four are needed: a neighbour that is not special never starts a search itself, so a move
    /// to the south or west would be missed.
    /// </summary>
    private const CardinalDirections DirectionsToCheckForSpecial = CardinalDirections.N_E_S_W;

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
            if (!IsSpecialMatchable(cell) || (leaveOutColorBomb && cell.Tile is { Speciality: TileSpeciality.ColorBomb }))
                continue;

            // The tap concerns one cell alone, so it is asked before the neighbours.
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

    private static bool IsSpecialMatchable(Cell cell) => cell.Tile.IsSpecialMatchable() && cell.IsBaseCellMatchable();

    private static bool TryGetSpecialMove(
        Grid grid,
        Cell cell,
        CardinalDirections direction,
        bool leaveOutColorBomb,
        [NotNullWhen(true)] out Cell? neighbour,
        out PossibleMoveType type)
    {
        // Set beforehand because the chain may stop before CheckForSpecialMove has written a type.
        type = PossibleMoveType.Simple;
        return grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out neighbour)
            && (neighbour.Tile.IsSpecialMatchable() || neighbour.CanAcceptTile())
            && GravitySystem.CheckForSpecialMove(cell.Tile, neighbour.Tile, out type)
            && neighbour.IsBaseCellMatchable()
            && !cell.HasWallTo(neighbour.Coords)
            && !neighbour.HasWallTo(cell.Coords)
            && !(leaveOutColorBomb && neighbour.Tile is { Speciality: TileSpeciality.ColorBomb });
    }
}
