using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Render.Goals;

/// <summary>Lists goals whose icons don't fly to the goal panel.</summary>
public sealed class SharedGoalVisualSettingsAsset
{
    private HashSet<GoalType>? _skipFlyGoalsEnum;

    /// <summary>Names of goals; those that don't exist are skipped.</summary>
    internal List<string>? _skipFlyGoals;

    public bool IsGoalFlyingAllowed(GoalType goal)
    {
        _skipFlyGoalsEnum ??=
        [
            .. (_skipFlyGoals ?? [])
                .Where(static name => Enum.TryParse(name, out GoalType _))
                .Select(Enum.Parse<GoalType>),
        ];
        return !_skipFlyGoalsEnum.Contains(goal);
    }
}
