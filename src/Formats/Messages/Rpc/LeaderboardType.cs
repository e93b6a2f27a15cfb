namespace Tilewind.Formats.Messages.Rpc;

/// <summary>The boards to fetch.</summary>
[Flags]
public enum LeaderboardType
{
    LeaderboardTypeNone = 0,
    LeaderboardTypeWorld = 1,
    LeaderboardTypeCountry = 2,
    LeaderboardTypeFriends = 4,
    LeaderboardTypeTeamWorld = 8,
    LeaderboardTypeTeamCountry = 16,
    LeaderboardTypeAll = 31,
}
