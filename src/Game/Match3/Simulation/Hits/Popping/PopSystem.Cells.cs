/*
 * Resolves one hit on one cell: its own layers come first, then its tile, then any extra effect
 * that the hit carries. TryApplySingleCellDamage runs these steps, and a layer that absorbs the
 * hit keeps it from the tile. TryApplyDirectDamageToCell decides which layers the hit may reach,
 * and TryHitLayers passes them on to TryApplyCellStateHit, which changes the cell and queues the
 * matching actions. The wait parameters of a hit are built on first need and handed along by
 * reference, so that its steps share one instance. New hits go back into the damage queue of the
 * pass.
 */
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Hits on backgrounds, walls, ivy and other cell states.
public sealed partial class PopSystem
{
    private const float ClearedSquareRadius = M3Constants.DefaultBombRadius;

    /// <summary>
    /// The layers that TryHitLayers treats as background; ivy is kept apart because it is tried
    /// first and absorbs a hit by itself.
    /// </summary>
    private const CellState UnderTile =
        CellState.BackOne | CellState.BackDouble | CellState.Petal | CellState.DestructibleWall;

    /// <summary>
    /// The sources that still reach the layers of a cell when it refuses direct damage but accepts
    /// drop item damage.
    /// </summary>
    private const DamageSource ReachingUnderDropItem = DamageSource.PowerUp
        | DamageSource.Skunk
        | DamageSource.FireWorks
        | DamageSource.Dynamite
        | DamageSource.Whirlpool
        | DamageSource.UsableBoost;

    /// <summary>Takes a layer from a cell: its ivy, or the ground and the walls that it has.</summary>
    public static bool TryApplyCellStateHit(
        SimulationInputParams inputParams,
        Grid grid,
        Cell cell,
        TileHitReactionHandler reactionHandler,
        IRootSimulationHandler handler,
        GoalsSystem goalsSystem,
        bool allowIvyHit,
        bool allowBackgroundHit,
        HitWaitParams? hitWaitParams)
    {
        // During the initial loop no cell loses a layer, so settling the board costs neither ivy
        // nor ground.
        if (inputParams.InitialLoop || cell.HasMultiSizeCellReferenceWithCellOverlay())
            return false;

        DamageSource source = hitWaitParams?.DamageSource ?? DamageSource.None;
        bool isIvyHit = allowIvyHit && cell.IsAnyOf(CellState.Ivy);
        bool isWallHit = allowBackgroundHit && cell.IsAnyOf(CellState.DestructibleWall);
        bool isBackgroundHit = allowBackgroundHit && (cell.IsBackState() || cell.IsPetal());

        // One failed check refuses the whole hit: a covered background also protects the wall in
        // the same cell. With a wall hit, walls must be left; without one, there must be ivy or
        // background to take. Nothing has been changed or reported up to this point.
        if ((isBackgroundHit && !IsBackgroundOpen(cell, source))
            || (isIvyHit && cell.IvyCount < 1)
            || (isWallHit ? !cell.HasDestructibleWall() : !isBackgroundHit && !isIvyHit)
            || source.IsAnyOf(DamageSource.TapOrSwap))
            return false;

        // Collectors, goals and the action come before the layers are reduced, since they are
        // given the cell and its state as they were when the hit arrived.
        reactionHandler.NotifyCollectorsOnCellOverlayDie(grid, handler, cell.Coords, cell.State, hitWaitParams);
        GoalType affectedGoal = goalsSystem.ReduceGoalOnCellBackgroundDamageIfNeeded(cell);
        handler.AddAction(new ActionRemoveBackgroundHp(cell, affectedGoal, isIvyHit, hitWaitParams));

        if (isBackgroundHit)
            cell.HitBackground();

        if (isWallHit)
            HitWalls(cell, handler, goalsSystem, hitWaitParams, source);

        if (isIvyHit)
            HitIvy(grid, cell, reactionHandler, handler, goalsSystem, hitWaitParams);

        return true;
    }

    /// <summary>
    /// Tells whether the ground can be reached. It needs a layer left, no living large tile above
    /// it, and no ice or chain on the cell's own tile.
    /// </summary>
    private static bool IsBackgroundOpen(Cell cell, DamageSource source)
    {
        if (cell.BackgroundCount < 1)
            return false;

        // Only the main cell of a large tile holds the tile, so its other cells must look there to
        // learn whether it still lives.
        bool isUnderLargeTile = cell.HasMultiSizeCellReferenceWithMultiSizeTile()
            && cell.GetMainCellReference(out _).Tile is { IsDead: false };
        if (isUnderLargeTile || (cell.Tile is { } tile && IsUnderIceOrChain(tile)))
            return false;

        // Under an ice or metal bar the ground is closed to dynamite and whirlpools alone; other
        // sources pass.
        return cell.IsNoneOf(CellState.IceBar | CellState.MetalBar)
            || source is not (DamageSource.Dynamite or DamageSource.Whirlpool);
    }

    private static void HitWalls(
        Cell cell,
        IRootSimulationHandler handler,
        GoalsSystem goalsSystem,
        HitWaitParams? hitWaitParams,
        DamageSource source)
    {
        cell.HitDestructibleWalls(source);
        // The count is read after the hit. With two walls and one taken, the action carries 1 and
        // the goal stays; when the last one goes, the action carries 0 and the goal drops once.
        int left = cell.GetDestructibleWallCount();
        if (left == 0)
            goalsSystem.TryReduceGoalIfNeeded(GoalType.DestructibleWall);

        handler.AddAction(new ActionRemoveDestructibleWall(cell.Coords, left, hitWaitParams));
    }

    // The ivy on a large tile goes as a whole.
    private static void HitIvy(
        Grid grid,
        Cell cell,
        TileHitReactionHandler reactionHandler,
        IRootSimulationHandler handler,
        GoalsSystem goalsSystem,
        HitWaitParams? hitWaitParams)
    {
        cell.HitIvy();
        if (!cell.HasMultiSizeCellReference())
            return;

        // The caller has already reported the cell that was hit, so it is skipped here; reporting
        // it again would count its ivy twice. The other parts are reported before their own ivy is
        // reduced, in the same order as in TryApplyCellStateHit.
        foreach (Cell part in cell.GetMainCellReference(out _).ReferencedCells)
        {
            if (part == cell || part.IsNoneOf(CellState.Ivy))
                continue;

            reactionHandler.NotifyCollectorsOnCellOverlayDie(grid, handler, part.Coords, part.State, hitWaitParams);
            goalsSystem.ReduceGoalOnCellBackgroundDamageIfNeeded(part);
            part.HitIvy();
        }
    }

    /// <summary>
    /// Returns false when a cell overlay or the tile refuses the hit, and then the extra effect is
    /// dropped too. A hit that finds no tile, or is absorbed by a layer, still returns true and
    /// fires its effect.
    /// </summary>
    private bool TryApplySingleCellDamage(in Pass pass, Cell cell, Hit hit)
    {
        ShowArrival(cell, hit);
        if (cell.HasMultiSizeCellReferenceWithCellOverlay())
            return false;

        // Most hits change nothing, and their parameters are needed only by what they change.
        HitWaitParams? hitWaitParams = null;
        bool isAbsorbed = TryApplyDirectDamageToCell(pass, cell, hit, ref hitWaitParams);

        // Damage goes to the tile of the main cell, while the offset keeps track of which part of
        // a large tile was struck.
        Cell mainCell = cell.GetMainCellReference(out Coords coordsOffset);
        if (mainCell.Tile is { } tile && hit.CanApplyDamageToTile() && !isAbsorbed)
        {
            if (!tile.CanBeDamagedBy(hit.DamageSource, hit.SourceKind)
                || tile.IsDead
                || (hit.ImmuneTiles is not null && hit.ImmuneTiles.Contains(tile)))
                return false;

            hitWaitParams ??= hit.GetHitParams();
            ApplySingleDamageToTile(pass, mainCell, cell, coordsOffset, tile, hit, hitWaitParams);
        }

        if (HandleAdditionalHitEffects(pass, cell, hit, hitWaitParams) is not { } effect)
            return true;

        if (effect.HasCellsToDamage)
            ApplyNow(pass, effect);

        return true;
    }

    // Show the projectile's landing before its effect.
    private void ShowArrival(Cell cell, Hit hit)
    {
        // This runs before any check on the cell, so a projectile is shown landing even where its
        // hit then changes nothing.
        switch (hit.DamageSource)
        {
            case DamageSource.Skunk when hit.BoostInfo is SkunkHitInfo skunk:
                _handler.AddAction(new ActionSkunkExplosion(skunk.SkunkHitId, cell, hit.Coords));
                break;
            case DamageSource.FireWorks when hit.BoostInfo is FireWorksInfo fireWorks:
                _handler.AddAction(new ActionFireWorksExplosion(fireWorks.FireWorksId, cell, hit.Coords));
                break;
            case DamageSource.EndGame:
                _handler.AddAction(new ActionEndTurnCheckpoint());
                break;
            case DamageSource.Propeller when hit.BoostInfo is PropellerInfo propeller:
                _handler.AddAction(new ActionPropellerExplosion(propeller.PropellerId, cell, hit.Coords));
                break;
            default:
                break;
        }
    }

    private Queue? HandleAdditionalHitEffects(in Pass pass, Cell cell, Hit hit, HitWaitParams? hitWaitParams)
    {
        if (hit.AdditionalEffect == AdditionalEffect.None)
            return null;

        // The parameters may still be missing here, when neither a layer nor a tile needed them.
        hitWaitParams ??= hit.GetHitParams();
        return hit.AdditionalEffect switch
        {
            AdditionalEffect.RowClearer =>
                SpecialTileSystem.PopRowBreaker(hit.ImmuneTiles, _handler, pass.Grid, cell, hitWaitParams),
            AdditionalEffect.ColumnClearer =>
                SpecialTileSystem.PopColumnBreaker(hit.ImmuneTiles, _handler, pass.Grid, cell, hitWaitParams),
            AdditionalEffect.SquareClearer =>
                SpecialTileSystem.PopSquareClearer(_handler, pass.Grid, cell, null, ClearedSquareRadius, hitWaitParams),
            _ => null,
        };
    }

    // The due hits of an effect land at once, the others with the rest of the queue.
    private void ApplyNow(in Pass pass, Queue effect)
    {
        // The copy of the pass differs only in its damage queue, so hits that follow from the
        // effect collect in that queue. Appending it afterwards hands over what is left; appending
        // first would mix it with the hits still waiting.
        ApplyDueHits(pass with { CellsToDamageQueue = effect });
        pass.CellsToDamageQueue.Append(effect);
    }

    /// <summary>Whether the cell's own layers take the hit, so that its tile is spared.</summary>
    private bool TryApplyDirectDamageToCell(in Pass pass, Cell cell, Hit hit, ref HitWaitParams? hitWaitParams)
    {
        DamageSource source = hit.DamageSource;
        Cell mainCell = cell.GetMainCellReference(out _, isCellOverlay: true);
        // Damage from a neighbour stops at an empty cell unless that cell accepts it explicitly.
        if (source is DamageSource.Adjacent or DamageSource.AdjacentFromBoost
            && !mainCell.HasTile()
            && !mainCell.CanReceiveAdjacentDamageWhenCellIsEmpty())
            return false;

        if (!mainCell.CanCellReceiveDirectDamage(source, pass.Grid, BoosterItem.Shovel))
        {
            return mainCell.CanCellReceiveDropItemDamage(source)
                && source.IsAnyOf(ReachingUnderDropItem)
                && TryHitLayers(pass, mainCell, hit, CellState.None, UnderTile, ref hitWaitParams);
        }

        // The hit counts as absorbed although no layer is taken here, so the tile of such a cell
        // is not damaged.
        if (mainCell.IsAnyOf(CellState.Tnt))
            return true;

        if (TryHitLayers(pass, mainCell, hit, CellState.Ivy, CellState.None, ref hitWaitParams))
            return true;

        // The ground under an ordinary tile is not touched here; Die takes it once the tile has
        // gone. A color bomb lets the hit through to the ground, and an empty cell does so unless
        // the source has the adjacent flag.
        bool isOpen = mainCell.Tile is { } tile
            ? tile.Speciality == TileSpeciality.ColorBomb
            : (source & DamageSource.Adjacent) == 0;
        return isOpen && TryHitLayers(pass, mainCell, hit, CellState.None, UnderTile, ref hitWaitParams);
    }

    /// <summary>
    /// Passing None for one of the two masks switches that kind of layer off. With None and
    /// UnderTile, a cell that has only ivy returns false before any parameters are built.
    /// </summary>
    private bool TryHitLayers(
        in Pass pass,
        Cell cell,
        Hit hit,
        CellState ivy,
        CellState background,
        ref HitWaitParams? hitWaitParams)
    {
        if (cell.IsNoneOf(ivy | background))
            return false;

        hitWaitParams ??= hit.GetHitParams();
        return TryApplyCellStateHit(
            pass.InputParams,
            pass.Grid,
            cell,
            pass.ReactionHandler,
            _handler,
            pass.GoalSystem,
            allowIvyHit: ivy != CellState.None,
            allowBackgroundHit: background != CellState.None,
            hitWaitParams);
    }
}
