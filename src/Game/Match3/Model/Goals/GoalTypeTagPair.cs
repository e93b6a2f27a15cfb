namespace Tilewind.Match3.Model.Goals;

/// <summary>A goal, and for goals of game events the tag that the goal panel shows.</summary>
public readonly record struct GoalTypeTagPair(GoalType GoalType, string? GoalTag = null);
