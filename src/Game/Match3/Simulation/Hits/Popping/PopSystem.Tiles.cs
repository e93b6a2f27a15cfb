using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Direct and adjacent damage to tiles.
public sealed partial class PopSystem
{
    private const CellState WatchedByAssist = CellState.BackOne | CellState.BackDouble | CellState.Ivy | CellState.Petal;

    private static bool IsUnderIceOrChain(Tile tile) =>
        tile.GetParam(TileParamEnum.IceLayerCount) > 0 || tile.GetParam(TileParamEnum.ChainLayerCount) > 0;

    // A cell loses its assist marker with a tile of an automatic match, unless a layer or blocker is left around it.
    private static bool CanRemoveAssistMarkerOnTileDeathIn(Grid grid, Coords coords, Tile dyingTile)
    {
        if (dyingTile.IsNoneOf(TileState.AutomatchProduct))
            return false;

        for (int x = coords.X - 1; x <= coords.X + 1; x++)
        {
            for (int y = coords.Y - 1; y <= coords.Y + 1; y++)
            {
                if (grid.TryGetCell(new Coords(x, y), out Cell? cell)
                    && (cell.IsAnyOf(WatchedByAssist)
                        || (cell.Tile is { } tile && tile != dyingTile && tile.IsBlocker())))
                    return false;
            }
        }

        return true;
    }

    // How long what is left of a large or slow tile keeps its cells closed.
    private static void KeepBusy(Queue? queue, Cell mainCell, TileAsset asset)
    {
        switch (asset)
        {
            case TileAsset.Squid or TileAsset.Bowling or TileAsset.Bush or TileAsset.Safe or TileAsset.IceBar
                or TileAsset.DynamiteBox or TileAsset.GiantPinata or TileAsset.MetalBar or TileAsset.Shelf
                or TileAsset.JellyFish or TileAsset.GoldenScarab or TileAsset.BigMonkey:
                MakeBusyCellGrid(queue, mainCell, 5);
                break;
            case TileAsset.Toad or TileAsset.MagicHat or TileAsset.Gondola or TileAsset.FireWorks or TileAsset.SlotMachine:
                MakeBusyCellGrid(queue, mainCell, 15);
                break;
            case TileAsset.Sheep or TileAsset.Monkey:
                mainCell.IsBusy += 8;
                queue?.AddBusyCell(mainCell);
                break;
            default:
                break;
        }
    }

    private static void MakeBusyCellGrid(Queue? queue, Cell mainCell, int busyTime)
    {
        foreach (Cell cell in mainCell.ReferencedCells)
        {
            cell.IsBusy += busyTime;
            queue?.AddBusyCell(cell);
        }
    }

    private void ApplySingleDamageToTile(
        in Pass pass,
        Cell mainCell,
        Cell cell,
        Coords coordsOffset,
        Tile tile,
        Hit hit,
        HitWaitParams hitWaitParams)
    {
        HitContext hitContext = new(mainCell, cell, mainCell.Coords, coordsOffset, hit, hitWaitParams, skin: null);
        if (TryApplyAdjacentTileDamage(pass, tile, hitContext))
            return;

        TileState removedLayer = tile.ReduceHitPoints();
        bool isCollected = tile.OnBeforeDieReaction()
            && tile.Speciality != TileSpeciality.Sand
            && RegisterDeath(pass, mainCell, tile, hitContext);

        if (!tile.IsDead)
        {
            _handler.AddAction(new ActionRemoveHp(mainCell.Coords, tile, hitWaitParams));
            CountRemovedLayer(pass, mainCell, tile, removedLayer, hitWaitParams);
            return;
        }

        if (CanRemoveAssistMarkerOnTileDeathIn(pass.Grid, mainCell.Coords, tile))
        {
            mainCell.Remove(CellState.AssistMarker);
            _handler.AddAction(new ActionRemoveAssistMarker(mainCell.Coords));
        }

        CountRemovedLayer(pass, mainCell, tile, removedLayer, hitWaitParams);
        DefineTileKindOnDie(pass, mainCell, tile);
        KeepBusy(pass.Queue, mainCell, tile.Asset);
        Die(pass, mainCell, tile, hit, hitWaitParams, isCollected);
    }

    private bool TryApplyAdjacentTileDamage(in Pass pass, Tile tile, HitContext hitContext)
    {
        if (IsUnderIceOrChain(tile) || tile.IsAnyOf(TileState.SandMod))
            return false;

        // Tiles that count their own hits must survive the board's initial settling, or their goal would be unreachable.
        if (pass.InputParams.InitialLoop)
            return tile.GetParam(TileParamEnum.AdjacentHp) > 0;

        SimulationContext context = new(
            pass.Grid,
            pass.InputParams,
            _handler,
            this,
            SpawnSystem,
            _settleTileSystem,
            pass.Queue,
            pass.ReactionHandler,
            pass.GoalSystem,
            pass.CellsToDamageQueue);
        return tile.TryApplyAdjacentDamage(context, hitContext);
    }

    private bool RegisterDeath(in Pass pass, Cell mainCell, Tile tile, HitContext hitContext) =>
        pass.ReactionHandler.RegisterTileShouldReactOnDie(
            pass.Grid,
            _handler,
            hitContext.HitWaitParams,
            pass.Plan?.GetSourceCoordIfAny(mainCell.Coords) ?? mainCell.Coords,
            tile,
            hitContext.Skin,
            hitContext.CoordsOffset);

    private void CountRemovedLayer(in Pass pass, Cell mainCell, Tile tile, TileState layer, HitWaitParams hitWaitParams)
    {
        if (layer == TileState.None)
            return;

        GoalType affectedGoal = pass.GoalSystem.ReduceGoalOnModRemoveIfNeeded(layer);
        _handler.AddAction(new ActionRemoveState(tile.Id, mainCell.Coords, layer, hitWaitParams, affectedGoal));
    }

    private void DefineTileKindOnDie(in Pass pass, Cell cell, Tile tile)
    {
        if (tile.Kind == TileKinds.Undefined)
            TileHitReactionHandler.DefineTileKindOnDie(_handler, tile, pass.InputParams.UsedKinds, cell, pass.Grid);
    }

    private void Die(in Pass pass, Cell mainCell, Tile tile, Hit hit, HitWaitParams hitWaitParams, bool isCollected)
    {
        bool isFormingBooster = pass.Plan is not null && pass.Plan.HashFormationCoord(mainCell.Coords);
        bool skipsAnimation = isCollected || SkipsDestroyAnim(pass.GoalSystem, tile, hit.DamageSource, isFormingBooster);

        // The effects of boosters wait for their turn, so that chains of them do not pile up.
        bool isAppliedNow = !tile.Speciality.IsNeighbourBreaker();
        Queue? deathQueue = HandleTileDeath(
            pass,
            mainCell,
            tile,
            hit.ImmuneTiles,
            hit.BusyWait,
            hitWaitParams,
            skipsAnimation);

        if (!mainCell.HasTile() && tile.IsAffectingCellState(hit.DamageSource, isTileRemoved: false))
        {
            HitWaitParams? parameters = hitWaitParams;
            TryHitLayers(pass, mainCell, hit, CellState.None, UnderTile, ref parameters);
        }

        if (deathQueue is not { HasCellsToDamage: true })
            return;

        if (isAppliedNow)
            ApplyNow(pass, deathQueue);
        else
            pass.CellsToDamageQueue.Append(deathQueue);
    }

    // A tile of a game event is shown as destroyed unless its colour is a goal as well.
    private static bool SkipsDestroyAnim(GoalsSystem goals, Tile tile, DamageSource source, bool isFormingBooster)
    {
        bool isWanted = goals.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0;
        if (goals.AreBeingCollectedByGameEvent(tile.Kind))
            return isWanted;

        return isWanted || isFormingBooster || source.IsAnyOf(DamageSource.ForceSkipDestroyAnim) || tile.IsBoost();
    }
}
