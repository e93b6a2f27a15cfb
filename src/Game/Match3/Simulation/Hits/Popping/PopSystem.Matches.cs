/*
 * Turns the matches of a sub-turn into queued hits, applies them and lets boosters form.
 * ProcessNewMatches first plans the boosters, because the plan supplies the immune tiles for the
 * hits and the coords for the animation. The hits of every match are queued before any is applied,
 * and the planned boosters spawn last. The sets of same-coloured tiles and the cause ids are
 * fields that AddSimpleMatchesToQueue resets, so matches are processed one batch at a time.
 */
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Turns new matches into hits.
public sealed partial class PopSystem
{
    /// <summary>
    /// Filled only while one batch is queued and cleared at its end, so matches share an id only
    /// within their batch.
    /// </summary>
    private readonly Dictionary<Match, int> _matchesHitSourceUid = new(5);

    // All hits of one step share it, so that a goal can show how many came together.
    private readonly Dictionary<TileKinds, CoordsSet> _sameTileSetMatch = [];

    /// <summary>
    /// The next free cause id. It is not reset between batches, so a new match does not repeat the
    /// id of an earlier one.
    /// </summary>
    private int _matchHitSourceUid;

    /// <summary>Pops the matches of a sub-turn and applies the hits that are due; true when anything was hit.</summary>
    /// <param name="preferredCoords">The swapped cells, when the player made the matches.</param>
    /// <param name="lastSettledTileIdsQueue">The tiles that came to rest last, where boosters form.</param>
    public bool ProcessNewMatches(
        SimulationContext context,
        MatchSet? matches,
        IReadOnlyList<Coords>? preferredCoords,
        FixedSizeQueue<int> lastSettledTileIdsQueue)
    {
        // Hits from earlier steps may be due even when there is no new match, so they are applied
        // and animals are handled all the same.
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
        context.Queue.Append(AddSimpleMatchesToQueue(context.Grid, matches, plan, isInputMatch));

        Match longest = FindLongest(matches);
        bool isCorner = plan.ContainsCornerMatch(longest);
        context.Handler.AddAction(new ActionMatchesSound(_matchesCounter, longest.Length, isCorner));
        _matchesCounter++;
        context.Handler.AddAction(FormMatchesAnimationAction(context, plan, matches, isInputMatch));

        // Only this copy of the context knows the forming boosters, so the plan does not stay in
        // the caller's context.
        bool isAnythingHit = ApplyAndFreeAnimals(context with { FormingBoosters = plan });
        // The compound assignment does not short-circuit, so the boosters spawn even when a hit
        // has already landed.
        if (!plan.IsEmpty())
            isAnythingHit |= context.SpawnSystem.SpawnPendingSpecialTiles(context, plan, isInputMatch);

        // The plan must not be used after its release, so this comes after the spawning, its last
        // reader.
        plan.Release();
        return isAnythingHit;
    }

    /// <summary>
    /// On equal lengths the first match wins. The caller has already ruled out an empty set.
    /// </summary>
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
            // Nearest sources come first. For a target at (2,2), the squared distance of (3,2) is
            // 1 and that of (4,2) is 4, so (3,2) leads.
            Array.Sort(sources, (a, b) => (a - target).SqrMagnitude.CompareTo((b - target).SqrMagnitude));
            convergeEvents.Add(new ActionAnimateMatches.BoostConvergeEvent(target, sources));
            // Collects the sources of all boosters, so that the animation can tell converging
            // tiles from the rest of the matches.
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

    private bool ApplyAndFreeAnimals(SimulationContext context)
    {
        bool isAnythingHit = ApplyDamageToCells(context);
        HandleAnimals(context);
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
        // The sets are emptied but kept for reuse, so a kind from an earlier batch may have an
        // entry without coords.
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
            // Coords outside the grid are skipped.
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            Tile? tile = cell.Tile;
            // A match only strips a layer from a tile under ice or chain, so that tile is not
            // counted among those that came together.
            if (tile is not null && !IsUnderIceOrChain(tile))
                AddToSameTiles(tile.Kind, coords);

            Hit<Cell> hit = new(cell, damageSource)
            {
                ImmuneTiles = immuneTiles,
                SourceKind = tile?.Kind ?? TileKinds.None,
                MatchIds = matchIds,
                SameTileMatchSet = _sameTileSetMatch,
            };
            queue.AppendHit(0, hit);

            // A matched cell without a tile still gets its own hit, with None as the source kind,
            // but it sends nothing to its neighbours and adds no id.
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
        // If the first match gets id 7, a match crossing it also gets 7, and a separate one gets
        // 8. The filter then sees the adjacent hits of the first two as one cause.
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
