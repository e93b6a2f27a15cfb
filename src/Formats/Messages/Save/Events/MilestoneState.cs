namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>How far a milestone of a team event is.</summary>
public enum MilestoneState
{
    ToBeReached = 0,

    /// <summary>The team reached it, but the player has not done enough for it.</summary>
    ReachedWithoutYou = 1,

    ReachedAndReadyToCollect = 2,
    Collected = 3,
}
