using Tilewind.Core.Containers;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Turns new matches into hits.
public sealed partial class PopSystem
{
    private readonly Dictionary<Match, int> _matchesHitSourceUid = new(5);

    // All hits of one step share it, so that a goal can show how many came together.
    private readonly Dictionary<TileKinds, CoordsSet> _sameTileSetMatch = [];

    private int _matchHitSourceUid;

    /// <summary>Pops the matches of a sub-turn and applies the hits that are due; true when anything was hit.</summary>
    /// <param name="preferredCoords">The swapped cells, when the player made the matches.</param>
    public bool ProcessNewMatches(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        Queue queue,
        MatchSet? matches,
        IReadOnlyList<Coords>? preferredCoords,
        IRootSimulationHandler handler,
        FixedSizeQueue<int> lastSettledTileIdsQueue)
    {
        Pass pass = new(grid, reactionHandler, inputParams, goalSystem, queue, queue, Plan: null);
        if (matches is not { Count: > 0 })
            return ApplyAndFreeAnimals(pass);

        SpecialTileCalculationResult plan = SpecialTileCalculationResult.Spawn();
        bool isInputMatch = preferredCoords is { Count: > 0 };
        CalculateSpecialTilesSystem.CalculateSpecialTiles(
            plan,
            grid,
            matches,
            preferredCoords,
            needsVisualizedFormation: true,
            lastSettledTileIdsQueue);
        queue.Append(AddSimpleMatchesToQueue(grid, matches, plan, isInputMatch));

        Match longest = FindLongest(matches);
        bool isCorner = plan.ContainsCornerMatch(longest);
        handler.AddAction(new ActionMatchesSound(_matchesCounter, longest.Length, isCorner));
        _matchesCounter++;
        handler.AddAction(FormMatchesAnimationAction(grid, plan, matches, goalSystem, reactionHandler, isInputMatch));

        bool isAnythingHit = ApplyAndFreeAnimals(pass with { Plan = plan });
        if (!plan.IsEmpty())
            isAnythingHit |= SpawnSystem.SpawnPendingSpecialTiles(handler, grid, reactionHandler, plan, isInputMatch);

        plan.Release();
        return isAnythingHit;
    }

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
        Grid grid,
        SpecialTileCalculationResult plan,
        MatchSet matches,
        GoalsSystem goalSystem,
        TileHitReactionHandler reactionHandler,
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
            grid,
            convergeEvents,
            formationCoordsFilter,
            matches,
            goalSystem,
            reactionHandler,
            isInputMatch);
    }

    private bool ApplyAndFreeAnimals(in Pass pass)
    {
        bool isAnythingHit = ApplyDueHits(pass);
        HandleAnimals(pass);
        return isAnythingHit;
    }

    private Queue AddSimpleMatchesToQueue(
        Grid grid,
        MatchSet matches,
        SpecialTileCalculationResult plan,
        bool isInputMatch)
    {
        DamageSource damageSource = isInputMatch ? DamageSource.InputMatch : DamageSource.AutoMatch;
        Queue queue = new("AddSimpleMatchesToQueue");
        foreach (CoordsSet coords in _sameTileSetMatch.Values)
            coords.Clear();

        foreach (Match match in matches)
            AddMatch(queue, grid, match, plan.GetImmuneTilesForMatch(match), damageSource);

        _matchesHitSourceUid.Clear();
        return queue;
    }

    private void AddMatch(Queue queue, Grid grid, Match match, HashSet<Tile>? immuneTiles, DamageSource damageSource)
    {
        // Every hit of the match holds this very list, which is full before the first one lands.
        List<int> matchIds = new(match.Length);
        int hitSourceUid = GetMatchHitSourceUid(match);

        foreach (Coords coords in match)
        {
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            Tile? tile = cell.Tile;
            if (tile is not null && !IsUnderIceOrChain(tile))
                AddToSameTiles(tile.Kind, coords);

            Hit<Cell> hit = new(
                immuneTiles,
                cell,
                busyWait: 1,
                damageSource,
                sourceKind: tile?.Kind ?? TileKinds.None,
                automatchIds: matchIds,
                coords: coords,
                sameTileMatchSet: _sameTileSetMatch);
            queue.AppendHit(0, hit);

            if (tile is null)
                continue;

            CardinalDirections shape = match.GetMatchAdjacentShape(coords);
            if (hit.GetAdjacentHits(tile, grid, damageSource, shape, hitSourceUid) is { } adjacentHits)
            {
                foreach (Hit<Cell> adjacentHit in adjacentHits)
                    queue.AppendHit(0, adjacentHit);
            }

            if (tile.IsNoneOf(TileState.ZeroGravity))
                matchIds.Add(tile.Id);
        }
    }

    private void AddToSameTiles(TileKinds kind, Coords coords)
    {
        if (!_sameTileSetMatch.TryGetValue(kind, out CoordsSet? sameTiles))
        {
            sameTiles = new CoordsSet();
            _sameTileSetMatch.Add(kind, sameTiles);
        }

        sameTiles.Add(coords);
    }

    // Crossing matches count as one cause, so that a tile beside both is hit once.
    private int GetMatchHitSourceUid(Match match)
    {
        foreach ((Match other, int uid) in _matchesHitSourceUid)
        {
            if (other != match && other.AnyOverlap(match))
                return uid;
        }

        int newUid = _matchHitSourceUid++;
        _matchesHitSourceUid[match] = newUid;
        return newUid;
    }
}
