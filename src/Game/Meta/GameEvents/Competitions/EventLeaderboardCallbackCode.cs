namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Whether a leaderboard that closes showed a running or an ended event.</summary>
public enum EventLeaderboardCallbackCode
{
    Default = 0,
    Ended = 2,
}
