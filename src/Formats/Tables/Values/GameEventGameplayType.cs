namespace Tilewind.Formats.Tables.Values;

/// <summary>The rules by which a timed event is played.</summary>
public enum GameEventGameplayType
{
    None = -1,
    Completion = 0,

    /// <summary>A leaderboard with leagues.</summary>
    Competition = 1,

    /// <summary>Milestones of collected tiles or power-ups.</summary>
    Collection = 2,

    /// <summary>A competition over a map of its own.</summary>
    SideMap = 3,

    /// <summary>A side map that also opens when the main progression is complete.</summary>
    EndOfContent = 7,

    /// <summary>Milestones of tickets that won levels earn.</summary>
    Sweepstakes = 8,
}
