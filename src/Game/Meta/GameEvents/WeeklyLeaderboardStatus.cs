namespace Tilewind.Meta.GameEvents;

public enum WeeklyLeaderboardStatus
{
    Inactive = 0,
    Active = 1,
    Ended = 2,

    /// <summary>The time of the period that the player joined is over, and another has begun.</summary>
    OutOfBounds = 3,
}
