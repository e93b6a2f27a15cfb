/*
 * Retires scarabs, hives, hats and toads from inside the handler when the goal counts allow it.
 * The checks lead to MarkAll, which sets a flag on each tile, or to KillAll, which destroys it
 * through the pop system. Both start from SyncCellsOf, which gathers the cells and queues one sync
 * action, and both add the cells to NewBusyCells.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Hits.Popping;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Mechanics stop, or leave the board, when their goal is done.
public sealed partial class TileHitReactionHandler
{
    public void RemoveAllScarabs(
        Grid grid,
        IRootSimulationHandler events,
        GoalsSystem goalSystem,
        PopSystem popSystem,
        SimulationInputParams inputParams)
    {
        // Does nothing while a scarab is still wanted; at zero or below, every scarab on the grid
        // goes.
        if (goalSystem.GetLeftGoalCount(GoalType.GoldenScarab) <= 0)
            KillAll(new Step(grid, events, inputParams, goalSystem, popSystem), TileState.GoldenScarabMod);
    }

    // Null when there is none: an empty one would hold up the whole playback.
    private static CoordsSet? SyncCellsOf(Grid grid, IRootSimulationHandler events, TileState state)
    {
        CoordsSet? coords = null;
        foreach (Cell cell in grid.Cells)
        {
            // The set is made at the first match, so the result is null or holds at least one
            // cell.
            if (cell.Tile is { } tile && tile.IsAnyOf(state))
                (coords ??= new CoordsSet()).Add(cell.Coords);
        }

        if (coords is not null)
            events.AddAction(new ActionSyncCoords(coords));

        return coords;
    }

    private void MarkHivesOnGridOutOfBeesIfNeeded(Grid grid, IRootSimulationHandler events, GoalsSystem goalSystem)
    {
        // Bees not yet placed count too: with 4 left, 1 on the grid and 2 pending, 3 < 4 keeps the
        // hives going, and one more pending bee stops them.
        if (CountBees(grid) + CountPendingBees() >= goalSystem.GetLeftGoalCount(GoalType.Bee))
            MarkAll(grid, events, TileState.HiveMod, TileParamEnum.BeeHiveOutOfBeesFlag);
    }

    private void MarkMagicHatsOnGridOutOfRabbitsIfNeeded(Grid grid, IRootSimulationHandler events, GoalsSystem goalSystem)
    {
        if (goalSystem.GetLeftGoalCount(GoalType.MagicHat) < 1)
            MarkAll(grid, events, TileState.MagicHatMod, TileParamEnum.MagicHatOutOfRabbitsFlag);
    }

    private void MarkToadsOnGridOutOfFliesIfNeeded(in Step step)
    {
        if (step.GoalSystem.GetLeftGoalCount(GoalType.Toad) <= 0)
            KillAll(step, TileState.ToadMod);
    }

    private void MarkAll(Grid grid, IRootSimulationHandler events, TileState state, TileParamEnum flag)
    {
        if (SyncCellsOf(grid, events, state) is not { } allCoords)
            return;

        foreach (Coords coords in allCoords)
        {
            // The null-forgiving marks rest on SyncCellsOf having just found a tile at these
            // coordinates.
            Cell cell = grid.GetCell(coords)!;
            cell.Tile!.SetParam(flag, 1);
            events.AddAction(new ActionChangeTileParam(cell.Tile.Id, coords, [(flag, 1)], null));
            NewBusyCells.Add(cell);
        }
    }

    private void KillAll(in Step step, TileState state)
    {
        if (SyncCellsOf(step.Grid, step.Events, state) is not { } allCoords)
            return;

        // Runs over the gathered coordinates, so tiles can die without changing what the loop
        // walks through.
        foreach (Coords coords in allCoords)
        {
            Cell cell = step.Grid.GetCell(coords)!;
            step.PopSystem.KillTile(
                step.Grid,
                this,
                step.InputParams,
                step.GoalSystem,
                q: null,
                cellsToDamage: null,
                cell,
                new HitWaitParams(),
                forceSkipDestroyAnim: false);
            NewBusyCells.Add(cell);
        }
    }
}
