namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>One goal of an event, with its reward.</summary>
public interface IGameEventMilestone
{
    string EventUid { get; }

    /// <summary>The reward's uid, <see cref="MilestoneBase.GiftBoxKey"/> for several, or null for no reward.</summary>
    string? RewardUid { get; }

    int RewardNumber { get; }

    string ScoreSpriteName { get; }

    string? RewardSpriteName { get; }

    /// <summary>The event's score at which this milestone becomes the current one.</summary>
    int StartScore { get; }

    int Goal { get; }

    /// <summary>The target's name in lower case.</summary>
    string GoalName { get; }

    /// <summary>Null unless the reward is a gift box. Scores of events that are not running are left out.</summary>
    Dictionary<string, int>? GiftBoxContent { get; }

    int GetGoal();

    /// <summary>Converts the event's score into the number that is compared with <see cref="Goal"/>.</summary>
    int GetRelativeScore(int totalScore);

    bool IsGiftBoxReward();

    MilestoneTarget GetMilestoneTarget();
}
