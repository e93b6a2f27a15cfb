namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>How a leaderboard combines the scores that a player posts.</summary>
public enum SocialLeaderboardType
{
    HIGH_VALUE = 0,
    CUMULATIVE = 1,
    LAST_VALUE = 2,
    LOW_VALUE = 3,
}
