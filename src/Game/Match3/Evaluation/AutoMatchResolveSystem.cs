using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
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

        bool areAllResolved = true;
        foreach (Match match in matches)
            areAllResolved &= Resolve(grid, match, bag);

        return areAllResolved && SearchMatchesSystem.AreNoMatches(grid);
    }

    private static bool Resolve(Grid grid, Match match, TileKindsBag bag)
    {
        foreach (Coords coords in match.GetAllCoordsStartingInTheMiddle())
        {
            bag.Reset();
            bag.Remove(match.Kind);
            RemoveKindsThatWouldMatch(grid, coords, bag);

            if (bag.IsEmpty() || grid.GetCell(coords)?.Tile is not { } tile)
                continue;

            tile.Kind = bag.GetRandomKind();
            if (IsResolved(grid, match))
                return true;
        }

        return false;
    }

    private static void RemoveKindsThatWouldMatch(Grid grid, Coords coords, TileKindsBag bag)
    {
        Span<TileKinds> neighbours = stackalloc TileKinds[4];
        Coords direction = new(1, 0);
        for (int i = 0; i < neighbours.Length; i++)
        {
            neighbours[i] = SearchMatchesSystem.MatchableKindAt(grid, coords + direction);
            RemoveIfEqual(neighbours[i], SearchMatchesSystem.MatchableKindAt(grid, coords + direction + direction), bag);
            direction = direction.Perp();
        }

        RemoveIfEqual(neighbours[0], neighbours[2], bag);
        RemoveIfEqual(neighbours[1], neighbours[3], bag);
    }

    private static void RemoveIfEqual(TileKinds kind, TileKinds other, TileKindsBag bag)
    {
        if (kind == other && kind != TileKinds.None)
            bag.Remove(kind);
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
