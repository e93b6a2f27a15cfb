namespace Tilewind.Match3.Model.Settings;

/// <summary>The priority of a kind of cell when the game places a booster.</summary>
public sealed class AutoBoosterSettlePriority
{
    public AutoBoosterSettlePriorityType AutoBoosterSettlePriorityType { get; init; }

    public int Priority { get; init; }
}
