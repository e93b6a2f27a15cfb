using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Removes collectors that have reached their count.
public sealed partial class TileHitReactionHandler
{
    private void HandleFinishedCollectors(Grid grid, IRootSimulationHandler events, GoalsSystem goalSystem, Queue queue)
    {
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (!grid.TryGetCell(record.TileCoords, out Cell? cell) || !IsCollector(cell))
                continue;

            if (cell.IsAnyOf(CellState.Tnt))
                HandleTnTDieReaction(cell, grid, events, goalSystem);

            if (cell.Tile is { Speciality: TileSpeciality.TukTuk })
                HandleTuKTukDieReaction(cell, grid, events, queue, record.HitWaitParams);

            _dieReactionsCache.RemoveAt(i);
        }
    }

    private void HandleTnTDieReaction(Cell cell, Grid grid, IRootSimulationHandler events, GoalsSystem goalSystem)
    {
        if (cell.TntCount >= 1)
            return;

        int sizeX = cell.SizeX;
        int sizeY = cell.SizeY;
        if (cell.GetOverlayCoords().Any(coords => grid.HasStateAt(coords.X, coords.Y, TileState.SandMod)))
            grid.SandHandler.MarkSandWasDestroyedThisTurn();

        cell.TntCount = 0;
        cell.Remove(CellState.Tnt);
        cell.SizeX = 0;
        cell.SizeY = 0;
        grid.RefrehsAllCellsMultisizeCaches();
        goalSystem.TryReduceGoalIfNeeded(GoalType.Tnt);
        cell.IsBusy++;
        NewBusyCells.Add(cell);
        events.AddAction(new ActionReduceTntCount(cell.Coords, cell.Coords, sizeX, sizeY, null));
    }
}
