namespace Tilewind.Meta.GameEvents;

/// <summary>An event that pays along a chain of milestones.</summary>
public interface IGameEventWithMilestones
{
    int GetLastMilestoneIndex();
}
