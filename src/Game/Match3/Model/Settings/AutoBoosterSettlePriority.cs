namespace Tilewind.Match3.Model.Settings;

/// <summary>How much a place speaks for itself when the game places a booster.</summary>
public sealed class AutoBoosterSettlePriority
{
    public AutoBoosterSettlePriorityType AutoBoosterSettlePriorityType { get; init; }

    public int Priority { get; init; }
}
