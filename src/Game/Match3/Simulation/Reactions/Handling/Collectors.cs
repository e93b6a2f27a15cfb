/*
 * Lowers the counters of TNT overlays and tuk-tuks when tiles or layers go, and carries out what
 * follows when one runs out. The counts live on the board itself, in the cell for an overlay and
 * in a tile parameter for a tuk-tuk. A Notify method lowers a count, queues the action for it and,
 * at zero, registers the cell with the reaction handler instead of setting it off at once. Finish
 * is the second stage: it removes the overlay or starts the ride. A tuk-tuk under a charge is held
 * back there and registered again once the charge is gone.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>TNT overlays and tuk-tuks, which count tiles and layers and go off when they have reached their number.</summary>
internal static class Collectors
{
    private const CellState Grass = CellState.BackOne | CellState.BackDouble | CellState.Petal;

    /// <summary>Lets every TNT overlay that counts such layers count one that a cell has lost.</summary>
    public static void NotifyCollectorsOnCellOverlayDie(
        SimulationContext context,
        Coords coords,
        CellState cellState,
        HitWaitParams? hitWaitParams)
    {
        // Unlike a dying tile, which serves one overlay at most, a lost layer lowers each overlay
        // that counts it. Spent overlays are skipped, so that none is registered twice.
        foreach (Cell cell in context.Grid.Cells)
        {
            if (cell.IsNoneOf(CellState.Tnt) || cell.TntCount < 1 || !IsLayerCounted(cell.TntTarget, cellState))
                continue;

            NotifyTnt(context, cell, coords, hitWaitParams, recordedParams: null);
        }
    }

    /// <summary>Whether the reactions of a cell stand for a count that ran out, not for a death.</summary>
    public static bool IsCollector(Cell cell) =>
        cell.IsAnyOf(CellState.Tnt) || cell.Tile is { Speciality: TileSpeciality.TukTuk };

    /// <summary>Lets a collector go off that has reached its number.</summary>
    public static void Finish(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams)
    {
        // The overlay goes first. Once it is removed, the check below no longer finds the cell
        // under a charge, so a tuk-tuk on this same cell can start in the same call.
        if (cell.IsAnyOf(CellState.Tnt))
            HandleTnTDieReaction(context, cell);

        // Under a charge a tuk-tuk waits until that has gone off.
        if (cell.Tile is { Speciality: TileSpeciality.TukTuk } && !IsUnderCharge(cell))
            TukTukRide.HandleTuKTukDieReaction(context, cell, hitWaitParams);
    }

    /// <summary>Lets one TNT overlay and one tuk-tuk at most count a dying tile. Returns false if there is none.</summary>
    public static bool NotifyCollectorsOnTileDie(SimulationContext context, in TileReactRecord dying)
    {
        Cell? tnt = null;
        Cell? tukTuk = null;
        int tukTukCount = 0;

        // The scan only picks the two winners; counts are lowered after it, so the comparison
        // works on unchanged numbers.
        foreach (Cell cell in context.Grid.Cells)
        {
            if (dying.Asset == TileAsset.Simple
                && cell.Tile is { Speciality: TileSpeciality.TukTuk } tile
                && CollectorTargets.IsOfColor(tile, dying.Kind))
            {
                int count = tile.GetParam(TileParamEnum.TukTukCount);
                if (count < 1)
                    continue;

                // With 2 left on one tuk-tuk and 5 on another, the one with 2 gets the tile,
                // wherever the two stand.
                if (IsServedBefore(cell, count, tukTuk, tukTukCount))
                    (tukTuk, tukTukCount) = (cell, count);
            }

            if (CollectorTargets.IsTntCounting(cell, dying.Asset, dying.Kind)
                && IsServedBefore(cell, cell.TntCount, tnt, tnt?.TntCount ?? 0))
                tnt = cell;
        }

        if (tnt is not null)
            NotifyTnt(context, tnt, dying.TileCoords, dying.HitWaitParams, dying.HitWaitParams);

        if (tukTuk is not null)
            NotifyTukTuk(context, tukTuk, dying.TileCoords, dying.HitWaitParams);

        return tnt is not null || tukTuk is not null;
    }

    /// <summary>
    /// The removed state may hold several flags, and one match is enough. Losing BackOne,
    /// BackDouble or Petal lowers a Grass overlay by one per call.
    /// </summary>
    private static bool IsLayerCounted(TntTargetType target, CellState removed) => target switch
    {
        TntTargetType.Ivy => (removed & CellState.Ivy) != 0,
        TntTargetType.Grass => (removed & Grass) != 0,
        _ => false,
    };

    // The collector that needs the fewest comes first; on a tie the higher one, then the one further left.
    private static bool IsServedBefore(Cell cell, int count, Cell? best, int bestCount)
    {
        // Without a best cell so far the candidate wins outright, and the count of 0 that callers
        // pass along is not compared.
        if (best is null || count != bestCount)
            return best is null || count < bestCount;

        return cell.Coords.Y != best.Coords.Y ? cell.Coords.Y > best.Coords.Y : cell.Coords.X < best.Coords.X;
    }

    private static void NotifyTnt(
        SimulationContext context,
        Cell tntCell,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams,
        HitWaitParams? recordedParams)
    {
        // Callers pass only overlays with at least 1 left, so the count meets zero once and the
        // cell is registered once. From 3 it goes to 2 and only the action is queued; from 1 it
        // goes to 0 and the cell is registered as well.
        tntCell.TntCount--;
        if (tntCell.TntCount < 1)
        {
            context.ReactionHandler.RegisterFinishedCollector(
                new TileReactRecord(tntCell.Coords) { HitWaitParams = recordedParams });
        }

        context.Handler.AddAction(new ActionReduceTntCount(
            tntCell.Coords,
            sourceCoords,
            tntCell.SizeX,
            tntCell.SizeY,
            hitWaitParams));
    }

    private static void NotifyTukTuk(
        SimulationContext context,
        Cell tukTukCell,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams)
    {
        int left = tukTukCell.Tile!.GetParam(TileParamEnum.TukTukCount) - 1;
        tukTukCell.Tile.SetParam(TileParamEnum.TukTukCount, left);
        // The caller has skipped tuk-tuks with less than 1 left, so this is true exactly once for
        // a tuk-tuk that counts down.
        if (left == 0)
            context.ReactionHandler.RegisterFinishedCollector(new TileReactRecord(tukTukCell.Coords));

        context.Handler.AddAction(new ActionReduceTukTukCount(tukTukCell.Coords, sourceCoords, hitWaitParams));
    }

    private static void HandleTnTDieReaction(SimulationContext context, Cell cell)
    {
        if (cell.TntCount >= 1)
            return;

        // The size is kept because the cell's own is cleared below, while the search for waiting
        // tuk-tuks and the final action still need it.
        int sizeX = cell.SizeX;
        int sizeY = cell.SizeY;
        // This has to run before the size is cleared, since the covered cells are worked out from
        // it.
        if (cell.GetOverlayCoords().Any(coords => context.Grid.HasStateAt(coords.X, coords.Y, TileState.SandMod)))
            context.Grid.SandHandler.MarkSandWasDestroyedThisTurn();

        cell.TntCount = 0;
        cell.Remove(CellState.Tnt);
        cell.SizeX = 0;
        cell.SizeY = 0;
        // The caches follow the new size, and must do so before a tuk-tuk from under the overlay
        // is finished, because IsUnderCharge asks for such references.
        context.Grid.RefrehsAllCellsMultisizeCaches();
        StartWaitingTukTuks(context, cell, sizeX, sizeY);
        context.GoalSystem.TryReduceGoalIfNeeded(GoalType.Tnt);
        cell.IsBusy++;
        context.ReactionHandler.NewBusyCells.Add(cell);
        context.Handler.AddAction(new ActionReduceTntCount(cell.Coords, cell.Coords, sizeX, sizeY, null));
    }

    private static bool IsUnderCharge(Cell cell) =>
        cell.IsAnyOf(CellState.Tnt) || cell.HasMultiSizeCellReferenceWithCellOverlay();

    // One on the first cell of the charge starts with it.
    private static void StartWaitingTukTuks(SimulationContext context, Cell charge, int sizeX, int sizeY)
    {
        // A tuk-tuk that ran out under the charge was registered then and turned away by Finish.
        // Its count does not meet zero again, so without this second registration it would stay
        // where it is. The cells come from the saved size: 2 by 2 leaves three to check besides
        // the first.
        foreach (Coords coords in Cell.GetOverlayCoords(charge.Coords, sizeX, sizeY))
        {
            if (coords != charge.Coords
                && context.Grid.GetCell(coords)?.Tile is { Speciality: TileSpeciality.TukTuk } tukTuk
                && tukTuk.GetParam(TileParamEnum.TukTukCount) < 1)
                context.ReactionHandler.RegisterFinishedCollector(new TileReactRecord(coords));
        }
    }
}
