/*
 * Breaks up the matches on a board by recolouring single tiles. The public method collects the
 * matches once, hands them one after another to the private overload with a shared bag of colours,
 * and finally searches the whole board again. Tiles are changed in place and keep their new colour
 * even when the result is false.
 */
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Evaluation;

/// <summary>Recolours tiles of a board until no match is left on it.</summary>
public static class AutoMatchResolveSystem
{
    /// <summary>Changes the board; false when a match remains or a new one has come up.</summary>
    public static bool Resolve(Grid grid, List<TileKinds> usedKinds)
    {
        if (SearchMatchesSystem.FindAllMatches(grid) is not { Count: > 0 } matches)
            return true;

        TileKindsBag bag = new();
        bag.SetupUsed(usedKinds);

        // The &= has no short circuit, so the remaining matches are still worked on after one has
        // failed.
        bool areAllResolved = true;
        foreach (Match match in matches)
            areAllResolved &= Resolve(grid, match, bag);

        return areAllResolved && SearchMatchesSystem.AreNoMatches(grid);
    }

    private static bool Resolve(Grid grid, Match match, TileKindsBag bag)
    {
        // Starting in the middle saves changes: in a row of five, recolouring the third tile
        // leaves two and two.
        foreach (Coords coords in match.GetAllCoordsStartingInTheMiddle())
        {
            // The bag still lacks the colours removed for the previous tile, so it is refilled
            // first.
            bag.Reset();
            bag.Remove(match.Kind);
            bag.RemoveKindsWithMatch(grid, coords);

            if (bag.IsEmpty() || grid.GetCell(coords)?.Tile is not { } tile)
                continue;

            tile.Kind = bag.GetRandomKind();
            if (IsResolved(grid, match))
                return true;
        }

        return false;
    }

    private static bool IsResolved(Grid grid, Match match)
    {
        int run = 0;
        foreach (Coords coords in match.GetAllCoords())
        {
            run = grid.GetCell(coords)?.Tile?.Kind == match.Kind ? run + 1 : 0;
            if (run == 3)
                return false;
        }

        return true;
    }
}
