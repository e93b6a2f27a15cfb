/*
 * Fills the goal dictionary from a level's data and checks it against the board. Configured
 * targets are stored as given, and targets below 1 are replaced by a count of the grid. The
 * spawner check compares targets already in the dictionary with the board and the spawners, so it
 * has to run after the steps that store them.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model.Goals;

// Sets up the goals from a level's data.
public sealed partial class GoalState
{
    /// <summary>Applies the goals of the level's configuration. A target of 0 means everything on the board.</summary>
    public void SetupRemoteData(Grid grid, List<TileKinds> usedKinds, LevelRemoteGoalData remoteGoalData)
    {
        foreach ((GoalType goal, int target) in remoteGoalData.TileKindGoals ?? [])
        {
            // The colour test comes first because ToTileKind throws for a goal that is not a
            // colour.
            if (goal.IsTileKind() && !usedKinds.Contains(goal.ToTileKind()))
            {
                LogError(
                    $"<color=red>Goal for level {remoteGoalData.Uid} of type '{goal}' found in goals, "
                    + "but not found in used kinds.</color>");
                continue;
            }

            _state[goal] = target >= 1 ? target : CalculateGoalTargetCountFromCurrentGrid(grid, goal);
        }

        // A goal counted as 0 on the board would otherwise stay in the dictionary as existing.
        RemoveNonPositiveGoals();
    }

    /// <summary>Counts on the board those goals that the level names without a target.</summary>
    public void InitializeTargetGoalCountsIfNotManuallySpecified(
        Grid grid,
        string levelUid,
        GoalType automaticGoals,
        SpawnerSettings[]? globalSpawners)
    {
        foreach (GoalType goal in GoalTypeExtensions.GridBasedTypes())
        {
            // Composite goals match on one shared bit: automatic Backgrounds also adds
            // OnCellGoalType and AssistRedefinedTypes. AddNewGoal leaves an existing target alone.
            if (goal.IsAnyOf(automaticGoals))
                AddNewGoal(goal, 0);
        }

        foreach ((GoalType goal, int target) in _state)
        {
            if (target > 0)
                continue;

            int count = CalculateGoalTargetCountFromCurrentGrid(grid, goal);
            bool isSingleGoal = goal is not (GoalType.OnCellGoalType or GoalType.AssistRedefinedTypes
                or GoalType.AdjacentGoalTypes);
            if (count < 1 && isSingleGoal && goal != GoalType.DropItems)
                LogError($"Failed to initialize starting goals count on level '{levelUid}' for automatic goal: {goal}");

            // Overwriting an existing key keeps the enumeration valid; adding a key here would
            // break it. A count of 0 stays stored.
            _state[goal] = count;
        }
    }

    /// <summary>Lowers goals to the amount on the board if no spawner supplies the rest.</summary>
    public void ResetGoalsWithMissingSpawnersIfNeeded(Grid? grid, string levelUid, SpawnerSettings[]? globalSpawners)
    {
        if (grid is null)
            return;

        if (globalSpawners is not { Length: > 0 })
        {
            LogError(globalSpawners is null ? "Global spawners not assigned" : "Global spawners are empty");
            return;
        }

        foreach ((GoalType goal, int target) in _state)
        {
            // Colours are skipped even if spawnable, so their targets are not lowered here.
            if (!goal.IsSpawnable() || goal.IsTileKind() || IsReachable(grid, goal, target, globalSpawners))
                continue;

            int count = CalculateGoalTargetCountFromCurrentGrid(grid, goal);
            _state[goal] = count;
            LogError(
                $"Level '{levelUid}' doesn't contain required spawners for goal {goal}.\n"
                + $"Reset goal target count from '{target}' to '{count}' to make it not require spawner");
        }
    }

    private static bool IsReachable(Grid grid, GoalType goal, int target, SpawnerSettings[] globalSpawners)
    {
        // Compares the number of matching cells with the target: 4 cells for a target of 10 need a
        // spawner.
        if (grid.Cells.Count(cell => IsCellContainsGridBasedGoalRelatedItem(cell, goal)) >= target)
            return true;

        // One spawner cell with a known, fitting spawner is enough, whatever amount is missing.
        return grid.Cells.Exists(cell => cell.IsAnyOf(CellState.Spawner)
            && SpawnerSettings.FindSpawnerByUid(globalSpawners, cell.SpawnerUid) is { } spawner
            && spawner.IsSpawningAnyTileRelatedToGoal(goal));
    }
}
