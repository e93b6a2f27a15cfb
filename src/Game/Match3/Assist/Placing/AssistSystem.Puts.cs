using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

// Finds colours for undefined tiles that would complete a match.
public sealed partial class AssistSystem
{
    private const int CellsOfSquare = 4;

    /// <summary>The pairs that make a line with the cell: in its column, then in its row.</summary>
    private static readonly (Coords First, Coords Second)[] s_pairsOfLine =
    [
        (new(0, -2), new(0, -1)), (new(0, 2), new(0, 1)), (new(0, -1), new(0, 1)),
        (new(-2, 0), new(-1, 0)), (new(2, 0), new(1, 0)), (new(-1, 0), new(1, 0)),
    ];

    private readonly HashSet<SortedCoordsSet> _duplicatePutsFilter = [];
    private readonly MatchSet _matchesOfPut = new();

    private void DetectPuts(Grid grid, Coords coords, List<TileKinds> usedKinds)
    {
        bool isInTopRow = coords.Y == grid.Height - 1;
        foreach ((Coords first, Coords second) in s_pairsOfLine)
        {
            bool isInRow = first.Y == 0;
            if (!isInRow || !isInTopRow)
                DetectLine(grid, coords, coords + first, coords + second);
        }

        DetectSquare(grid, coords, usedKinds);
    }

    private void DetectLine(Grid grid, Coords coords, Coords first, Coords second)
    {
        if (grid.IsSameKind(first, second, out TileKinds kind))
        {
            if (kind.IsColored() && IsPlainAt(grid, first) && IsPlainAt(grid, second))
                AddPut(grid, kind, [coords]);

            return;
        }

        if (IsUndefinedAt(grid, first))
            DetectLineWithPartner(grid, coords, first, partner: second);
        else if (IsUndefinedAt(grid, second))
            DetectLineWithPartner(grid, coords, second, partner: first);
    }

    private void DetectLineWithPartner(Grid grid, Coords coords, Coords undefined, Coords partner)
    {
        if (IsPlainAt(grid, partner) && grid.GetCell(partner)!.Tile!.Kind is var kind && kind.IsColored())
            AddPut(grid, kind, [coords, undefined]);
    }

    /// <summary>Tries the four squares around a cell, which is in turn each of their corners.</summary>
    private void DetectSquare(Grid grid, Coords coords, List<TileKinds> usedKinds)
    {
        Span<Coords> corners = stackalloc Coords[CellsOfSquare];
        for (int ownCorner = 0; ownCorner < CellsOfSquare; ownCorner++)
        {
            Coords bottomLeft = coords - MatchHelper.SquareCoordsFromIndex(ownCorner, Coords.Zero);
            for (int i = 0; i < CellsOfSquare; i++)
                corners[i] = MatchHelper.SquareCoordsFromIndex((ownCorner + i) % CellsOfSquare, bottomLeft);

            if (!TryGetKindOfSquare(grid, corners[1..], out TileKinds kind))
                continue;

            if (kind == TileKinds.Undefined)
                kind = usedKinds.DeterministicRandomInSelf();

            AddPut(grid, kind, corners);
            return;
        }
    }

    /// <summary>Finds the colour that the other corners require; undefined if any will do.</summary>
    private static bool TryGetKindOfSquare(Grid grid, ReadOnlySpan<Coords> otherCorners, out TileKinds kind)
    {
        kind = TileKinds.Undefined;
        foreach (Coords corner in otherCorners)
        {
            if (!grid.TryGetCell(corner, out Cell? cell) || cell.Tile is not { } tile || !cell.IsBaseCellMatchable())
                return false;

            if (tile.Kind == TileKinds.Undefined)
                continue;

            if (!tile.IsMatchable() || (kind != TileKinds.Undefined && kind != tile.Kind))
                return false;

            kind = tile.Kind;
        }

        return true;
    }

    /// <summary>Adds a put that colours the undefined ones among the cells, unless its matches are known.</summary>
    /// <param name="coords">The put's own cell first.</param>
    private void AddPut(Grid grid, TileKinds kind, ReadOnlySpan<Coords> coords)
    {
        // A put that is dropped below stays out of the pool until the simulation ends.
        if (_possiblePutsPool.Spawn() is not { } put)
            return;

        foreach (Coords place in coords)
        {
            if (IsUndefinedAt(grid, place))
                put.AddTileChange(place, kind);
        }

        Match[] matches = GetMatches(grid, put);
        if (!_duplicatePutsFilter.Add(new SortedCoordsSet(matches)))
            return;

        put.AddAutoMatch(new AutoMatch(matches, grid.CountAssistMarkers(matches)));
        _detectedPossiblePuts.Add(put);
    }

    /// <summary>The matches around the put's own cell once its tiles are coloured.</summary>
    private Match[] GetMatches(Grid grid, PossiblePut put)
    {
        foreach ((Coords coords, TileKinds kind) in put.TileChanges)
            grid.GetCell(coords)!.Tile!.Kind = kind;

        _matchesOfPut.Clear();
        SearchMatchesSystem.FindMatchForCell(grid, grid.GetCell(put.TileChanges[0].Coords)!, _matchesOfPut);

        foreach ((Coords coords, TileKinds _) in put.TileChanges)
            grid.GetCell(coords)!.Tile!.Kind = TileKinds.Undefined;

        return [.. _matchesOfPut];
    }

    private static bool IsPlainAt(Grid grid, Coords coords) => grid.HasSpecAt(coords, TileSpeciality.None);

    private static bool IsUndefinedAt(Grid grid, Coords coords) => grid.IsKindAt(coords, TileKinds.Undefined);
}
