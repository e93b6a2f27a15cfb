namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>Collects the tiles or boosters that the event's current milestone asks for.</summary>
public interface IMilestoneEventMatch3Manager : IGameEventMatch3Manager
{
    MilestoneTarget MilestoneTarget { get; }
}
