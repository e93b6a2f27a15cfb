using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Helpers shared by the booster effects.</summary>
public static class SpecialTileSystemLogic
{
    private static readonly ProcessValue<TileHitReactionHandler?> s_reactionHandler = new(null);

    public static void Init(TileHitReactionHandler reactionHandler) => s_reactionHandler.Value = reactionHandler;

    public static void Uninit() => s_reactionHandler.Value = null;

    /// <summary>Takes the tile off a cell and keeps the cell busy.</summary>
    public static void ClearAndBusyCell(
        Queue q,
        SimulationInputParams inputParams,
        Grid grid,
        GoalsSystem goalSystem,
        Cell? cell,
        IRootSimulationHandler handler,
        HitWaitParams? hitWaitParams,
        int busyTime,
        bool applyCellStateHit)
    {
        if (cell is null)
            return;

        if (cell.Tile is { } tile && s_reactionHandler.Value is { } reactionHandler)
        {
            if (!tile.IsDead)
                RemoveLivingTile(grid, cell, tile, reactionHandler, handler, hitWaitParams);

            if (applyCellStateHit
                && hitWaitParams is not null
                && tile.IsAffectingCellState(hitWaitParams.DamageSource, isTileRemoved: false))
            {
                PopSystem.TryApplyCellStateHit(
                    inputParams,
                    grid,
                    cell,
                    reactionHandler,
                    handler,
                    goalSystem,
                    allowIvyHit: false,
                    allowBackgroundHit: true,
                    hitWaitParams);
            }
        }

        if (busyTime > 0)
            q.AddBusyCell(cell);

        cell.HardRemoveTile(busyTime, hitWaitParams);
    }

    private static void RemoveLivingTile(
        Grid grid,
        Cell cell,
        Tile tile,
        TileHitReactionHandler reactionHandler,
        IRootSimulationHandler handler,
        HitWaitParams? hitWaitParams)
    {
        reactionHandler.RegisterTileShouldReactOnDie(grid, handler, hitWaitParams: null, cell.Coords, tile);

        if (tile.IsAnyOf(TileState.InTransition))
            handler.FinalHandleMovementAction(tile, cell.Coords);

        handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));
    }

    /// <summary>Hits every cell from a place to the edges of the board; nothing stops a line breaker.</summary>
    /// <param name="tileSpeciality">The booster that goes off, by which the rockets look.</param>
    public static Queue PopLineBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler handler,
        Grid grid,
        Coords coords,
        CardinalDirections cardinalDirections,
        TileSpeciality tileSpeciality,
        HitWaitParams? hitWaitParams)
    {
        Queue queue = new("PopLineBreaker");
        int id = EffectIds.Next();
        bool isHorizontal = cardinalDirections.IsAnyOf(CardinalDirections.E_W);
        DamageSource source = isHorizontal ? DamageSource.LineBreakerArrowHor : DamageSource.LineBreakerArrowVer;

        if (grid.TryGetCell(coords, out Cell? cell)
            && (cell.HasTile() || cell.HasMultiSizeCellReference() || cell.IsAnyOf(CellState.Ivy)))
        {
            LineBreakerInfo info = new(id, isHorizontal ? CardinalDirections.E : CardinalDirections.N, coords);
            queue.AppendHit(0, HitOn(cell, source, id, info, immuneTiles: immuneTiles));
        }

        Dictionary<CardinalDirections, int> distances = FlyToEdges(
            queue,
            grid,
            coords,
            cardinalDirections,
            new Rocket(id, source, immuneTiles, hitWaitParams?.HitDistance ?? 0));
        handler.AddAction(new ActionLinebreakers(coords, distances, tileSpeciality, id, hitWaitParams));
        return queue;
    }

    /// <summary>Creates a booster effect's hit on a cell.</summary>
    /// <param name="coords">Where the hit belongs, if not to the cell itself.</param>
    internal static Hit<Cell> HitOn(
        Cell cell,
        DamageSource source,
        int hitSourceUid = -1,
        IBoostInfo? boostInfo = null,
        TileKinds sourceKind = TileKinds.None,
        HashSet<Tile>? immuneTiles = null,
        int hitDistance = 0,
        int busyWait = 1,
        Coords? coords = null) => new(
            immuneTiles,
            cell,
            busyWait,
            source,
            boostInfo: boostInfo,
            sourceKind: sourceKind,
            coords: coords ?? cell.Coords,
            hitSourceUid: hitSourceUid,
            hitDistance: hitDistance);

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

        for (int step = 1; flying != CardinalDirections.None; step++)
        {
            foreach (CardinalDirections direction in flying.SplitIntoSingleDirections())
            {
                Coords coords = origin.GoSingleCardinalDirection(direction, step);
                if (grid.TryGetCell(coords, out Cell? cell))
                {
                    queue.AppendHit(0, HitOn(
                        cell,
                        rocket.Source,
                        rocket.Id,
                        new LineBreakerInfo(rocket.Id, direction, origin),
                        immuneTiles: rocket.ImmuneTiles,
                        hitDistance: rocket.StartDistance + step));
                }
                else if (grid.IsOutsideGridBounds(coords.X, coords.Y))
                {
                    distances.Add(direction, step);
                    flying &= ~direction;
                }
            }
        }

        return distances;
    }

    private readonly record struct Rocket(int Id, DamageSource Source, HashSet<Tile>? ImmuneTiles, int StartDistance);
}
