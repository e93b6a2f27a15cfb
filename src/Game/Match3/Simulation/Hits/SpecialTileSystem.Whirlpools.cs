/*
 * Builds the hits of two combined colour bombs, which strike the board in as many waves as the
 * colour bomb strength. WhirlpoolAllTiles creates one id per wave, queues a hit per wave on every
 * cell but the two bombs, records the action and the race collection, and then clears the bombs
 * separately. The ids are shared by the hits and the recorded action.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Hits;

// The whirlpool, which hits the whole board.
public static partial class SpecialTileSystem
{
    private const float WhirlpoolCollectSeconds = 2;

    /// <summary>Two colour bombs hit the whole board, once for each wave.</summary>
    public static Queue WhirlpoolAllTiles(
        IRootSimulationHandler events,
        SimulationInputParams inputParams,
        Grid grid,
        GoalsSystem goalSystem,
        SettleTilesSystem settleTilesSystem,
        Cell firstCell,
        Cell secondCell)
    {
        Queue queue = new("WhirlpoolAllTiles");
        List<int> waveIds = [];
        // The strength must be at least 1, because the first id is read below without a check.
        for (int i = 0; i < GetColorBombStrength(inputParams); i++)
            waveIds.Add(EffectIds.Next());

        FreezeUntilHit(queue, settleTilesSystem);
        List<Coords> coordsHit = ApplyWhirlpoolToGrid(queue, grid, waveIds, firstCell, secondCell);
        events.AddAction(new ActionWhirlpool(waveIds, coordsHit, firstCell.Coords, secondCell.Coords));
        // The amount counts each cell once per wave: 62 cells, 2 waves and a setting of 3 give
        // 372.
        CollectForRace(
            events,
            goalSystem,
            inputParams.Settings.DiscoRushSimpleTileMatch * coordsHit.Count * waveIds.Count,
            WhirlpoolCollectSeconds,
            firstCell.Coords,
            secondCell.Coords);

        WhirlpoolInfo lastWave = new(waveIds[0], waveIds.Count - 1);
        ClearColorBomb(firstCell);
        ClearColorBomb(secondCell);
        return queue;

        void ClearColorBomb(Cell cell)
        {
            Hit<Cell> hit = SpecialTileSystemLogic.HitOn(cell, DamageSource.Whirlpool, boostInfo: lastWave);
            SpecialTileSystemLogic.ClearAndBusyCell(
                queue,
                inputParams,
                grid,
                goalSystem,
                cell,
                events,
                hit.GetHitParams(),
                busyTime: 1,
                applyCellStateHit: true);

            // With a single wave the index is 0 and the bomb's cell is only cleared. With two or
            // more, it also gets one queued hit.
            if (lastWave.WaveIndex > 0)
                queue.AppendHit(0, hit);
        }
    }

    private static List<Coords> ApplyWhirlpoolToGrid(Queue queue, Grid grid, List<int> waveIds, Cell firstCell, Cell secondCell)
    {
        List<Coords> coordsHit = new(grid.Cells.Count);
        foreach (Cell cell in grid.Cells)
        {
            // The bombs' own cells are left to ClearColorBomb, so they must not be hit or counted
            // here.
            if (cell == firstCell || cell == secondCell)
                continue;

            coordsHit.Add(cell.Coords);
            // All waves of a cell are queued together with delay 0, and only the id and index tell
            // them apart. Cells without a tile are included.
            for (int wave = 0; wave < waveIds.Count; wave++)
            {
                WhirlpoolInfo info = new(waveIds[wave], wave);
                queue.AppendHit(0, SpecialTileSystemLogic.HitOn(cell, DamageSource.Whirlpool, info.WhirlpoolId, info));
            }
        }

        return coordsHit;
    }
}
