/*
 * Queues the hits of two swapped colour bombs on the whole grid, in as many waves as the colour
 * bomb's strength. WhirlpoolAllTiles first draws an id for each wave, then lets
 * ApplyWhirlpoolToGrid queue the hits on the other cells, and uses the returned coordinates for
 * both the action and the race score. The two bombs' own cells are cleared separately at the end.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>Two colour bombs, which hit the whole board.</summary>
internal static class WhirlpoolEffects
{
    private const float WhirlpoolCollectSeconds = 2;

    /// <summary>Two colour bombs hit the whole board, once for each wave.</summary>
    public static Queue WhirlpoolAllTiles(
        SimulationContext context,
        Cell firstCell,
        Cell secondCell)
    {
        Queue queue = new("WhirlpoolAllTiles");
        List<int> waveIds = [];
        // There must be at least one wave, since waveIds[0] is read below.
        for (int i = 0; i < ColorBombPower.GetColorBombStrength(context); i++)
            waveIds.Add(EffectIds.Next());

        ColorBombPower.FreezeUntilHit(context, queue);
        List<Coords> coordsHit = ApplyWhirlpoolToGrid(queue, context.Grid, waveIds, firstCell, secondCell);
        context.Handler.AddAction(new ActionWhirlpool(waveIds, coordsHit, firstCell.Coords, secondCell.Coords));
        // Empty cells count too. On a full 9 by 9 grid 79 cells are hit, so two waves multiply the
        // setting by 158.
        ColorBombPower.CollectForRace(
            context,
            context.InputParams.Settings.DiscoRushSimpleTileMatch * coordsHit.Count * waveIds.Count,
            WhirlpoolCollectSeconds,
            firstCell.Coords,
            secondCell.Coords);

        WhirlpoolInfo lastWave = new(waveIds[0], waveIds.Count - 1);
        ClearColorBomb(firstCell);
        ClearColorBomb(secondCell);
        return queue;

        void ClearColorBomb(Cell cell)
        {
            Hit<Cell> hit = new(cell, DamageSource.Whirlpool) { BoostInfo = lastWave };
            SpecialTileSystemLogic.ClearAndBusyCell(
                context,
                queue,
                cell,
                busyTime: 1,
                hit.GetHitParams(),
                applyCellStateHit: true);

            // With a single wave the index is 0 and clearing the bomb is enough; with two or more,
            // its cell gets one more hit.
            if (lastWave.WaveIndex > 0)
                queue.AppendHit(0, hit);
        }
    }

    private static List<Coords> ApplyWhirlpoolToGrid(Queue queue, Grid grid, List<int> waveIds, Cell firstCell, Cell secondCell)
    {
        List<Coords> coordsHit = new(grid.Cells.Count);
        foreach (Cell cell in grid.Cells)
        {
            if (cell == firstCell || cell == secondCell)
                continue;

            coordsHit.Add(cell.Coords);
            for (int wave = 0; wave < waveIds.Count; wave++)
            {
                // The wave's id makes the hits on one cell unequal, so the queue keeps one for
                // each wave although all have delay 0.
                WhirlpoolInfo info = new(waveIds[wave], wave);
                queue.AppendHit(
                    0,
                    new Hit<Cell>(cell, DamageSource.Whirlpool) { HitSourceUid = info.WhirlpoolId, BoostInfo = info });
            }
        }

        return coordsHit;
    }
}
