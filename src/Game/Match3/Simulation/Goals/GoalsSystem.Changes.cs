using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class GoalsSystem
{
    // The goals that a walk looks at: reducing them changes the counts themselves.
    private readonly List<GoalType> _cachedGoals = new(3);

    /// <summary>Takes one from a goal; false when the level does not have it, or no longer.</summary>
    public bool TryReduceGoalIfNeeded(GoalType goal)
    {
        if (!IsGoalExist(goal))
            return false;

        GoalProgressLeft.Reduce(goal, 1);
        return true;
    }

    public bool TryIncreaseGoalIfNeeded(GoalType goal)
    {
        if (!IsGoalExist(goal))
            return false;

        GoalProgressLeft.Reduce(goal, -1);
        return true;
    }

    /// <summary>Adds one to a goal, which becomes a goal of the level if it was none.</summary>
    public void TryAddGoalIfNeeded(GoalType goal)
    {
        _dynamicGoals ??= new GoalState();
        AddOne(GoalProgressLeft, goal);
        AddOne(_dynamicGoals, goal);
    }

    public void RemoveRemainingGoalsExceptScore() => GoalProgressLeft.RemoveGoalsExceptScore();

    /// <summary>Counts a tile that is collected for every goal it belongs to, and lists them.</summary>
    public void ReduceGoalsOnTileDestroyIfNeeded(
        TileSpeciality speciality,
        TileState state,
        TileKinds kind,
        List<GoalTypeTagPair> affectedGoals)
    {
        ListGoalsLeft();
        foreach (GoalType goal in _cachedGoals)
        {
            if (GoalState.IsTileGridBasedGoalRelatedItem(speciality, state, kind, goal) && TryReduceGoalIfNeeded(goal))
                affectedGoals.Add(new GoalTypeTagPair(goal));
        }

        CreditGameEvents(speciality, kind, affectedGoals);
    }

    /// <summary>Counts a layer that a tile loses for the first goal it belongs to.</summary>
    public GoalType ReduceGoalOnModRemoveIfNeeded(TileState mod)
    {
        if (mod == TileState.None)
            return GoalType.None;

        ListGoalsLeft();
        foreach (GoalType goal in _cachedGoals)
        {
            if (!GoalState.IsModStateRelatedToGoal(mod, goal) || !TryReduceGoalIfNeeded(goal))
                continue;

            CreditLabel(mod);
            return goal;
        }

        return GoalType.None;
    }

    /// <summary>Counts the last layer of a cell, which is about to go.</summary>
    public GoalType ReduceGoalOnCellBackgroundDamageIfNeeded(Cell cell)
    {
        if (cell.IvyCount == 1)
            return ReduceGoalOfCell(cell, CellState.Ivy, GoalType.Ivy);

        if (cell.BackgroundCount != 1)
            return GoalType.None;

        GoalType goal = ReduceGoalOfCell(cell, CellState.BackOne, GoalType.Backgrounds);
        return goal != GoalType.None ? goal : ReduceGoalOfCell(cell, CellState.Petal, GoalType.Petal);
    }

    private static void AddOne(GoalState goals, GoalType goal)
    {
        goals.AddNewGoal(goal, 0);
        goals.Reduce(goal, -1);
    }

    private GoalType ReduceGoalOfCell(Cell cell, CellState state, GoalType goal) =>
        cell.IsAnyOf(state) && TryReduceGoalIfNeeded(goal) ? goal : GoalType.None;

    private void ListGoalsLeft()
    {
        _cachedGoals.Clear();
        foreach ((GoalType goal, int count) in GoalProgressLeft)
        {
            if (count >= 1)
                _cachedGoals.Add(goal);
        }
    }
}
