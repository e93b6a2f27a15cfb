using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Render.Goals;

/// <summary>The icon of a goal.</summary>
public sealed record GoalsIconsData(GoalType goal, Sprite? sprite);
