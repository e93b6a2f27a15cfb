namespace Tilewind.Match3.Model.Snapshots;

/// <summary>The goals of a level at one moment: what is left, and what there was at the start.</summary>
public sealed class GoalsSystemDto
{
    public GoalStateDto? goalsProgressLeft;
    public GoalStateDto? assistGoalProgressLeft;
    public GoalStateDto? originalGoals;
    public GoalStateDto? originalAssistGoals;

    public bool Equals(GoalsSystemDto other) =>
        IsSame(assistGoalProgressLeft, other.assistGoalProgressLeft)
        && IsSame(goalsProgressLeft, other.goalsProgressLeft)
        && IsSame(originalAssistGoals, other.originalAssistGoals)
        && IsSame(originalGoals, other.originalGoals);

    private static bool IsSame(GoalStateDto? first, GoalStateDto? second) => (first ?? new GoalStateDto()).Equals(second);
}
