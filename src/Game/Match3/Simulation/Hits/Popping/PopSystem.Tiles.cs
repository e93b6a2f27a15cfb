/*
 * Applies a hit to a tile and carries out what follows when the tile dies. ApplySingleDamageToTile
 * first offers the hit to tiles that handle adjacent damage themselves, then takes a layer or hit
 * point. A survivor only reports its loss. A dead tile has its kind settled and its cells made
 * busy before Die removes it, hits the ground beneath and passes on the hits it triggers. Goals
 * are reduced along the way, and they also decide whether the destroy animation is shown.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Direct and adjacent damage to tiles.
public sealed partial class PopSystem
{
    /// <summary>
    /// Any of these layers in or next to a cell keeps its assist marker in place.
    /// </summary>
    private const CellState WatchedByAssist = CellState.BackOne | CellState.BackDouble | CellState.Ivy | CellState.Petal;

    private static bool IsUnderIceOrChain(Tile tile) =>
        tile.GetParam(TileParamEnum.IceLayerCount) > 0 || tile.GetParam(TileParamEnum.ChainLayerCount) > 0;

    // A cell loses its assist marker with a tile of an automatic match, unless a layer or blocker is left around it.
    private static bool CanRemoveAssistMarkerOnTileDeathIn(Grid grid, Coords coords, Tile dyingTile)
    {
        if (dyingTile.IsNoneOf(TileState.AutomatchProduct))
            return false;

        // Checks the cell and its eight neighbours: for (4,4), x and y both run from 3 to 5.
        // Coords off the grid are ignored. The dying tile does not count as a blocker, but layers
        // in its own cell do count.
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
    private static void KeepBusy(Queue queue, Cell mainCell, TileAsset asset)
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
                // Only the main cell is closed here, whereas the groups above close every cell
                // that the tile refers to.
                mainCell.IsBusy += 8;
                queue.AddBusyCell(mainCell);
                break;
            default:
                break;
        }
    }

    /// <summary>
    /// The time is added to what a cell already has, so a cell at 3 that gets 5 stays busy for 8.
    /// Each cell is also handed to the queue as busy.
    /// </summary>
    private static void MakeBusyCellGrid(Queue queue, Cell mainCell, int busyTime)
    {
        foreach (Cell cell in mainCell.ReferencedCells)
        {
            cell.IsBusy += busyTime;
            queue.AddBusyCell(cell);
        }
    }

    private static void ApplySingleDamageToTile(
        SimulationContext context,
        Cell mainCell,
        Cell cell,
        Coords coordsOffset,
        Tile tile,
        Hit hit,
        HitWaitParams hitWaitParams)
    {
        HitContext hitContext = new(mainCell, cell, coordsOffset, hit, hitWaitParams);
        // True means that the tile has dealt with the hit itself, so no hit point is taken.
        if (TryApplyAdjacentTileDamage(context, tile, hitContext))
            return;

        TileState removedLayer = tile.ReduceHitPoints();
        // Order matters in this chain: the death is registered only for a tile that reacts before
        // dying and is not sand. The result later suppresses the destroy animation, since the tile
        // is collected instead.
        bool isCollected = tile.OnBeforeDieReaction()
            && tile.Speciality != TileSpeciality.Sand
            && RegisterDeath(context, mainCell, tile, hitContext);

        if (!tile.IsDead)
        {
            // The tile lives on, so its cell stays occupied and the ground below is not hit.
            context.Handler.AddAction(new ActionRemoveHp(mainCell.Coords, tile, hitWaitParams));
            CountRemovedLayer(context, mainCell, tile, removedLayer, hitWaitParams);
            return;
        }

        if (CanRemoveAssistMarkerOnTileDeathIn(context.Grid, mainCell.Coords, tile))
        {
            mainCell.Remove(CellState.AssistMarker);
            context.Handler.AddAction(new ActionRemoveAssistMarker(mainCell.Coords));
        }

        CountRemovedLayer(context, mainCell, tile, removedLayer, hitWaitParams);
        // The kind must be settled before Die, which looks up goals by the tile's kind to choose
        // the animation.
        DefineTileKindOnDie(context, mainCell, tile);
        KeepBusy(context.Queue, mainCell, tile.Asset);
        Die(context, mainCell, tile, hit, hitWaitParams, isCollected);
    }

    /// <summary>
    /// Ice, chain and sand cover the tile, so false sends the hit on to the normal path, where the
    /// cover can be taken off.
    /// </summary>
    private static bool TryApplyAdjacentTileDamage(SimulationContext context, Tile tile, HitContext hitContext)
    {
        if (IsUnderIceOrChain(tile) || tile.IsAnyOf(TileState.SandMod))
            return false;

        // Tiles that count their own hits must survive the board's initial settling, or their goal would be unreachable.
        if (context.InputParams.InitialLoop)
            return tile.GetParam(TileParamEnum.AdjacentHp) > 0;

        return tile.TryApplyAdjacentDamage(context, hitContext);
    }

    /// <summary>
    /// A tile that goes into a forming booster is registered at the source coords given by the
    /// plan, and otherwise at its main cell.
    /// </summary>
    private static bool RegisterDeath(SimulationContext context, Cell mainCell, Tile tile, HitContext hitContext) =>
        context.ReactionHandler.RegisterTileShouldReactOnDie(
            context,
            new TileReactRecord(tile, context.FormingBoosters?.GetSourceCoordIfAny(mainCell.Coords) ?? mainCell.Coords)
            {
                HitWaitParams = hitContext.HitWaitParams,
                Skin = hitContext.Skin,
                CoordsOffset = hitContext.CoordsOffset,
            });

    /// <summary>
    /// None means that the hit removed no layer, so there is neither a goal to reduce nor an action
    /// to show.
    /// </summary>
    private static void CountRemovedLayer(SimulationContext context, Cell mainCell, Tile tile, TileState layer, HitWaitParams hitWaitParams)
    {
        if (layer == TileState.None)
            return;

        GoalType affectedGoal = context.GoalSystem.ReduceGoalOnModRemoveIfNeeded(layer);
        context.Handler.AddAction(new ActionRemoveState(tile.Id, mainCell.Coords, layer, hitWaitParams, affectedGoal));
    }

    private static void DefineTileKindOnDie(SimulationContext context, Cell cell, Tile tile)
    {
        if (tile.Kind == TileKinds.Undefined)
            TileHitReactionHandler.DefineTileKindOnDie(context, cell, tile);
    }

    /// <summary>
    /// Removes the tile first and only then hits the ground, because the ground is closed to direct
    /// hits while an ordinary tile stands on it. Hits set off by the death are applied at once, or
    /// appended to the shared queue for neighbour breakers.
    /// </summary>
    private static void Die(SimulationContext context, Cell mainCell, Tile tile, Hit hit, HitWaitParams hitWaitParams, bool isCollected)
    {
        bool isFormingBooster = context.FormingBoosters is not null && context.FormingBoosters.HashFormationCoord(mainCell.Coords);
        bool skipsAnimation = isCollected || SkipsDestroyAnim(context.GoalSystem, tile, hit.DamageSource, isFormingBooster);

        // The effects of boosters wait for their turn, so that chains of them do not pile up.
        bool isAppliedNow = !tile.Speciality.IsNeighbourBreaker();
        Queue? deathQueue = HandleTileDeath(
            context,
            mainCell,
            tile,
            hit.ImmuneTiles,
            hit.BusyWait,
            hitWaitParams,
            skipsAnimation);

        // A tile that is still in its cell after HandleTileDeath, such as a drop item, protects
        // the ground.
        if (!mainCell.HasTile() && tile.IsAffectingCellState(hit.DamageSource, isTileRemoved: false))
        {
            // The by-reference parameter needs a nullable variable; it is already filled, so no
            // second set of parameters is built.
            HitWaitParams? parameters = hitWaitParams;
            TryHitLayers(context, mainCell, hit, CellState.None, UnderTile, ref parameters);
        }

        if (deathQueue is not { HasCellsToDamage: true })
            return;

        if (isAppliedNow)
            ApplyNow(context, deathQueue);
        else
            context.CellsToDamageQueue.Append(deathQueue);
    }

    // A tile of a game event is shown as destroyed unless its colour is a goal as well.
    private static bool SkipsDestroyAnim(GoalsSystem goals, Tile tile, DamageSource source, bool isFormingBooster)
    {
        // For a tile collected by a game event, only an open goal skips the animation. A boost of
        // such a kind with no goal left is therefore still shown as destroyed.
        bool isWanted = goals.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0;
        if (goals.AreBeingCollectedByGameEvent(tile.Kind))
            return isWanted;

        return isWanted || isFormingBooster || source.IsAnyOf(DamageSource.ForceSkipDestroyAnim) || tile.IsBoost();
    }
}
