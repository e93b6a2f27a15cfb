namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The line between two zones of a leaderboard.</summary>
public abstract class ZoneBorderItem(int score, int numberOfPlayers) : EventLeaderboardItemBase
{
    /// <summary>The score of the row at the border, or 0.</summary>
    public int Score { get; } = score;

    /// <summary>The number of places in the zone.</summary>
    public int NumberOfPlayers { get; } = numberOfPlayers;
}
