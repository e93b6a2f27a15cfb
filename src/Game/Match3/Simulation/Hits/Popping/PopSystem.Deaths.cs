/*
 * Takes dead tiles off the board and collects the hits that their deaths set off. HandleTileDeath
 * queues the actions in display order, lets FireBooster or LaunchPropeller build the follow-up
 * hits, and returns them for the caller to apply. KillTile is the direct way in: it marks the tile
 * dead, applies the follow-up hits and passes the rest to the context's queue.
 * DamageEndTileAndCell uses it for one waiting hit per call.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Removes dead tiles and fires the boosters among them.
public sealed partial class PopSystem
{
    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams, bool forceSkipDestroyAnim)
    {
        // An empty cell is left as it is, with no action queued.
        if (cell.Tile is not { } tile)
            return;

        tile.MarkAsDead();
        Queue? deathQueue =
            HandleTileDeath(context, cell, tile, immuneTiles: null, busyTime: 1, hitWaitParams, forceSkipDestroyAnim);
        if (deathQueue is not { HasCellsToDamage: true })
            return;

        // The follow-up hits run in a queue of their own and without forming boosters, so they are
        // not tied to a match that is being resolved. Hits still left in it afterwards move to the
        // shared queue, or they would be lost.
        ApplyDamageToCells(context with { CellsToDamageQueue = deathQueue, FormingBoosters = null });
        HandleAnimals(context);
        context.CellsToDamageQueue.Append(deathQueue);
    }

    /// <summary>Applies the next hit that waited for the board to come to rest.</summary>
    public bool DamageEndTileAndCell(SimulationContext context)
    {
        // The tile is looked up by its id, because it may have moved since the hit was queued.
        // False means that no hit is waiting, or that its tile is missing or no longer on the
        // grid.
        if (context.Queue.GetEndHit(context.Grid) is not { Target: { } tile } hit
            || context.Grid.FindCellByTileId(tile.Id) is not { } cell)
            return false;

        // Any one of these reasons is enough to leave out the destroy animation.
        bool skipsAnimation = context.GoalSystem.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0
            || context.GoalSystem.AreBeingCollectedByGameEvent(tile.Kind)
            || hit.DamageSource.IsAnyOf(DamageSource.ForceSkipDestroyAnim)
            || tile.IsBoost();
        KillTile(context, cell, hit.GetHitParams(), skipsAnimation);
        return true;
    }

    /// <summary>Removes a dead tile from the board, and returns the hits that it triggers.</summary>
    private static Queue? HandleTileDeath(
        SimulationContext context,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        int busyTime,
        HitWaitParams? hitWaitParams,
        bool skipsDestroyAnim)
    {
        DamageSource source = hitWaitParams?.DamageSource ?? DamageSource.None;
        // Tiles cleared by the end of the game, or after the goals are completed, are not reported
        // to analytics.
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

        // A tile that dies while moving has its movement closed first, ahead of the action that
        // removes it.
        if (tile.IsAnyOf(TileState.InTransition))
            context.Handler.FinalHandleMovementAction(tile, cell.Coords);

        Queue? deathQueue = FireBooster(context, cell, tile, immuneTiles, hitWaitParams);
        context.Handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));

        // FireBooster has already cleared the cells of breakers, bombs and color bombs, and a drop
        // item is not removed from its cell here. A dynamite box reaches the default case, since
        // FireBooster returns its blast without clearing the cell.
        switch (tile.Speciality)
        {
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb
                or TileSpeciality.ColorBomb or TileSpeciality.DropItem:
                break;
            case TileSpeciality.Propeller:
                deathQueue = LaunchPropeller(context, cell, tile, immuneTiles, hitWaitParams);
                break;
            default:
                cell.HardRemoveTile(busyTime, hitWaitParams);
                DefineTileKindOnDie(context, cell, tile);
                context.Queue.AddBusyCell(cell);
                break;
        }

        // This applies only if the cell still holds a tile after the switch. Propellers are left
        // out because LaunchPropeller queues the same action itself.
        if (cell.Tile is { Speciality: not TileSpeciality.Propeller })
            context.Handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));

        return deathQueue;
    }

    /// <summary>
    /// Builds the hits of a booster while it still stands in its cell, then clears the cell and
    /// makes it busy. Null means that the tile is not handled as a booster here.
    /// </summary>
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
                queue = SpecialTileSystem.PopSquareClearer(context, cell, ClearedSquareRadius, hitWaitParams);
                break;
            case TileSpeciality.ColorBomb:
                queue = SpecialTileSystem.RemoveAllColorTiles(
                    context,
                    cell,
                    context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true));
                break;
            case TileSpeciality.DynamiteBox:
                return SpecialTileSystem.DynamiteBlastAllTiles(context, cell);
            default:
                return null;
        }

        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, cell, busyTime: 1, hitWaitParams);
        return queue;
    }

    /// <summary>
    /// A propeller strikes a small cross around itself and then flies to a target. Both queues are
    /// built before its cell is cleared, and the flight is appended only after ClearAndBusyCell has
    /// received the queue with the cross.
    /// </summary>
    private static Queue LaunchPropeller(
        SimulationContext context,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams)
    {
        // A propeller made by a color bomb combo, or removed along with its colour, asks for a
        // cross without real damage.
        bool noRealDamage = tile.Origin.CreatorType == Creator.ColorBombCombo
            || hitWaitParams?.DamageSource == DamageSource.RemoveColorTiles;

        Queue queue = new("Propeller");
        queue.Append(SpecialTileSystem.PopSmallCross(context, cell, immuneTiles, noRealDamage));
        Queue flight = SpecialTileSystem.RemoveWithPropellerAttack(
            context,
            cell,
            immuneTiles,
            hitWaitParams);
        context.Handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, cell, busyTime: 1, hitWaitParams);
        queue.Append(flight);
        return queue;
    }
}
