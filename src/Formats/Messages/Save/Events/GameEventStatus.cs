namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>How far the player is with a timed event.</summary>
public enum GameEventStatus
{
    /// <summary>The player has no state of the event.</summary>
    Missing = -1,

    None = 0,
    Active = 1,
    Accomplished = 2,
    Failed = 3,
    AccomplishedZazevovozizViewed = 4,
    AccomplishmentRewardCollected = 5,
    FailureRewardCollected = 6,
    Ended = 7,
    EndRewardCollected = 8,
    AccomplishedAndAllMiletonesCollected = 9,
}
