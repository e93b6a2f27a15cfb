/*
 * Picks the cells that the shovel hint lights up. FindTargets narrows the grid goals to the
 * unfinished ones, gives up if one is still far off, and then tests each cell through
 * IsWorthDigging and Serves.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Render.Hints;

/// <summary>Suggests the shovel when only a few goals are left, for the cells where it brings them closer.</summary>
public sealed class ShovelGoalTargetCondition(int goalLeftNumberThreshold) : HintConditionBase
{
    private static readonly GoalType[] s_goals =
        [.. GoalTypeExtensions.GridBasedTypes().Where(static goal => goal != GoalType.DropItems)];

    public override IReadOnlyCollection<Coords> FindTargets(Grid grid, GoalsSystem goalsSystem)
    {
        GoalType[] goals = [.. s_goals.Where(goal => goalsSystem.GetLeftGoalCount(goal) > 0)];
        // The limit holds for each goal, not for their sum: with 2, counts of 2 and 2 pass, but 3
        // and 1 yield nothing.
        if (Array.Exists(goals, goal => goalsSystem.GetLeftGoalCount(goal) > goalLeftNumberThreshold))
            return [];

        return [.. grid.Cells.Where(cell => IsWorthDigging(cell, goals, grid)).Select(static cell => cell.Coords)];
    }

    private static bool IsWorthDigging(Cell cell, GoalType[] goals, Grid grid)
    {
        // The goal is looked up on the main cell, but the shovel must be accepted by the cell
        // itself.
        Cell main = cell.GetMainCellReference(out _);
        return Array.Exists(goals, goal => Serves(main, goal)) && cell.AcceptsBooster(BoosterItem.Shovel, grid);
    }

    private static bool Serves(Cell cell, GoalType goal) => GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal)
        || (goal == GoalType.DestructibleWall && cell.HasDestructibleWall())
        || (cell.Tile is { } tile and not GoldenScarabTile { IsVisiblyEmpty: true }
            && TileCatalog.Find(tile.Speciality)?.Goal == goal);
}
