using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Goals;

/// <summary>How the icon of a goal flies to the goal panel.</summary>
public sealed record GoalsAnimationData(GoalType goal, FxType fx, GoalIconFlySettingsAsset settings);
