/*
 * Counts destroyed tiles and lost cell layers towards the TNT overlays and tuk-tuks that wait for
 * them. For a dying tile the whole grid is searched and the best-placed collector of either sort
 * is served, while a lost layer counts for every matching TNT overlay. NotifyTnt and NotifyTukTuk
 * lower the count, queue the action and, at zero, add a record to _dieReactionsCache, where
 * HandleFinishedCollectors later finds the collector.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Tells TNT and tuk-tuks about the tiles that they collect.
public sealed partial class TileHitReactionHandler
{
    private const CellState Grass = CellState.BackOne | CellState.BackDouble | CellState.Petal;

    /// <summary>Lets every TNT overlay that counts such layers count one that a cell has lost.</summary>
    public void NotifyCollectorsOnCellOverlayDie(
        SimulationContext context,
        Coords coords,
        CellState cellState,
        HitWaitParams? hitWaitParams)
    {
        foreach (Cell cell in context.Grid.Cells)
        {
            // An overlay whose count is already 0 has nothing left to wait for; skipping it keeps
            // the count from going negative and a second record from being added.
            if (cell.IsNoneOf(CellState.Tnt) || cell.TntCount < 1 || !IsLayerCounted(cell.TntTarget, cellState))
                continue;

            NotifyTnt(context, cell, coords, hitWaitParams, recordedParams: null);
        }
    }

    private static bool IsLayerCounted(TntTargetType target, CellState removed) => target switch
    {
        TntTargetType.Ivy => (removed & CellState.Ivy) != 0,
        TntTargetType.Grass => (removed & Grass) != 0,
        _ => false,
    };

    // The collector that needs the fewest comes first; on a tie the higher one, then the one further left.
    private static bool IsServedBefore(Cell cell, int count, Cell? best, int bestCount)
    {
        // With no best yet, bestCount is not looked at; otherwise a count of 2 beats 5, and only
        // equal counts go on to the position.
        if (best is null || count != bestCount)
            return best is null || count < bestCount;

        return cell.Coords.Y != best.Coords.Y ? cell.Coords.Y > best.Coords.Y : cell.Coords.X < best.Coords.X;
    }

    // One tile counts for one TNT overlay and one tuk-tuk at most.
    private bool NotifyCollectorsOnTileDie(SimulationContext context, in TileReactRecord dying)
    {
        Cell? tnt = null;
        Cell? tukTuk = null;
        int tukTukCount = 0;

        foreach (Cell cell in context.Grid.Cells)
        {
            if (dying.Asset == TileAsset.Simple
                && cell.Tile is { Speciality: TileSpeciality.TukTuk } tile
                && IsOfColor(tile, dying.Kind))
            {
                // A tuk-tuk at 0 is already full and must not take the tile from one that still
                // needs it.
                int count = tile.GetParam(TileParamEnum.TukTukCount);
                if (count < 1)
                    continue;

                if (IsServedBefore(cell, count, tukTuk, tukTukCount))
                    (tukTuk, tukTukCount) = (cell, count);
            }

            if (IsTntCounting(cell, dying.Asset, dying.Kind) && IsServedBefore(cell, cell.TntCount, tnt, tnt?.TntCount ?? 0))
                tnt = cell;
        }

        // Served only after the full scan, since a later cell may still win.
        if (tnt is not null)
            NotifyTnt(context, tnt, dying.TileCoords, dying.HitWaitParams, dying.HitWaitParams);

        if (tukTuk is not null)
            NotifyTukTuk(context, tukTuk, dying.TileCoords, dying.HitWaitParams);

        return tnt is not null || tukTuk is not null;
    }

    private void NotifyTnt(
        SimulationContext context,
        Cell tntCell,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams,
        HitWaitParams? recordedParams)
    {
        tntCell.TntCount--;
        // The record takes recordedParams, which is null when a layer was counted, while the
        // action still gets hitWaitParams.
        if (tntCell.TntCount < 1)
            _dieReactionsCache.Add(new TileReactRecord(tntCell.Coords) { HitWaitParams = recordedParams });

        context.Handler.AddAction(new ActionReduceTntCount(
            tntCell.Coords,
            sourceCoords,
            tntCell.SizeX,
            tntCell.SizeY,
            hitWaitParams));
    }

    private void NotifyTukTuk(
        SimulationContext context,
        Cell tukTukCell,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams)
    {
        int left = tukTukCell.Tile!.GetParam(TileParamEnum.TukTukCount) - 1;
        tukTukCell.Tile.SetParam(TileParamEnum.TukTukCount, left);
        // The scan picks only tuk-tuks with a count of 1 or more, so this is met once, on the step
        // from 1 to 0.
        if (left == 0)
            _dieReactionsCache.Add(new TileReactRecord(tukTukCell.Coords));

        context.Handler.AddAction(new ActionReduceTukTukCount(tukTukCell.Coords, sourceCoords, hitWaitParams));
    }
}
