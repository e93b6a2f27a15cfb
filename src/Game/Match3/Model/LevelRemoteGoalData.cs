using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

/// <summary>The goals of one stage of a level, as its configuration row tells them.</summary>
public sealed partial class LevelRemoteGoalData
{
    public string Uid { get; init; } = "";

    public int Score { get; init; }

    public Dictionary<GoalType, int>? TileKindGoals { get; init; }
}
