using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Removes dead tiles and fires the boosters among them.
public sealed partial class PopSystem
{
    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        Queue? q,
        Queue? cellsToDamage,
        Cell cell,
        HitWaitParams? hitWaitParams,
        bool forceSkipDestroyAnim)
    {
        // Without a queue, what the death sets off for later sub-turns is lost.
        Pass pass = new(grid, reactionHandler, inputParams, goalSystem, q, cellsToDamage ?? new Queue(), Plan: null);
        KillTile(pass, cell, hitWaitParams, forceSkipDestroyAnim);
    }

    /// <summary>Applies the next hit that waited for the board to come to rest.</summary>
    public bool DamageEndTileAndCell(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        Queue q,
        Queue cellsToDamage)
    {
        if (q.GetEndHit(grid) is not { Target: { } tile } hit || grid.FindCellByTileId(tile.Id) is not { } cell)
            return false;

        bool skipsAnimation = goalSystem.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0
            || goalSystem.AreBeingCollectedByGameEvent(tile.Kind)
            || hit.DamageSource.IsAnyOf(DamageSource.ForceSkipDestroyAnim)
            || tile.IsBoost();
        Pass pass = new(grid, reactionHandler, inputParams, goalSystem, q, cellsToDamage, Plan: null);
        KillTile(pass, cell, hit.GetHitParams(), skipsAnimation);
        return true;
    }

    private void KillTile(in Pass pass, Cell cell, HitWaitParams? hitWaitParams, bool skipsDestroyAnim)
    {
        if (cell.Tile is not { } tile)
            return;

        tile.MarkAsDead();
        Queue? deathQueue =
            HandleTileDeath(pass, cell, tile, immuneTiles: null, busyTime: 1, hitWaitParams, skipsDestroyAnim);
        if (deathQueue is not { HasCellsToDamage: true })
            return;

        ApplyDueHits(pass with { CellsToDamageQueue = deathQueue, Plan = null });
        HandleAnimals(pass);
        pass.CellsToDamageQueue.Append(deathQueue);
    }

    /// <summary>Removes a dead tile from the board, and returns the hits that it triggers.</summary>
    private Queue? HandleTileDeath(
        in Pass pass,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        int busyTime,
        HitWaitParams? hitWaitParams,
        bool skipsDestroyAnim)
    {
        DamageSource source = hitWaitParams?.DamageSource ?? DamageSource.None;
        if (source == DamageSource.EndGame)
            _handler.AddAction(new ActionEndTurnCheckpoint());
        else if (!pass.GoalSystem.HasCompletedGoals())
            _levelAnalyticsReporter?.RegisterItemDestroyedOn(tile);

        if (!skipsDestroyAnim)
        {
            if (source == DamageSource.AutoMatch)
                _handler.AddAction(new ActionNotifyNearCellAboutMatch(cell.Coords, hitWaitParams));

            _handler.AddAction(new ActionVisualizeTileDestroy(cell.Coords, tile, hitWaitParams));
        }

        if (tile.IsAnyOf(TileState.InTransition))
            _handler.FinalHandleMovementAction(tile, cell.Coords);

        Queue? deathQueue = FireBooster(pass, cell, tile, immuneTiles, hitWaitParams);
        _handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));

        switch (tile.Speciality)
        {
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb
                or TileSpeciality.ColorBomb or TileSpeciality.DropItem:
                break;
            case TileSpeciality.Propeller:
                deathQueue = LaunchPropeller(pass, cell, tile, immuneTiles, hitWaitParams);
                break;
            default:
                cell.HardRemoveTile(busyTime, hitWaitParams);
                DefineTileKindOnDie(pass, cell, tile);
                pass.Queue?.AddBusyCell(cell);
                break;
        }

        if (cell.Tile is { Speciality: not TileSpeciality.Propeller })
            _handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));

        return deathQueue;
    }

    private Queue? FireBooster(
        in Pass pass,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams)
    {
        Queue? queue;
        switch (tile.Speciality)
        {
            case TileSpeciality.RowBreaker:
                queue = SpecialTileSystem.PopRowBreaker(immuneTiles, _handler, pass.Grid, cell, hitWaitParams);
                hitWaitParams = null;
                break;
            case TileSpeciality.ColumnBreaker:
                queue = SpecialTileSystem.PopColumnBreaker(immuneTiles, _handler, pass.Grid, cell, hitWaitParams);
                break;
            case TileSpeciality.Bomb:
                queue = SpecialTileSystem.PopSquareClearer(_handler, pass.Grid, cell, null, ClearedSquareRadius, hitWaitParams);
                break;
            case TileSpeciality.ColorBomb:
                queue = SpecialTileSystem.RemoveAllColorTiles(
                    null,
                    pass.InputParams,
                    _handler,
                    pass.Grid,
                    pass.GoalSystem,
                    _settleTileSystem,
                    cell,
                    pass.Grid.GetTopTileKinds(checkIfColorBombTargetable: true));
                break;
            case TileSpeciality.DynamiteBox:
                return SpecialTileSystem.DynamiteBlastAllTiles(_handler, pass.Grid, cell);
            default:
                return null;
        }

        ClearCell(pass, queue, cell, hitWaitParams);
        return queue;
    }

    private Queue LaunchPropeller(
        in Pass pass,
        Cell cell,
        Tile tile,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams)
    {
        bool noRealDamage = tile.Origin.CreatorType == Creator.ColorBombCombo
            || hitWaitParams?.DamageSource == DamageSource.RemoveColorTiles;

        Queue queue = new("Propeller");
        queue.Append(SpecialTileSystem.PopSmallCross(immuneTiles, _handler, pass.Grid, cell, noRealDamage, null));
        Queue flight = SpecialTileSystem.RemoveWithPropellerAttack(
            immuneTiles,
            _handler,
            tile.Id,
            cell.Coords,
            hitWaitParams,
            propellerComboIndex: -1);
        _handler.AddAction(new ActionTryIncrementSuperBoost(cell, null, hitWaitParams));
        ClearCell(pass, queue, cell, hitWaitParams);
        queue.Append(flight);
        return queue;
    }

    private void ClearCell(in Pass pass, Queue queue, Cell cell, HitWaitParams? hitWaitParams) =>
        SpecialTileSystemLogic.ClearAndBusyCell(
            queue,
            pass.InputParams,
            pass.Grid,
            pass.GoalSystem,
            cell,
            _handler,
            hitWaitParams,
            busyTime: 1,
            applyCellStateHit: false);
}
