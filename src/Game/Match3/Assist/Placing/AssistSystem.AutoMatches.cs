/*
 * Finds groups of undefined tiles that can be coloured into matches, and colours the best of them.
 * AddAutoMatches derives a limit from the gap between win and loss value, PrepareAutoMatches fills
 * _putsToApply, and TryApplyAutoMatches writes those puts to the grid and empties the list.
 * Preparing must therefore come before applying, on a grid with the same layout.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Assist.Placing;

// Colours new tiles so that they match by themselves.
public sealed partial class AssistSystem
{
    private const int PutCapacity = 89;

    /// <summary>The longer match comes first, but marked cells and goals count more.</summary>
    private static readonly Comparison<(PossiblePut Put, float Score)> s_byWorth = static (a, b) =>
    {
        // Comparing b with a sorts downwards. A put with one marker and score 0 precedes one with
        // no marker and score 9; the length only settles ties in both.
        int order = b.Put.AssistMarkersCount.CompareTo(a.Put.AssistMarkersCount);
        if (order == 0)
            order = b.Score.CompareTo(a.Score);

        return order == 0 ? b.Put.TotalLength.CompareTo(a.Put.TotalLength) : order;
    };

    /// <summary>
    /// Puts return to the pool at the start of the next PrepareAutoMatches, not after being
    /// applied, because _putsToApply refers to the same objects as _detectedPossiblePuts.
    /// </summary>
    private readonly PossiblePutsPool _possiblePutsPool = new(PutCapacity);
    private readonly List<PossiblePut> _detectedPossiblePuts = [];
    private readonly List<PossiblePut> _putsToApply = [];

    /// <summary>Lets matches form by themselves on a copy of the board, if the player's standing asks for them.</summary>
    public void AddAutoMatches(Grid grid, AssistParams assistParams, List<TileKinds> usedKinds)
    {
        float difference = assistParams.WinLossValueDiff();
        // The cooldown holds back only a player whose difference is zero or negative. With a
        // positive difference it is passed over without being counted down.
        if (difference <= 0 && s_autoMatchesCoolDown.Value > 0)
        {
            s_autoMatchesCoolDown.Value--;
            return;
        }

        if (s_autoMatchesCoolDown.Value < 1)
            SetupAutoMatchesCoolDown(assistParams);

        float threshold = assistParams.CurrentAimingValues?.AutomatchHelpThreshold ?? 0;
        // A difference of 0.5 with a threshold of 0.2 gives 2.5 and so 2 matches, subject to the
        // maximum below. A threshold of 0 gives infinity or NaN, which is ruled out before the
        // cast to int.
        float wanted = MathF.Floor(difference / threshold);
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
        // Releasing goes through the detected list alone, so that a chosen put isn't released
        // twice.
        foreach (PossiblePut put in _detectedPossiblePuts)
            _possiblePutsPool.Release(put);

        _detectedPossiblePuts.Clear();
        _putsToApply.Clear();
        if (request.Limit < 1)
            return;

        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                DetectPuts(grid, cell.Coords, usedKinds);
        }

        List<(PossiblePut Put, float Score)> candidates = RankPuts(grid, request);
        // Takes greedily from the best down. With a limit of 2 and B overlapping A, the ranking A,
        // B, C yields A and C. Fewer than the limit may be found.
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
            foreach ((Coords coords, TileKinds kind) in put.TileChanges)
            {
                // Coordinates without a cell or tile are skipped; the rest of the put is still
                // applied.
                if (grid.GetCell(coords)?.Tile is not { } tile)
                    continue;

                tile.Kind = kind;
                handler?.OnTileKindDefined(tile.Id, kind);
            }

            put.ApplyToGrid(grid);
        }

        // Cleared so that a second call without new preparation changes nothing.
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
            // In marker-only mode the score plays no part. Otherwise a put with score 0 is kept
            // only if it has boosters.
            if (request.AssistMarkerOnly ? put.AssistMarkersCount > 0 : score > 0 || put.HasBoosters)
                candidates.Add((put, score));
        }

        candidates.Sort(s_byWorth);
        return candidates;
    }

    private bool IsInTheWay(Grid grid, PossiblePut put)
    {
        // Compares with the puts chosen so far, so the result depends on the ranking: the better
        // put keeps its place.
        foreach (PossiblePut chosen in _putsToApply)
        {
            if (chosen.Overlaps(put) || chosen.IsUnitDistanceFrom(grid, put, excludeSimpleMatches: true))
                return true;
        }

        return false;
    }
}
