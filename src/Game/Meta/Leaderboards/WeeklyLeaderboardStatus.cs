namespace Tilewind.Meta.Leaderboards;

public enum WeeklyLeaderboardStatus
{
    /// <summary>A period runs that the player has not joined yet, or there is no saved state.</summary>
    Inactive = 0,

    Active = 1,

    /// <summary>The joined period is over, and has not been closed yet.</summary>
    Ended = 2,

    /// <summary>The player has joined no period, and no running one is known.</summary>
    OutOfBounds = 3,
}
