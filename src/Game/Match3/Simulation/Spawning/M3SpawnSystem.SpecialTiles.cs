/*
 * Turns the calculated special tiles into tiles on the board. For each place, the tile already
 * there is removed and its death registered for reactions, then the new tile is added and a spawn
 * action queued. The same HitWaitParams go to both halves, so removal and spawn carry the same
 * source and place.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Spawning;

public sealed partial class M3SpawnSystem
{
    /// <summary>Puts the boosters that matches have formed onto the board; false when there are none.</summary>
    public bool SpawnPendingSpecialTiles(
        IRootSimulationHandler handler,
        Grid grid,
        TileHitReactionHandler reactionHandler,
        SpecialTileCalculationResult specialTileCalculationResult,
        bool inputMatches)
    {
        if (specialTileCalculationResult.IsEmpty())
            return false;

        DamageSource source = inputMatches ? DamageSource.InputMatch : DamageSource.AutoMatch;
        foreach (Coords coords in specialTileCalculationResult.CoordsToSpawn)
        {
            // Places without a tile to spawn or outside the grid are skipped, yet the method still
            // returns true.
            if (specialTileCalculationResult.GetTileToSpawn(coords) is not { } tile || !grid.TryGetCell(coords, out Cell? cell))
                continue;

            HitWaitParams hitWaitParams = new(coords, source, sourceCoords: default);
            if (cell.Tile is { } oldTile)
                RemoveOldTile(handler, grid, reactionHandler, cell, oldTile, hitWaitParams);

            cell.AddTile(tile);
            _levelAnalyticsReporter?.RegisterPowerUpCreatedDuringGame();
            handler.AddAction(new ActionSpawn(coords, tile, hitWaitParams, GoalType.None));
        }

        return true;
    }

    private static void RemoveOldTile(
        IRootSimulationHandler handler,
        Grid grid,
        TileHitReactionHandler reactionHandler,
        Cell cell,
        Tile oldTile,
        HitWaitParams hitWaitParams)
    {
        // The cell is emptied before the new tile is added; later steps therefore use the oldTile
        // argument, not the cell.
        cell.HardRemoveTile(busyTime: 0, hitWaitParams);
        reactionHandler.RegisterTileShouldReactOnDie(grid, handler, hitWaitParams, cell.Coords, oldTile);

        handler.AddAction(new ActionNotifyNearCellAboutMatch(cell.Coords, hitWaitParams));
        handler.AddAction(new ActionVisualizeTileDestroy(cell.Coords, oldTile, hitWaitParams));
        // A tile replaced in mid-fall never comes to rest, so its movement is closed here, before
        // its removal is queued.
        if (oldTile.IsAnyOf(TileState.InTransition))
            handler.FinalHandleMovementAction(oldTile, cell.Coords);

        handler.AddAction(new ActionRemoveTile(cell.Coords, oldTile, hitWaitParams));
    }
}
