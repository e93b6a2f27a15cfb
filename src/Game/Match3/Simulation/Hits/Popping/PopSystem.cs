using Tilewind.Core.Containers;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Applies matches and hits to the board, in the order in which they land.</summary>
/// <remarks>
/// A hit goes through <see cref="CellHits"/> to the cell's layers and to its tile (<see cref="TileHits"/>). What the death of
/// a tile sets off comes back here.
/// </remarks>
public sealed class PopSystem
{
    private readonly HitFilter _hitFilter = new();
    private readonly MatchHits _matchHits = new();
    private readonly HidingAnimals _hidingAnimals = new();

    // Hits that wait until the board is at rest, and then look for a target.
    private readonly List<Hit> _targetingHits = [];

    private int _matchesCounter;

    /// <summary>Takes a layer from a cell: its ivy, or the ground and the walls that it has.</summary>
    public static bool TryApplyCellStateHit(
        SimulationContext context,
        Cell cell,
        bool allowIvyHit,
        bool allowBackgroundHit,
        HitWaitParams? hitWaitParams) =>
        CellLayers.TryApplyCellStateHit(context, cell, allowIvyHit, allowBackgroundHit, hitWaitParams);

    /// <summary>Runs at the start of every simulation: between two of them a cause damages a tile at most once.</summary>
    public void Init() => _hitFilter.Clear();

    /// <summary>Runs at the start of every move, which may take several simulations.</summary>
    public void Clear()
    {
        _matchesCounter = 0;
        _hitFilter.Clear();
    }

    /// <summary>Pops the matches of a sub-turn and applies the hits that are due; true when anything was hit.</summary>
    /// <param name="preferredCoords">The swapped cells, when the player made the matches.</param>
    /// <param name="lastSettledTileIdsQueue">The tiles that came to rest last, where boosters form.</param>
    public bool ProcessNewMatches(
        SimulationContext context,
        MatchSet? matches,
        IReadOnlyList<Coords>? preferredCoords,
        FixedSizeQueue<int> lastSettledTileIdsQueue)
    {
        if (matches is not { Count: > 0 })
            return ApplyAndFreeAnimals(context);

        SpecialTileCalculationResult plan = SpecialTileCalculationResult.Spawn();
        bool isInputMatch = preferredCoords is { Count: > 0 };
        CalculateSpecialTilesSystem.CalculateSpecialTiles(
            plan,
            context.Grid,
            matches,
            preferredCoords,
            needsVisualizedFormation: true,
            lastSettledTileIdsQueue);
        context.Queue.Append(_matchHits.AddSimpleMatchesToQueue(context.Grid, matches, plan, isInputMatch));

        Match longest = FindLongest(matches);
        bool isCorner = plan.ContainsCornerMatch(longest);
        context.Handler.AddAction(new ActionMatchesSound(_matchesCounter, longest.Length, isCorner));
        _matchesCounter++;
        context.Handler.AddAction(FormMatchesAnimationAction(context, plan, matches, isInputMatch));

        bool isAnythingHit = ApplyAndFreeAnimals(context with { FormingBoosters = plan });
        if (!plan.IsEmpty())
            isAnythingHit |= context.SpawnSystem.SpawnPendingSpecialTiles(context, plan, isInputMatch);

        plan.Release();
        return isAnythingHit;
    }

    /// <summary>Applies the hits of a queue that are due, and those that become due by them.</summary>
    public bool ApplyDamageToCells(SimulationContext context)
    {
        Queue queue = context.CellsToDamageQueue;
        if (queue.GetCurrentPreHitActions() is { } actions)
        {
            foreach (PreHitActionBase action in actions)
                action.Execute(context);
        }

        bool isAnythingHit = false;
        while (queue.GetCurrentHits() is { } hits)
            isAnythingHit |= ApplyBatch(context, hits);

        return isAnythingHit;
    }

    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams, bool forceSkipDestroyAnim)
    {
        if (cell.Tile is not { } tile)
            return;

        TileHits.CountLayersLeft(context, tile, cell.Coords, hitWaitParams);
        tile.MarkAsDead();
        Queue? deathQueue =
            TileDeaths.HandleTileDeath(context, cell, tile, immuneTiles: null, busyTime: 1, hitWaitParams, forceSkipDestroyAnim);
        if (deathQueue is not { HasCellsToDamage: true })
            return;

        ApplyDamageToCells(context with { CellsToDamageQueue = deathQueue, FormingBoosters = null });
        _hidingAnimals.HandleAnimals(context);
        context.CellsToDamageQueue.Append(deathQueue);
    }

    /// <summary>Applies the next hit that waited for the board to come to rest.</summary>
    public bool DamageEndTileAndCell(SimulationContext context)
    {
        if (context.Queue.GetEndHit(context.Grid) is not { Target: { } tile } hit
            || context.Grid.FindCellByTileId(tile.Id) is not { } cell)
            return false;

        bool skipsAnimation = context.GoalSystem.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0
            || context.GoalSystem.AreBeingCollectedByGameEvent(tile.Kind)
            || hit.DamageSource.IsAnyOf(DamageSource.ForceSkipDestroyAnim)
            || tile.IsBoost();
        KillTile(context, cell, hit.GetHitParams(), skipsAnimation);
        return true;
    }

    public bool HasTargetingHits() => _targetingHits.Count > 0;

    /// <summary>Sends off the hits that waited for the board to come to rest.</summary>
    public void ProcessTargetingHits(SimulationContext context)
    {
        foreach (Hit hit in _targetingHits)
            context.Queue.AppendHit(0, hit);

        ApplyAndFreeAnimals(context);
    }

    /// <summary>Notes that the frame of an animal was hit.</summary>
    public void MarkAnimalReceivedDamage(Coords coords, int tileId, HitWaitParams? hitWaitParams) =>
        _hidingAnimals.Add(coords, tileId, hitWaitParams);

    private static Match FindLongest(MatchSet matches)
    {
        Match longest = default;
        foreach (Match match in matches)
        {
            if (match.Length > longest.Length)
                longest = match;
        }

        return longest;
    }

    private static ActionAnimateMatches FormMatchesAnimationAction(
        SimulationContext context,
        SpecialTileCalculationResult plan,
        MatchSet matches,
        bool isInputMatch)
    {
        List<ActionAnimateMatches.BoostConvergeEvent> convergeEvents = [];
        CoordsSet formationCoordsFilter = new();

        foreach (Coords target in plan.CoordsToSpawn)
        {
            if (plan.GetFormationCoords(target) is not { Count: > 0 } formation)
                continue;

            Coords[] sources = [.. formation];
            Array.Sort(sources, (a, b) => (a - target).SqrMagnitude.CompareTo((b - target).SqrMagnitude));
            convergeEvents.Add(new ActionAnimateMatches.BoostConvergeEvent(target, sources));
            formationCoordsFilter.UnionWith(sources);
        }

        return new ActionAnimateMatches(
            context.Grid,
            convergeEvents,
            formationCoordsFilter,
            matches,
            context.GoalSystem,
            context.ReactionHandler,
            isInputMatch);
    }

    // The second and later waves of a whirlpool wait as well.
    private static bool IsTargetingHit(Hit hit) => hit.DamageSource.IsAnyOf(DamageSource.TargetingMechanics)
        || hit.BoostInfo is WhirlpoolInfo { WaveIndex: > 0 };

    // A tile may have moved on since the hit was made, or have left the board.
    private static Cell? FindTarget(Grid grid, Hit hit) => hit is Hit<Tile> { Target: { } tile }
        ? grid.FindCellByTileId(tile.Id)
        : ((Hit<Cell>)hit).Target;

    private static void ReportHitToCells(Grid grid, Cell cell)
    {
        IReadOnlySet<Cell> covered = cell.GetMainCellReference(out _).ReferencedCells;
        if (covered.Count == 0)
        {
            grid.ReportHitToCell(cell);
            return;
        }

        foreach (Cell part in covered)
            grid.ReportHitToCell(part);
    }

    private bool ApplyAndFreeAnimals(SimulationContext context)
    {
        bool isAnythingHit = ApplyDamageToCells(context);
        _hidingAnimals.HandleAnimals(context);
        return isAnythingHit;
    }

    private bool ApplyBatch(SimulationContext context, List<Hit> hits)
    {
        HitOrder.SortHits(hits);

        bool isAnythingHit = false;
        TargetCounters counters = default;
        foreach (Hit hit in hits)
        {
            if (IsTargetingHit(hit) && !_targetingHits.Remove(hit) && !context.GoalSystem.HasCompletedGoals())
            {
                _targetingHits.Add(hit);
                continue;
            }

            Cell? cell = hit.DamageSource.IsAnyOf(DamageSource.TargetingMechanics)
                ? HitTargets.ChooseTarget(context, hit, ref counters)
                : FindTarget(context.Grid, hit);

            if (cell is null || !_hitFilter.ShouldHitBeFiltered(cell, hit))
                continue;

            isAnythingHit |= CellHits.TryApplySingleCellDamage(context, cell, hit);
            ReportHitToCells(context.Grid, cell);
        }

        return isAnythingHit;
    }
}
