/*
 * Decides how one hit is shared between a cell's layers, its tile and any further effect.
 * TryApplySingleCellDamage shows the arrival, offers the hit to the layers, and passes it to
 * TileHits only if they did not absorb it. A hit with an additional effect spares the tile and
 * releases a new queue, which ApplyNow works off at once. The wait parameters are passed along by
 * ref, so they are built at most once, by the first step that needs them.
 */
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>What a hit does to a cell and to whatever it holds.</summary>
internal static class CellHits
{
    public const float ClearedSquareRadius = M3Constants.DefaultBombRadius;

    public const CellState UnderTile =
        CellState.BackOne | CellState.BackDouble | CellState.Petal | CellState.DestructibleWall;

    /// <summary>
    /// Sources that may still reach the layers of UnderTile when the cell refuses direct damage but
    /// accepts drop item damage.
    /// </summary>
    private const DamageSource ReachingUnderDropItem = DamageSource.PowerUp
        | DamageSource.Skunk
        | DamageSource.FireWorks
        | DamageSource.Dynamite
        | DamageSource.Whirlpool
        | DamageSource.UsableBoost;

    /// <summary>Applies a hit. Returns false if it changed nothing.</summary>
    public static bool TryApplySingleCellDamage(SimulationContext context, Cell cell, Hit hit)
    {
        // Comes before every check, so a projectile's landing is shown even if the hit then
        // changes nothing.
        ShowArrival(context, cell, hit);
        if (cell.HasMultiSizeCellReferenceWithCellOverlay())
            return false;

        // Most hits change nothing, and their parameters are needed only by what they change.
        HitWaitParams? hitWaitParams = null;
        bool isAbsorbed = TryApplyDirectDamageToCell(context, cell, hit, ref hitWaitParams);

        // Looked up again without the overlay flag, because the layers and the tile may belong to
        // different main cells. The offset tells the tile which part of it was hit.
        Cell mainCell = cell.GetMainCellReference(out Coords coordsOffset);
        if (mainCell.Tile is { } tile && hit.CanApplyDamageToTile() && !isAbsorbed)
        {
            // Returning here cannot lose an additional effect, since a hit that has one does not
            // enter this block.
            if (!tile.CanBeDamagedBy(hit.DamageSource, hit.SourceKind)
                || tile.IsDead
                || (hit.ImmuneTiles is not null && hit.ImmuneTiles.Contains(tile)))
                return false;

            hitWaitParams ??= hit.GetHitParams();
            TileHits.ApplySingleDamageToTile(context, tile, new HitContext(mainCell, cell, coordsOffset, hit, hitWaitParams));
        }

        // A hit without a further effect ends here with true, also when the cell holds no tile.
        if (HandleAdditionalHitEffects(context, cell, hit, hitWaitParams) is not { } effect)
            return true;

        if (effect.HasCellsToDamage)
            ApplyNow(context, effect);

        return true;
    }

    // The due hits of an effect land at once, the others with the rest of the queue.
    public static void ApplyNow(SimulationContext context, Queue effect)
    {
        // In the copied context the effect is itself the queue for new damage, so hits added there
        // during the call land in it and are carried over by the Append below.
        context.PopSystem.ApplyDamageToCells(context with { CellsToDamageQueue = effect });
        context.CellsToDamageQueue.Append(effect);
    }

    /// <summary>
    /// The two masks say which layers may be hit, and None switches a group off. The parameters are
    /// created only once a matching layer is found.
    /// </summary>
    public static bool TryHitLayers(
        SimulationContext context,
        Cell cell,
        Hit hit,
        CellState ivy,
        CellState background,
        ref HitWaitParams? hitWaitParams)
    {
        if (cell.IsNoneOf(ivy | background))
            return false;

        hitWaitParams ??= hit.GetHitParams();
        return CellLayers.TryApplyCellStateHit(
            context,
            cell,
            allowIvyHit: ivy != CellState.None,
            allowBackgroundHit: background != CellState.None,
            hitWaitParams);
    }

    // Show the projectile's landing before its effect.
    private static void ShowArrival(SimulationContext context, Cell cell, Hit hit)
    {
        // The guards need the matching kind of boost info; a hit without it falls through to the
        // default and shows nothing.
        switch (hit.DamageSource)
        {
            case DamageSource.Skunk when hit.BoostInfo is SkunkHitInfo skunk:
                context.Handler.AddAction(new ActionSkunkExplosion(skunk.SkunkHitId, cell, hit.Coords));
                break;
            case DamageSource.FireWorks when hit.BoostInfo is FireWorksInfo fireWorks:
                context.Handler.AddAction(new ActionFireWorksExplosion(fireWorks.FireWorksId, cell, hit.Coords));
                break;
            case DamageSource.EndGame:
                context.Handler.AddAction(new ActionEndTurnCheckpoint());
                break;
            case DamageSource.Propeller when hit.BoostInfo is PropellerInfo propeller:
                context.Handler.AddAction(new ActionPropellerExplosion(propeller.PropellerId, cell, hit.Coords));
                break;
            default:
                break;
        }
    }

    private static Queue? HandleAdditionalHitEffects(SimulationContext context, Cell cell, Hit hit, HitWaitParams? hitWaitParams)
    {
        if (hit.AdditionalEffect == AdditionalEffect.None)
            return null;

        hitWaitParams ??= hit.GetHitParams();
        // The effect starts from the cell that was hit, not from the main cell of a large tile.
        return hit.AdditionalEffect switch
        {
            AdditionalEffect.RowClearer =>
                SpecialTileSystem.PopRowBreaker(context, cell, hit.ImmuneTiles, hitWaitParams),
            AdditionalEffect.ColumnClearer =>
                SpecialTileSystem.PopColumnBreaker(context, cell, hit.ImmuneTiles, hitWaitParams),
            AdditionalEffect.SquareClearer =>
                SpecialTileSystem.PopSquareClearer(context, cell, ClearedSquareRadius, hitWaitParams),
            _ => null,
        };
    }

    /// <summary>Whether the cell's own layers take the hit, so that its tile is spared.</summary>
    private static bool TryApplyDirectDamageToCell(
        SimulationContext context,
        Cell cell,
        Hit hit,
        ref HitWaitParams? hitWaitParams)
    {
        DamageSource source = hit.DamageSource;
        Cell mainCell = cell.GetMainCellReference(out _, isCellOverlay: true);
        // Damage from a neighbour stops at an empty cell unless that cell accepts it.
        if (source is DamageSource.Adjacent or DamageSource.AdjacentFromBoost
            && !mainCell.HasTile()
            && !mainCell.CanReceiveAdjacentDamageWhenCellIsEmpty())
            return false;

        if (!mainCell.CanCellReceiveDirectDamage(source, context.Grid, BoosterItem.Shovel))
        {
            // Ivy is left out here. If a layer is hit, the result is true and the tile is spared.
            return mainCell.CanCellReceiveDropItemDamage(source)
                && source.IsAnyOf(ReachingUnderDropItem)
                && TryHitLayers(context, mainCell, hit, CellState.None, UnderTile, ref hitWaitParams);
        }

        // TNT absorbs the hit without losing a layer here.
        if (mainCell.IsAnyOf(CellState.Tnt))
            return true;

        // Ivy goes first and uses up the hit, so a cell with both ivy and a petal keeps the petal
        // for a later hit.
        if (TryHitLayers(context, mainCell, hit, CellState.Ivy, CellState.None, ref hitWaitParams))
            return true;

        // A tile covers the layers below it unless it is a colour bomb. With an ordinary tile on a
        // petal, the result is false and the tile takes the hit; in an empty cell the petal takes
        // it, unless the source includes Adjacent.
        bool isOpen = mainCell.Tile is { } tile
            ? tile.Speciality == TileSpeciality.ColorBomb
            : (source & DamageSource.Adjacent) == 0;
        return isOpen && TryHitLayers(context, mainCell, hit, CellState.None, UnderTile, ref hitWaitParams);
    }
}
