/*
 * Clears single cells and fires line breakers for the booster effects. ClearAndBusyCell reports
 * the death of a living tile, may pass the hit on to the state of the cell, and only then removes
 * the tile. PopLineBreaker changes no cell itself: it fills a queue with hits, using FlyToEdges
 * for the cells beyond the start, and records one action for the whole effect. The caller has to
 * process the returned queue.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Helpers shared by the booster effects.</summary>
public static class SpecialTileSystemLogic
{
    /// <summary>Takes the tile off a cell and keeps the cell busy.</summary>
    /// <param name="q">Takes the busy cell.</param>
    public static void ClearAndBusyCell(
        SimulationContext context,
        Queue q,
        Cell? cell,
        int busyTime,
        HitWaitParams? hitWaitParams = null,
        bool applyCellStateHit = false)
    {
        if (cell is null)
            return;

        // An empty cell skips the reports but is still made busy and passed to HardRemoveTile
        // below.
        if (cell.Tile is { } tile)
        {
            // A tile that is already dead is not reported again, so it causes no second reaction
            // or remove action.
            if (!tile.IsDead)
                RemoveLivingTile(context, cell, tile, hitWaitParams);

            // The damage source comes from hitWaitParams, so without them the cell state is left
            // alone even if the flag is set. This step applies to dead tiles too, and leaves ivy
            // out.
            if (applyCellStateHit
                && hitWaitParams is not null
                && tile.IsAffectingCellState(hitWaitParams.DamageSource, isTileRemoved: false))
                PopSystem.TryApplyCellStateHit(context, cell, allowIvyHit: false, allowBackgroundHit: true, hitWaitParams);
        }

        // With a busy time of zero the queue gets no busy cell, but the tile is still removed.
        if (busyTime > 0)
            q.AddBusyCell(cell);

        // Stays last, because the steps above work while the tile is still in its cell.
        cell.HardRemoveTile(busyTime, hitWaitParams);
    }

    /// <summary>
    /// Only registers and records the removal; the tile leaves the cell later, in ClearAndBusyCell.
    /// </summary>
    private static void RemoveLivingTile(SimulationContext context, Cell cell, Tile tile, HitWaitParams? hitWaitParams)
    {
        context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(tile, cell.Coords));

        // A tile still in transition has its movement concluded at this cell before its removal is
        // recorded.
        if (tile.IsAnyOf(TileState.InTransition))
            context.Handler.FinalHandleMovementAction(tile, cell.Coords);

        context.Handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));
    }

    /// <summary>Hits every cell from a place to the edges of the board; nothing stops a line breaker.</summary>
    /// <param name="tileSpeciality">The booster that goes off, by which the rockets look.</param>
    public static Queue PopLineBreaker(
        SimulationContext context,
        Coords coords,
        CardinalDirections cardinalDirections,
        TileSpeciality tileSpeciality,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null)
    {
        Queue queue = new("PopLineBreaker");
        // Shared by each hit, its boost info and the recorded action, so that they can be matched
        // as one effect.
        int id = EffectIds.Next();
        bool isHorizontal = cardinalDirections.IsAnyOf(CardinalDirections.E_W);
        DamageSource source = isHorizontal ? DamageSource.LineBreakerArrowHor : DamageSource.LineBreakerArrowVer;

        // A start without a tile, multi-size reference or ivy gets no hit, yet the rockets still
        // fly from it.
        if (context.Grid.TryGetCell(coords, out Cell? cell)
            && (cell.HasTile() || cell.HasMultiSizeCellReference() || cell.IsAnyOf(CellState.Ivy)))
        {
            queue.AppendHit(0, new Hit<Cell>(cell, source)
            {
                HitSourceUid = id,
                BoostInfo = new LineBreakerInfo(id, isHorizontal ? CardinalDirections.E : CardinalDirections.N, coords),
                ImmuneTiles = immuneTiles,
            });
        }

        // Hit distances continue from the given one, or from 0 without hitWaitParams: with 3, the
        // cells at steps 1 and 2 get 4 and 5.
        Dictionary<CardinalDirections, int> distances = FlyToEdges(
            queue,
            context.Grid,
            coords,
            cardinalDirections,
            new Rocket(id, source, immuneTiles, hitWaitParams?.HitDistance ?? 0));
        context.Handler.AddAction(new ActionLinebreakers(coords, distances, tileSpeciality, id, hitWaitParams));
        return queue;
    }

    /// <summary>Advances all rockets together and returns how many steps each takes to leave the board.</summary>
    private static Dictionary<CardinalDirections, int> FlyToEdges(
        Queue queue,
        Grid grid,
        Coords origin,
        CardinalDirections directions,
        Rocket rocket)
    {
        Dictionary<CardinalDirections, int> distances = new(4);
        CardinalDirections flying = directions & CardinalDirections.N_E_S_W;

        // Starts at 1 because the caller handles the origin itself. Each round moves all remaining
        // rockets by one cell, so nearer cells are queued before farther ones.
        for (int step = 1; flying != CardinalDirections.None; step++)
        {
            foreach (CardinalDirections direction in flying.SplitIntoSingleDirections())
            {
                Coords coords = origin.GoSingleCardinalDirection(direction, step);
                if (grid.TryGetCell(coords, out Cell? cell))
                {
                    queue.AppendHit(0, new Hit<Cell>(cell, rocket.Source)
                    {
                        HitSourceUid = rocket.Id,
                        BoostInfo = new LineBreakerInfo(rocket.Id, direction, origin),
                        ImmuneTiles = rocket.ImmuneTiles,
                        HitDistance = rocket.StartDistance + step,
                    });
                }
                else if (grid.IsOutsideGridBounds(coords.X, coords.Y))
                {
                    // Only leaving the bounds ends a flight; a missing cell inside them is
                    // skipped. A rocket that starts at the edge and flies outward gets distance 1.
                    distances.Add(direction, step);
                    flying &= ~direction;
                }
            }
        }

        return distances;
    }

    private readonly record struct Rocket(int Id, DamageSource Source, HashSet<Tile>? ImmuneTiles, int StartDistance);
}
