namespace Tilewind.Player.State;

/// <summary>The player's ranks by leaderboard: the latest from the server, and those last looked at.</summary>
public interface ISocialInfo
{
    int GetLastSeenRank(string category);

    void SetLastSeenRank(string category, int value);

    /// <summary>Records that the player has seen the current rank.</summary>
    void AssignSeenToVisualized(string category);

    /// <summary>Returns how many ranks the player has risen since last looking.</summary>
    int GetVisualizedSeenRankDif(string category);
}
