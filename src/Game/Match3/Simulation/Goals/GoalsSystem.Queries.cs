using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class GoalsSystem
{
    /// <summary>What the player has reached of each goal.</summary>
    public GoalState ProgressAchieved => OriginalGoals - GoalProgressLeft;

    /// <summary>What is left of all goals of the start together.</summary>
    public int NumberOfOverAllGoalsLeft
    {
        get
        {
            int left = 0;
            foreach (GoalType goal in GoalTypeExtensions.GetAllSingularGoals())
            {
                if (GetOriginalGoalCount(goal) != 0)
                    left += GetLeftGoalCount(goal);
            }

            return left;
        }
    }

    /// <summary>How much of a goal the board holds.</summary>
    public int GetExistingGoalCount(Grid grid, GoalType goal) => GoalProgressLeft.CountCellsRelatedToGoal(grid, goal);

    public bool IsGoalExist(GoalType goal) => GoalProgressLeft.DoesGoalExist(goal);

    public int GetLeftGoalCount(GoalType goal) => GoalProgressLeft.GetGoalValue(goal);

    public int GetOriginalGoalCount(GoalType goal) => OriginalGoals.GetGoalValue(goal);

    public int GetAchievedGoalCount(GoalType goal) => GetOriginalGoalCount(goal) - GetLeftGoalCount(goal);

    public bool HasCompletedGoals() => !GoalProgressLeft.AnyGoalsLeft();

    /// <summary>The share achieved of every goal, also of what mechanics added during play.</summary>
    public Dictionary<GoalType, float> GetGoalProgressValues()
    {
        Dictionary<GoalType, float> values = [];
        foreach (GoalType goal in GoalTypeExtensions.GetAllSingularGoals())
        {
            int total = GetOriginalGoalCount(goal) + (_dynamicGoals?.GetGoalValue(goal) ?? 0);
            if (total != 0)
                values[goal] = 1 - ((float)GetLeftGoalCount(goal) / total);
        }

        return values;
    }
}
