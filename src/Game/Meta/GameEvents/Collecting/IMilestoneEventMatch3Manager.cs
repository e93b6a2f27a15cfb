namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>Collects tiles or boosters of one sort, the target of the event's present milestone.</summary>
public interface IMilestoneEventMatch3Manager : IGameEventMatch3Manager
{
    MilestoneTarget MilestoneTarget { get; }
}
