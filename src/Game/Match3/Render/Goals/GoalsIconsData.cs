/*
 * Pairs a goal with its icon, for the lookup in GetGoalIcon.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Render.Goals;

public sealed record GoalsIconsData(GoalType goal, Sprite? sprite);
