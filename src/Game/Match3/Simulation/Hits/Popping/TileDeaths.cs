/*
 * Takes a dead tile off the board and collects the hits its death sets off. HandleTileDeath
 * reports the death, queues the visual actions, lets FireBooster or LaunchPropeller build a queue
 * of hits, and empties the cell. That queue is returned, not applied: PopSystem.KillTile and
 * TileHits.Die decide when its hits land. Null means that the tile triggers nothing. The tile must
 * already be marked dead by the caller, as nothing here does it.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Removes dead tiles from the board and fires the boosters among them.</summary>
internal static class TileDeaths
{
    /// <summary>Removes a dead tile from the board, and returns the hits that it triggers.</summary>
    public static Queue? HandleTileDeath(
        SimulationContext context,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        int busyTime,
        HitWaitParams? hitWaitParams,
        bool skipsDestroyAnim)
    {
        DamageSource source = hitWaitParams?.DamageSource ?? DamageSource.None;
        // An end-game death adds a checkpoint and is not reported to analytics; other deaths are
        // reported only while goals are still open.
        if (source == DamageSource.EndGame)
            context.Handler.AddAction(new ActionEndTurnCheckpoint());
        else if (!context.GoalSystem.HasCompletedGoals())
            context.LevelAnalyticsReporter?.RegisterItemDestroyedOn(tile);

        if (!skipsDestroyAnim)
        {
            if (source == DamageSource.AutoMatch)
                context.Handler.AddAction(new ActionNotifyNearCellAboutMatch(cell.Coords, hitWaitParams));

            context.Handler.AddAction(new ActionVisualizeTileDestroy(cell.Coords, tile, hitWaitParams));
        }

        if (tile.IsAnyOf(TileState.InTransition))
            context.Handler.FinalHandleMovementAction(tile, cell.Coords);

        // Returns null for a propeller, so the assignment in the switch below loses no hits.
        Queue? deathQueue = FireBooster(context, cell, tile, immuneTiles, hitWaitParams);
        context.Handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));

        switch (tile.Speciality)
        {
            // FireBooster has already cleared the cell of the breakers and bombs listed here, so
            // they must not be removed again.
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb
                or TileSpeciality.ColorBomb or TileSpeciality.DropItem:
                break;
            case TileSpeciality.Propeller:
                deathQueue = LaunchPropeller(context, cell, tile, immuneTiles, hitWaitParams);
                break;
            // Dynamite boxes come here too and keep the queue from FireBooster. Only this branch
            // uses busyTime; boosters and propellers pass 1. The cell must be registered with the
            // queue, because Queue.Shift counts down only the cells it holds.
            default:
                cell.HardRemoveTile(busyTime, hitWaitParams);
                TileHits.DefineTileKindOnDie(context, cell, tile);
                context.Queue.AddBusyCell(cell);
                break;
        }

        if (cell.Tile is { Speciality: not TileSpeciality.Propeller })
            context.Handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));

        return deathQueue;
    }

    private static Queue? FireBooster(
        SimulationContext context,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams)
    {
        Queue? queue;
        switch (tile.Speciality)
        {
            case TileSpeciality.RowBreaker:
                queue = SpecialTileSystem.PopRowBreaker(context, cell, immuneTiles, hitWaitParams);
                hitWaitParams = null;
                break;
            case TileSpeciality.ColumnBreaker:
                queue = SpecialTileSystem.PopColumnBreaker(context, cell, immuneTiles, hitWaitParams);
                break;
            case TileSpeciality.Bomb:
                queue = SpecialTileSystem.PopSquareClearer(context, cell, CellHits.ClearedSquareRadius, hitWaitParams);
                break;
            case TileSpeciality.ColorBomb:
                queue = SpecialTileSystem.RemoveAllColorTiles(
                    context,
                    cell,
                    context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true));
                break;
            // Returns early, skipping ClearAndBusyCell, because the default branch of
            // HandleTileDeath removes the box.
            case TileSpeciality.DynamiteBox:
                return SpecialTileSystem.DynamiteBlastAllTiles(context, cell);
            default:
                return null;
        }

        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, cell, busyTime: 1, hitWaitParams);
        return queue;
    }

    /// <summary>
    /// Builds both the cross and the flight before the cell is cleared, then merges them, so the
    /// caller receives one queue.
    /// </summary>
    private static Queue LaunchPropeller(
        SimulationContext context,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams)
    {
        // Affects only the small cross; the flight is not told of it. Without wait parameters,
        // only the tile's creator decides.
        bool noRealDamage = tile.Origin.CreatorType == Creator.ColorBombCombo
            || hitWaitParams?.DamageSource == DamageSource.RemoveColorTiles;

        Queue queue = new("Propeller");
        queue.Append(SpecialTileSystem.PopSmallCross(context, cell, immuneTiles, noRealDamage));
        Queue flight = SpecialTileSystem.RemoveWithPropellerAttack(
            context,
            cell,
            immuneTiles,
            hitWaitParams);
        // Added here, before the cell is cleared, since HandleTileDeath leaves propellers out of
        // its own increment.
        context.Handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, cell, busyTime: 1, hitWaitParams);
        queue.Append(flight);
        return queue;
    }
}
