namespace Tilewind.Player.State;

/// <summary>The player's ranks by leaderboard: the latest from the server, and those last looked at.</summary>
public interface ISocialInfo
{
    int GetLastSeenRank(string category);

    void SetLastSeenRank(string category, int value);

    /// <summary>The player has looked at the leaderboard.</summary>
    void AssignSeenToVisualized(string category);

    /// <summary>How many ranks the player has risen since.</summary>
    int GetVisualizedSeenRankDif(string category);
}
