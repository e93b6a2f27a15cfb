namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>An event whose score leads through a chain of goals.</summary>
public interface IGameEventWithMilestones
{
    int CurrentScore { get; }

    /// <summary>The score before the last gain.</summary>
    int PreviousTotalScore { get; }

    int GetCurrentMilestoneIndex();

    /// <summary>Returns the index of the milestone that was current before the last gain.</summary>
    int GetPreviousMilestoneIndex();

    int GetLastMilestoneIndex();

    /// <summary>Clamps the index. Returns null only if the event has no milestones.</summary>
    IGameEventMilestone? GetMilestoneByIndex(int index);

    /// <summary>Returns the analytics labels of a milestone's reward, or null if the event has no milestones.</summary>
    GameEventCurrencyFlowData? GetCurrencyFlowAnalyticsData(int milestoneIndex);
}
