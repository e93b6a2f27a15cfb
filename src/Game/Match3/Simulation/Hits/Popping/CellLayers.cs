/*
 * Decides whether a hit on a cell damages its ivy, background or destructible walls, and carries
 * that out. TryApplyCellStateHit works out which layers the hit concerns and gives up before
 * changing anything if a check fails. It reports ivy and background to collectors, goals and the
 * action queue first, and only then changes the cell. IsBackgroundOpen tells whether something
 * shields the background, while HitWalls and HitIvy do the follow-up work of their layers. The
 * class keeps no state of its own.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Backgrounds, walls and ivy, which lose a layer when their cell is hit.</summary>
internal static class CellLayers
{
    private const CellState Ground = CellState.BackOne | CellState.BackDouble | CellState.Petal;

    /// <summary>Takes a layer from a cell: its ivy, or the ground and the walls that it has.</summary>
    public static bool TryApplyCellStateHit(
        SimulationContext context,
        Cell cell,
        bool allowIvyHit,
        bool allowBackgroundHit,
        HitWaitParams? hitWaitParams)
    {
        if (context.InputParams.InitialLoop || cell.HasMultiSizeCellReferenceWithCellOverlay())
            return false;

        DamageSource source = hitWaitParams?.DamageSource ?? DamageSource.None;
        bool isIvyHit = allowIvyHit && cell.IsAnyOf(CellState.Ivy);
        bool isWallHit = allowBackgroundHit && cell.IsAnyOf(CellState.DestructibleWall);
        bool isBackgroundHit = allowBackgroundHit && (cell.IsBackState() || cell.IsPetal());

        // One failed check rejects the whole hit: a cell with ivy and a shielded background keeps
        // both when both are allowed, even if the ivy could be hit. A hit that concerns none of
        // the three layers ends here too.
        if ((isBackgroundHit && !IsBackgroundOpen(cell, source))
            || (isIvyHit && cell.IvyCount < 1)
            || (isWallHit ? !cell.HasDestructibleWall() : !isBackgroundHit && !isIvyHit)
            || source.IsAnyOf(DamageSource.TapOrSwap))
            return false;

        CellState hitLayers = (isIvyHit ? CellState.Ivy : CellState.None) | (isBackgroundHit ? Ground : CellState.None);
        // Reads the flags that the cell has now, so it must come before the layers are hit below.
        // For a hit on walls alone the mask is None.
        context.ReactionHandler.NotifyCollectorsOnCellOverlayDie(context, cell.Coords, cell.State & hitLayers, hitWaitParams);
        GoalType affectedGoal = context.GoalSystem.ReduceGoalOnCellBackgroundDamageIfNeeded(cell, isIvyHit);
        context.Handler.AddAction(new ActionRemoveBackgroundHp(cell, affectedGoal, isIvyHit, hitWaitParams));

        if (isBackgroundHit)
            cell.HitBackground();

        if (isWallHit)
            HitWalls(context, cell, hitWaitParams);

        if (isIvyHit)
            HitIvy(context, cell, hitWaitParams);

        return true;
    }

    private static bool IsBackgroundOpen(Cell cell, DamageSource source)
    {
        if (cell.BackgroundCount < 1)
            return false;

        bool isUnderLargeTile = cell.HasMultiSizeCellReferenceWithMultiSizeTile()
            && cell.GetMainCellReference(out _).Tile is { IsDead: false };
        if (isUnderLargeTile || (cell.Tile is { } tile && TileHits.IsUnderIceOrChain(tile)))
            return false;

        // The bars shield the background from Dynamite and Whirlpool only: on a cell with IceBar,
        // Dynamite gives false here and Propeller gives true.
        return cell.IsNoneOf(CellState.IceBar | CellState.MetalBar)
            || source is not (DamageSource.Dynamite or DamageSource.Whirlpool);
    }

    private static void HitWalls(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams)
    {
        cell.HitDestructibleWalls(hitWaitParams?.DamageSource ?? DamageSource.None);
        // Counted after the hit, because the goal goes down only when no wall is left. With one
        // remaining, the action carries 1 and the goal stays.
        int left = cell.GetDestructibleWallCount();
        if (left == 0)
            context.GoalSystem.TryReduceGoalIfNeeded(GoalType.DestructibleWall);

        context.Handler.AddAction(new ActionRemoveDestructibleWall(cell.Coords, left, hitWaitParams));
    }

    // The ivy on a large tile goes as a whole.
    private static void HitIvy(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams)
    {
        cell.HitIvy();
        if (!cell.HasMultiSizeCellReference())
            return;

        foreach (Cell part in cell.GetMainCellReference(out _).ReferencedCells)
        {
            // The cell itself was handled by the caller and hit above; taking it again would count
            // its ivy twice.
            if (part == cell || part.IsNoneOf(CellState.Ivy))
                continue;

            context.ReactionHandler.NotifyCollectorsOnCellOverlayDie(context, part.Coords, CellState.Ivy, hitWaitParams);
            context.GoalSystem.ReduceGoalOnCellBackgroundDamageIfNeeded(part, isIvyHit: true);
            part.HitIvy();
        }
    }
}
