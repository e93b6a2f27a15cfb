/*
 * Fills in and corrects the targets of a level's goals, using what stands on the board when no
 * usable number is given. The three entry points work on the same GoalState and get their amounts
 * from CalculateGoalTargetCountFromCurrentGrid, so the grid must be filled before they run.
 * ResetGoalsWithMissingSpawnersIfNeeded compares existing targets with the board, so it has an
 * effect only once targets are set: a target of 0 passes as reachable.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model.Goals;

/// <summary>Sets up the goals of a level from its data.</summary>
public static class GoalSetup
{
    /// <summary>Applies the goals of the level's configuration. A target of 0 means everything on the board.</summary>
    public static void SetupRemoteData(
        this GoalState goals,
        Grid grid,
        List<TileKinds> usedKinds,
        LevelRemoteGoalData remoteGoalData)
    {
        foreach ((GoalType goal, int target) in remoteGoalData.TileKindGoals ?? [])
        {
            // A colour that the level does not use is logged and skipped, and the remaining goals
            // are still applied.
            if (goal.IsTileKind() && !usedKinds.Contains(goal.ToTileKind()))
            {
                GoalState.LogError(
                    $"<color=red>Goal for level {remoteGoalData.Uid} of type '{goal}' found in goals, "
                    + "but not found in used kinds.</color>");
                continue;
            }

            // A target of 25 is kept as it is; 0 or a negative one is replaced by the amount on
            // the board, which may itself be 0.
            goals.ToDictionary()[goal] = target >= 1 ? target : goals.CalculateGoalTargetCountFromCurrentGrid(grid, goal);
        }

        goals.RemoveNonPositiveGoals();
    }

    /// <summary>Counts on the board those goals that the level names without a target.</summary>
    public static void InitializeTargetGoalCountsIfNotManuallySpecified(
        this GoalState goals,
        Grid grid,
        string levelUid,
        GoalType automaticGoals,
        SpawnerSettings[]? globalSpawners)
    {
        foreach (GoalType goal in GoalTypeExtensions.GridBasedTypes())
        {
            // The 0 marks the goal for the loop below, which counts only targets that are not
            // positive.
            if (goal.IsAnyOf(automaticGoals))
                goals.AddNewGoal(goal, 0);
        }

        foreach ((GoalType goal, int target) in goals.ToDictionary())
        {
            if (target > 0)
                continue;

            int count = goals.CalculateGoalTargetCountFromCurrentGrid(grid, goal);
            // Group values are not single goals, so finding none of them is no error. DropItems
            // may also start with none on the board.
            bool isSingleGoal = goal is not (GoalType.OnCellGoalType or GoalType.AssistRedefinedTypes
                or GoalType.AdjacentGoalTypes);
            if (count < 1 && isSingleGoal && goal != GoalType.DropItems)
                GoalState.LogError($"Failed to initialize starting goals count on level '{levelUid}' for automatic goal: {goal}");

            goals.ToDictionary()[goal] = count;
        }
    }

    /// <summary>Lowers goals to the amount on the board if no spawner supplies the rest.</summary>
    public static void ResetGoalsWithMissingSpawnersIfNeeded(
        this GoalState goals,
        Grid? grid,
        string levelUid,
        SpawnerSettings[]? globalSpawners)
    {
        if (grid is null)
            return;

        if (globalSpawners is not { Length: > 0 })
        {
            GoalState.LogError(globalSpawners is null ? "Global spawners not assigned" : "Global spawners are empty");
            return;
        }

        foreach ((GoalType goal, int target) in goals.ToDictionary())
        {
            // Colour goals are left alone, and so are goals that are not spawnable.
            if (!goal.IsSpawnable() || goal.IsTileKind() || IsReachable(grid, goal, target, globalSpawners))
                continue;

            int count = goals.CalculateGoalTargetCountFromCurrentGrid(grid, goal);
            // A target of 20 with 6 on the board and no matching spawner becomes 6.
            goals.ToDictionary()[goal] = count;
            GoalState.LogError(
                $"Level '{levelUid}' doesn't contain required spawners for goal {goal}.\n"
                + $"Reset goal target count from '{target}' to '{count}' to make it not require spawner");
        }
    }

    /// <summary>
    /// Enough matching cells settle it without a look at the spawners. Each cell counts once here,
    /// even if its tile holds several items.
    /// </summary>
    private static bool IsReachable(Grid grid, GoalType goal, int target, SpawnerSettings[] globalSpawners)
    {
        if (grid.Cells.Count(cell => GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal)) >= target)
            return true;

        // One spawner cell that can produce the goal is enough, however much is still needed; a
        // cell whose spawner is not found is passed over.
        return grid.Cells.Exists(cell => cell.IsAnyOf(CellState.Spawner)
            && SpawnerSettings.FindSpawnerByUid(globalSpawners, cell.SpawnerUid) is { } spawner
            && spawner.IsSpawningAnyTileRelatedToGoal(goal));
    }
}
