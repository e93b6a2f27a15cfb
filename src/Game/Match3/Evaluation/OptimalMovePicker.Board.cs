/*
 * Measures how far a position is from being finished, as a number in which less is better.
 * EvaluateGoals weighs what is still open of each goal, while EvaluateGridWeight goes through the
 * cells and adds what EvaluateCellWeight and, where a tile stands, EvaluateTileWeight return.
 * Blocked spawners and a surplus of boosters come on top. The two sums stay separate, so whoever
 * wants the whole position adds them.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Evaluation;

public static partial class OptimalMovePicker
{
    private const int MostUsefulBoosters = 5;
    private const TileState HeldInPlace = TileState.ArmorMod | TileState.ZeroGravity;

    /// <summary>How much of the goals is left.</summary>
    public static float EvaluateGoals(GoalsSystem goalsSystem)
    {
        float weight = 0;
        // A goal at progress 0.75 adds 0.25 * 3000 = 750, and a finished one adds nothing.
        foreach ((GoalType goal, float progress) in goalsSystem.GetGoalProgressValues())
            weight += (1 - progress) * GetGoalWeight(goal);

        return weight;
    }

    /// <summary>How much stands on the board.</summary>
    public static float EvaluateGridWeight(Grid grid)
    {
        float weight = 0;
        int boosters = 0;
        int blockedSpawners = 0;

        foreach (Cell cell in grid.Cells)
        {
            // Has to start false for each cell, because EvaluateTileWeight only ever sets it to
            // true.
            bool isBooster = false;
            weight += EvaluateCellWeight(cell, grid, ref isBooster);
            if (isBooster)
                boosters++;

            if (!IsBlockedSpawner(cell))
                continue;

            weight += GetWeightFor("blocked_spawner");
            blockedSpawners++;
        }

        QzvDebug.Log(LogCat.Match3, $"Blocked: {blockedSpawners}");
        // Charged once and not per booster: six boosters and nine boosters both add 5.
        return boosters > MostUsefulBoosters ? weight + GetWeightFor("excess_booster") : weight;
    }

    public static float EvaluateCellWeight(Cell cell, Grid grid, ref bool isBooster)
    {
        float weight = 0;
        if (cell.BackgroundCount >= 1)
            weight += GetWeightFor("grass") * cell.BackgroundCount;

        if (cell.IvyCount > 0 && cell.IsAnyOf(CellState.Ivy))
            weight += GetWeightFor("ivy") * cell.IvyCount;

        return weight + (cell.Tile is { } tile
            ? EvaluateTileWeight(tile, cell, grid, ref isBooster)
            : GetWeightFor("empty_cell"));
    }

    private static bool IsBlockedSpawner(Cell cell) => cell.IsAnyOf(CellState.Spawner)
        && cell.Tile is { } tile
        && (tile.IsAnyOf(HeldInPlace) || !tile.IsMatchable());
}
