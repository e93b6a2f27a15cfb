/*
 * Retires scarabs, toads, hives and magic hats once the goal counts say that they are no longer
 * needed. Each public method compares a count from the goal system and then either kills the
 * matching tiles or sets an exhausted flag on them. Both ways first collect the coordinates and
 * queue one sync action, then handle the tiles one by one and add their cells to the reaction
 * handler's busy list.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Mechanics that stop, or leave the board, when their goal is done.</summary>
internal static class RetiringMechanics
{
    public static void RemoveAllScarabs(SimulationContext context)
    {
        if (context.GoalSystem.GetLeftGoalCount(GoalType.GoldenScarab) <= 0)
            KillAll(context, TileState.GoldenScarabMod);
    }

    /// <param name="pendingBees">Bees that still wait for a cell.</param>
    public static void MarkHivesOnGridOutOfBeesIfNeeded(SimulationContext context, int pendingBees)
    {
        // Bees on the board and bees on their way count as delivered: with 3 left, 2 on the grid
        // and 1 pending, 2 + 1 >= 3 flags the hives, and CanHitBeehive then returns 0 for them.
        if (ProducedTiles.CountBees(context.Grid) + pendingBees >= context.GoalSystem.GetLeftGoalCount(GoalType.Bee))
            MarkAll(context, TileState.HiveMod, TileParamEnum.BeeHiveOutOfBeesFlag);
    }

    public static void MarkMagicHatsOnGridOutOfRabbitsIfNeeded(SimulationContext context)
    {
        if (context.GoalSystem.GetLeftGoalCount(GoalType.MagicHat) < 1)
            MarkAll(context, TileState.MagicHatMod, TileParamEnum.MagicHatOutOfRabbitsFlag);
    }

    public static void MarkToadsOnGridOutOfFliesIfNeeded(SimulationContext context)
    {
        // Toads are killed here, not flagged as the hats are.
        if (context.GoalSystem.GetLeftGoalCount(GoalType.Toad) <= 0)
            KillAll(context, TileState.ToadMod);
    }

    // Null when there is none: an empty one would hold up the whole playback.
    private static CoordsSet? SyncCellsOf(SimulationContext context, TileState state)
    {
        CoordsSet? coords = null;
        foreach (Cell cell in context.Grid.Cells)
        {
            if (cell.Tile is { } tile && tile.IsAnyOf(state))
                (coords ??= new CoordsSet()).Add(cell.Coords);
        }

        // Queued before the callers add their actions for single tiles, so the sync comes ahead of
        // them.
        if (coords is not null)
            context.Handler.AddAction(new ActionSyncCoords(coords));

        return coords;
    }

    private static void MarkAll(SimulationContext context, TileState state, TileParamEnum flag)
    {
        if (SyncCellsOf(context, state) is not { } allCoords)
            return;

        foreach (Coords coords in allCoords)
        {
            Cell cell = context.Grid.GetCell(coords)!;
            cell.Tile!.SetParam(flag, 1);
            context.Handler.AddAction(new ActionChangeTileParam(cell.Tile.Id, coords, [(flag, 1)], null));
            context.ReactionHandler.NewBusyCells.Add(cell);
        }
    }

    private static void KillAll(SimulationContext context, TileState state)
    {
        if (SyncCellsOf(context, state) is not { } allCoords)
            return;

        // The coordinates were gathered beforehand, so killing tiles does not disturb a scan of
        // the grid.
        foreach (Coords coords in allCoords)
        {
            Cell cell = context.Grid.GetCell(coords)!;
            context.KillTile(cell, new HitWaitParams());
            context.ReactionHandler.NewBusyCells.Add(cell);
        }
    }
}
