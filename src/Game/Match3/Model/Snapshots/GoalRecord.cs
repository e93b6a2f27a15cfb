/*
 * Pairs a goal type with its count for GoalStateDto's lists.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Snapshots;

public readonly record struct GoalRecord(GoalType goalType, int value);
