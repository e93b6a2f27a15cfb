/*
 * Works off the records of TNT overlays and tuk-tuks that have reached zero.
 * HandleFinishedCollectors recognises them by what the recorded cell holds, leaves other records
 * in _dieReactionsCache and removes each one it has handled. Clearing a TNT overlay resets its
 * size, reduces the goal and marks the cell busy.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Removes collectors that have reached their count.
public sealed partial class TileHitReactionHandler
{
    private void HandleFinishedCollectors(SimulationContext context)
    {
        // Backwards, so that RemoveAt(i) shifts only entries that were already visited or were
        // added meanwhile.
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (!context.Grid.TryGetCell(record.TileCoords, out Cell? cell) || !IsCollector(cell))
                continue;

            if (cell.IsAnyOf(CellState.Tnt))
                HandleTnTDieReaction(context, cell);

            if (cell.Tile is { Speciality: TileSpeciality.TukTuk })
                HandleTuKTukDieReaction(context, cell, record.HitWaitParams);

            _dieReactionsCache.RemoveAt(i);
        }
    }

    private void HandleTnTDieReaction(SimulationContext context, Cell cell)
    {
        if (cell.TntCount >= 1)
            return;

        // Kept because the size is zeroed below while the last action still needs it; the
        // overlay's coordinates must be read before that too.
        int sizeX = cell.SizeX;
        int sizeY = cell.SizeY;
        if (cell.GetOverlayCoords().Any(coords => context.Grid.HasStateAt(coords.X, coords.Y, TileState.SandMod)))
            context.Grid.SandHandler.MarkSandWasDestroyedThisTurn();

        cell.TntCount = 0;
        cell.Remove(CellState.Tnt);
        cell.SizeX = 0;
        cell.SizeY = 0;
        context.Grid.RefrehsAllCellsMultisizeCaches();
        context.GoalSystem.TryReduceGoalIfNeeded(GoalType.Tnt);
        cell.IsBusy++;
        NewBusyCells.Add(cell);
        context.Handler.AddAction(new ActionReduceTntCount(cell.Coords, cell.Coords, sizeX, sizeY, null));
    }
}
