namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>How often a leaderboard begins a new period.</summary>
public enum RotationType
{
    NEVER = 0,
    DAILY = 1,
    WEEKLY = 2,
    MONTHLY = 3,
    YEARLY = 4,
}
