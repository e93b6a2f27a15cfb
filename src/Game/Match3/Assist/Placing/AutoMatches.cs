/*
 * Finds colours for undefined tiles that complete a match, ranks the finds, picks the best that
 * can stand together and writes them to a board. PrepareAutoMatches looks at every undefined cell,
 * collects puts from lines and squares, and leaves its choice in a list that TryApplyAutoMatches
 * then carries out and empties. AddAutoMatches runs both in turn after working out how many
 * matches the player's standing calls for. The puts come from a pool and go back to it at the next
 * preparation, while the filter of known matches lasts across preparations until
 * CleanDuplicatePutSet is called.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Colours new tiles so that they match by themselves.</summary>
internal sealed class AutoMatches
{
    private const int PutCapacity = 89;

    /// <summary>The longer match comes first, but marked cells and goals count more.</summary>
    private static readonly Comparison<(PossiblePut Put, float Score)> s_byWorth = static (a, b) =>
    {
        // Comparing b with a sorts in descending order: a put with 2 markers precedes one with 1
        // whatever their scores, and length decides only when markers and scores are both equal.
        int order = b.Put.AssistMarkersCount.CompareTo(a.Put.AssistMarkersCount);
        if (order == 0)
            order = b.Score.CompareTo(a.Score);

        return order == 0 ? b.Put.TotalLength.CompareTo(a.Put.TotalLength) : order;
    };

    private readonly PossiblePutsPool _possiblePutsPool = new(PutCapacity);
    private readonly List<PossiblePut> _detectedPossiblePuts = [];
    /// <summary>
    /// Filled by PrepareAutoMatches and emptied by TryApplyAutoMatches. Its puts are also in the
    /// detected list, through which they return to the pool, so they must not be released from here
    /// as well.
    /// </summary>
    private readonly List<PossiblePut> _putsToApply = [];

    private const int CellsOfSquare = 4;

    /// <summary>The pairs that make a line with the cell: in its column, then in its row.</summary>
    private static readonly (Coords First, Coords Second)[] s_pairsOfLine =
    [
        (new(0, -2), new(0, -1)), (new(0, 2), new(0, 1)), (new(0, -1), new(0, 1)),
        (new(-2, 0), new(-1, 0)), (new(2, 0), new(1, 0)), (new(-1, 0), new(1, 0)),
    ];

    /// <summary>
    /// Outlives a single preparation, so a match offered in one pass is not offered again in a
    /// later one until the set is cleared.
    /// </summary>
    private readonly HashSet<SortedCoordsSet> _duplicatePutsFilter = [];
    private readonly MatchSet _matchesOfPut = new();

    /// <summary>Lets matches form by themselves on a copy of the board, if the player's standing asks for them.</summary>
    public void AddAutoMatches(Grid grid, AssistParams assistParams, List<TileKinds> usedKinds)
    {
        float difference = assistParams.WinLossValueDiff();
        // Only a standing of zero or below waits for the cool-down; a positive difference goes
        // ahead and leaves a running count as it is.
        if (difference <= 0 && HelpCoolDowns.AutoMatches > 0)
        {
            HelpCoolDowns.AutoMatches--;
            return;
        }

        // The count starts anew even if the limit below turns out to be less than 1 and no match
        // is made.
        if (HelpCoolDowns.AutoMatches < 1)
            HelpCoolDowns.SetupAutoMatchesCoolDown(assistParams);

        float threshold = assistParams.CurrentAimingValues?.AutomatchHelpThreshold ?? 0;
        float wanted = MathF.Floor(difference / threshold);
        // Without aiming values the threshold is 0, and the division gives infinity or NaN, which
        // must not reach the cast to int. With a difference of 0.5 and a threshold of 0.2, the
        // result is 2.5, so at most 2 matches are wanted.
        if (!float.IsFinite(wanted))
            return;

        int limit = Math.Min(assistParams.MaxAutoMatchesInDefinition(), (int)wanted);
        if (limit < 1)
            return;

        PrepareAutoMatches(
            grid,
            usedKinds,
            new AssistInputAutomatches(limit, assistParams.GoalValueWeights, assistMarkerOnly: false));
        TryApplyAutoMatches(grid, handler: null);
    }

    /// <summary>Chooses the best puts that do not get in each other's way.</summary>
    public void PrepareAutoMatches(Grid grid, List<TileKinds> usedKinds, AssistInputAutomatches request)
    {
        // Must precede the clearing of the list, which holds the only way back to these puts. The
        // chosen puts are dropped too, as the pool may hand them out again.
        foreach (PossiblePut put in _detectedPossiblePuts)
            _possiblePutsPool.Release(put);

        _detectedPossiblePuts.Clear();
        _putsToApply.Clear();
        if (request.Limit < 1)
            return;

        foreach (Cell cell in grid.Cells)
        {
            if (TileColoring.IsUndefined(cell))
                DetectPuts(grid, cell.Coords, usedKinds);
        }

        List<(PossiblePut Put, float Score)> candidates = RankPuts(grid, request);
        // The choice is greedy: a better put keeps its place, and a later one that conflicts with
        // it is passed over without using up the limit.
        foreach ((PossiblePut put, float _) in candidates)
        {
            if (IsInTheWay(grid, put))
                continue;

            _putsToApply.Add(put);
            if (_putsToApply.Count == request.Limit)
                break;
        }

        request.DecreaseLimit(_putsToApply.Count);
    }

    /// <summary>Colours the tiles of the chosen puts.</summary>
    public void TryApplyAutoMatches(Grid grid, IRootSimulationHandler? handler)
    {
        foreach (PossiblePut put in _putsToApply)
        {
            // Tiles are looked up by coordinates, so the board may be another than the one
            // prepared. A colour that a tile has received in the meantime is overwritten.
            foreach ((Coords coords, TileKinds kind) in put.TileChanges)
            {
                if (grid.GetCell(coords)?.Tile is not { } tile)
                    continue;

                tile.Kind = kind;
                handler?.OnTileKindDefined(tile.Id, kind);
            }

            put.ApplyToGrid(grid);
        }

        _putsToApply.Clear();
    }

    /// <summary>Forgets which matches have been offered; called at the end of a simulation.</summary>
    public void CleanDuplicatePutSet() => _duplicatePutsFilter.Clear();

    private List<(PossiblePut Put, float Score)> RankPuts(Grid grid, AssistInputAutomatches request)
    {
        List<(PossiblePut Put, float Score)> candidates = [];
        foreach (PossiblePut put in _detectedPossiblePuts)
        {
            // Only the weights of the goals need the consequences.
            if (request.GoalValueWeights is not null)
                put.AnalyzeConsequences(grid);

            float score = put.Score(request.GoalValueWeights);
            // A request for markers only ignores score and boosters; otherwise a put without
            // boosters needs a score above 0.
            if (request.AssistMarkerOnly ? put.AssistMarkersCount > 0 : score > 0 || put.HasBoosters)
                candidates.Add((put, score));
        }

        candidates.Sort(s_byWorth);
        return candidates;
    }

    private bool IsInTheWay(Grid grid, PossiblePut put)
    {
        foreach (PossiblePut chosen in _putsToApply)
        {
            if (chosen.Overlaps(put) || chosen.IsUnitDistanceFrom(grid, put, excludeSimpleMatches: true))
                return true;
        }

        return false;
    }

    private void DetectPuts(Grid grid, Coords coords, List<TileKinds> usedKinds)
    {
        bool isInTopRow = coords.Y == grid.Height - 1;
        foreach ((Coords first, Coords second) in s_pairsOfLine)
        {
            bool isInRow = first.Y == 0;
            // In the top row, lines along the row are left out; columns and squares are still
            // tried.
            if (!isInRow || !isInTopRow)
                DetectLine(grid, coords, coords + first, coords + second);
        }

        DetectSquare(grid, coords, usedKinds);
    }

    private void DetectLine(Grid grid, Coords coords, Coords first, Coords second)
    {
        if (grid.IsSameKind(first, second, out TileKinds kind))
        {
            // Equal neighbours settle the line here: they either give their shared colour or, if
            // not coloured or not plain, no put at all.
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
        // The cell itself goes before the other undefined one, because GetMatches searches from
        // the first tile change.
        if (IsPlainAt(grid, partner) && grid.GetCell(partner)!.Tile!.Kind is var kind && kind.IsColored())
            AddPut(grid, kind, [coords, undefined]);
    }

    /// <summary>Tries the four squares around a cell, which is in turn each of their corners.</summary>
    private void DetectSquare(Grid grid, Coords coords, List<TileKinds> usedKinds)
    {
        Span<Coords> corners = stackalloc Coords[CellsOfSquare];
        for (int ownCorner = 0; ownCorner < CellsOfSquare; ownCorner++)
        {
            // Shifts the square so that the cell lies on the corner ownCorner. Counting on from
            // there puts the cell at index 0: for ownCorner 2 the order is 2, 3, 0, 1.
            Coords bottomLeft = coords - MatchHelper.SquareCoordsFromIndex(ownCorner, Coords.Zero);
            for (int i = 0; i < CellsOfSquare; i++)
                corners[i] = MatchHelper.SquareCoordsFromIndex((ownCorner + i) % CellsOfSquare, bottomLeft);

            if (!TryGetKindOfSquare(grid, corners[1..], out TileKinds kind))
                continue;

            // All three other corners are undefined, so any colour in use completes the square.
            if (kind == TileKinds.Undefined)
                kind = usedKinds.DeterministicRandomInSelf();

            AddPut(grid, kind, corners);
            // The first square that fits ends the search, even if AddPut drops it as a duplicate.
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

            // Undefined corners set no condition: undefined, red, red gives red, whereas red,
            // undefined, blue fails at the last corner.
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
            // Corners that already have a colour are part of the match but not of the change. The
            // put's own cell must be undefined, since GetMatches reads the first change.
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
        // Colours the board itself for the search. The tiles must be undefined again before
        // returning, or the detection for later cells would take these trial colours for real
        // ones.
        foreach ((Coords coords, TileKinds kind) in put.TileChanges)
            grid.GetCell(coords)!.Tile!.Kind = kind;

        _matchesOfPut.Clear();
        SearchMatchesSystem.FindMatchForCell(grid, grid.GetCell(put.TileChanges[0].Coords)!, _matchesOfPut);

        foreach ((Coords coords, TileKinds _) in put.TileChanges)
            grid.GetCell(coords)!.Tile!.Kind = TileKinds.Undefined;

        // Copied into an array because the shared set is cleared for the next put.
        return [.. _matchesOfPut];
    }

    private static bool IsPlainAt(Grid grid, Coords coords) => grid.HasSpecAt(coords, TileSpeciality.None);

    private static bool IsUndefinedAt(Grid grid, Coords coords) => grid.IsKindAt(coords, TileKinds.Undefined);
}
