using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>What the effects of boosters share.</summary>
public static partial class SpecialTileSystemLogic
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
}
