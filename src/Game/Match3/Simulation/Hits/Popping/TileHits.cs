/*
 * Turns one hit on a tile into a lost layer, lost hit points or a death. ApplySingleDamageToTile
 * first lets a tile that counts its own hits answer, then reduces hit points and stops there if
 * the tile survives. A dead tile may free its cell of the assist marker, keeps cells busy and goes
 * to Die, which has TileDeaths remove it and passes on the hits that follow. PopSystem.KillTile
 * bypasses hit points, so it calls CountLayersLeft to let the goals see the layers.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>What a hit does to a tile: its layers, its hit points, and its own answer.</summary>
internal static class TileHits
{
    /// <summary>
    /// CountLayersLeft checks each entry separately, so a tile with both chain and ice can reduce
    /// two goals.
    /// </summary>
    private static readonly TileState[] s_countedLayers =
        [TileState.ChainMod, TileState.IceCubeMod, TileState.VaseMod, TileState.SandMod];

    private const CellState WatchedByAssist = CellState.BackOne | CellState.BackDouble | CellState.Ivy | CellState.Petal;

    public static bool IsUnderIceOrChain(Tile tile) =>
        tile.GetParam(TileParamEnum.IceLayerCount) > 0 || tile.GetParam(TileParamEnum.ChainLayerCount) > 0;

    public static void ApplySingleDamageToTile(SimulationContext context, Tile tile, HitContext hitContext)
    {
        // True means the hit is used up, even when it did no damage, so no hit points may be taken
        // after it.
        if (TryApplyAdjacentTileDamage(context, tile, hitContext))
            return;

        Cell mainCell = hitContext.MainCell;
        TileState removedLayer = tile.ReduceHitPoints();
        // The order matters: RegisterDeath has a side effect and runs only when the tile reacts
        // before dying and is not sand. Its result later suppresses the destroy animation.
        bool isCollected = tile.OnBeforeDieReaction()
            && tile.Speciality != TileSpeciality.Sand
            && RegisterDeath(context, tile, hitContext);

        if (!tile.IsDead)
        {
            // The survivor's path: a removed layer is still counted, but the cell, its marker and
            // its busy time stay untouched.
            context.Handler.AddAction(new ActionRemoveHp(mainCell.Coords, tile, hitContext.HitWaitParams));
            CountRemovedLayer(context, tile, removedLayer, hitContext);
            return;
        }

        if (CanRemoveAssistMarkerOnTileDeathIn(context.Grid, mainCell.Coords, tile))
        {
            mainCell.Remove(CellState.AssistMarker);
            context.Handler.AddAction(new ActionRemoveAssistMarker(mainCell.Coords));
        }

        CountRemovedLayer(context, tile, removedLayer, hitContext);
        DefineTileKindOnDie(context, mainCell, tile);
        KeepBusy(context.Queue, mainCell, tile.Asset);
        Die(context, tile, hitContext, isCollected);
    }

    /// <summary>Counts the layers that a tile takes with it when it leaves the board at once, for their goals.</summary>
    public static void CountLayersLeft(SimulationContext context, Tile tile, Coords coords, HitWaitParams? hitWaitParams)
    {
        foreach (TileState layer in s_countedLayers)
        {
            // The goal is reduced only if the tile has the layer, and the action is added only if
            // a goal was affected. CountRemovedLayer differs: it adds its action even for
            // GoalType.None.
            if (tile.IsAnyOf(layer) && context.GoalSystem.ReduceGoalOnModRemoveIfNeeded(layer) is var goal and not GoalType.None)
                context.Handler.AddAction(new ActionRemoveState(tile.Id, coords, layer, hitWaitParams, goal));
        }
    }

    public static void DefineTileKindOnDie(SimulationContext context, Cell cell, Tile tile)
    {
        // Tiles whose kind is already known keep it.
        if (tile.Kind == TileKinds.Undefined)
            TileHitReactionHandler.DefineTileKindOnDie(context, cell, tile);
    }

    // A cell loses its assist marker with a tile of an automatic match, unless a layer or blocker is left around it.
    private static bool CanRemoveAssistMarkerOnTileDeathIn(Grid grid, Coords coords, Tile dyingTile)
    {
        if (dyingTile.IsNoneOf(TileState.AutomatchProduct))
            return false;

        // Checks the 3 by 3 block around the cell, itself included: for (4, 4), x and y run from 3
        // to 5. Coordinates off the board are skipped. The dying tile does not count as a blocker,
        // but the layers of its own cell do count.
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
        if (TileCatalog.Find(asset) is not { } definition)
            return;

        if (definition.CoveredBusyTurns > 0)
            MakeBusyCellGrid(queue, mainCell, definition.CoveredBusyTurns);

        if (definition.BusyTurns <= 0)
            return;

        // Adds to the time left instead of replacing it: a cell at 1 with 2 more turns reaches 3
        // and needs three calls of Queue.Shift to open.
        mainCell.IsBusy += definition.BusyTurns;
        queue.AddBusyCell(mainCell);
    }

    private static void MakeBusyCellGrid(Queue queue, Cell mainCell, int busyTime)
    {
        foreach (Cell cell in mainCell.ReferencedCells)
        {
            cell.IsBusy += busyTime;
            queue.AddBusyCell(cell);
        }
    }

    /// <summary>
    /// Tells whether the tile dealt with the hit itself. During the initial loop a tile with
    /// AdjacentHp above 0 swallows the hit unharmed, while armoured tiles still lose armour,
    /// because that check comes first.
    /// </summary>
    private static bool TryApplyAdjacentTileDamage(SimulationContext context, Tile tile, HitContext hitContext)
    {
        // Armour takes the hit before what it covers.
        if (tile.HasAnyArmor() || tile.IsAnyOf(TileState.SandMod))
            return false;

        // Tiles that count their own hits must survive the board's initial settling, or their goal would be unreachable.
        if (context.InputParams.InitialLoop)
            return tile.GetParam(TileParamEnum.AdjacentHp) > 0;

        return tile.TryApplyAdjacentDamage(context, hitContext);
    }

    private static bool RegisterDeath(SimulationContext context, Tile tile, HitContext hitContext)
    {
        // While boosters form, the plan may give another source coordinate; without a plan or a
        // match in it, the hit's own is used.
        Coords coords = context.FormingBoosters?.GetSourceCoordIfAny(hitContext.Coords) ?? hitContext.Coords;
        return context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(tile, coords)
        {
            HitWaitParams = hitContext.HitWaitParams,
            Skin = hitContext.Skin,
            CoordsOffset = hitContext.CoordsOffset,
        });
    }

    private static void CountRemovedLayer(SimulationContext context, Tile tile, TileState layer, HitContext hitContext)
    {
        if (layer == TileState.None)
            return;

        GoalType affectedGoal = context.GoalSystem.ReduceGoalOnModRemoveIfNeeded(layer);
        context.Handler.AddAction(
            new ActionRemoveState(tile.Id, hitContext.Coords, layer, hitContext.HitWaitParams, affectedGoal));
    }

    /// <summary>
    /// Removes the tile first, then hits what lay beneath it, and last deals with the hits that its
    /// death caused.
    /// </summary>
    private static void Die(SimulationContext context, Tile tile, HitContext hitContext, bool isCollected)
    {
        Cell mainCell = hitContext.MainCell;
        Hit hit = hitContext.Hit;
        bool isFormingBooster = context.FormingBoosters?.HashFormationCoord(mainCell.Coords) ?? false;
        bool skipsAnimation = isCollected || SkipsDestroyAnim(context.GoalSystem, tile, hit.DamageSource, isFormingBooster);

        // The effects of boosters wait for their turn, so that chains of them do not pile up.
        bool isAppliedNow = !tile.Speciality.IsNeighbourBreaker();
        Queue? deathQueue = TileDeaths.HandleTileDeath(
            context,
            mainCell,
            tile,
            hit.ImmuneTiles,
            hit.BusyWait,
            hitContext.HitWaitParams,
            skipsAnimation);

        // The layers below are reached only once the cell is really empty, and only if this tile
        // lets such a source through.
        if (!mainCell.HasTile() && tile.IsAffectingCellState(hit.DamageSource, isTileRemoved: false))
        {
            // A local copy, because TryHitLayers takes the parameters by reference and may replace
            // them.
            HitWaitParams? parameters = hitContext.HitWaitParams;
            CellHits.TryHitLayers(context, mainCell, hit, CellState.None, CellHits.UnderTile, ref parameters);
        }

        if (deathQueue is not { HasCellsToDamage: true })
            return;

        if (isAppliedNow)
            CellHits.ApplyNow(context, deathQueue);
        else
            context.CellsToDamageQueue.Append(deathQueue);
    }

    // A tile of a game event is shown as destroyed unless its colour is a goal as well.
    private static bool SkipsDestroyAnim(GoalsSystem goals, Tile tile, DamageSource source, bool isFormingBooster)
    {
        bool isWanted = goals.GetLeftGoalCount(tile.Kind.ToGoalType()) > 0;
        // The goal alone decides for event tiles: with none left to collect, the animation plays
        // even if the tile is forming a booster or is a boost.
        if (goals.AreBeingCollectedByGameEvent(tile.Kind))
            return isWanted;

        return isWanted || isFormingBooster || source.IsAnyOf(DamageSource.ForceSkipDestroyAnim) || tile.IsBoost();
    }
}
