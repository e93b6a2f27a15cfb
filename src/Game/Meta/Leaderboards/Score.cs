namespace Tilewind.Meta.Leaderboards;

/// <summary>One row of a leaderboard: a player or a team.</summary>
/// <param name="Avatar">A player's picture, or the uid of a team's logo.</param>
/// <param name="Position">The rank that is shown; 1 is the best.</param>
/// <param name="LastLocation">Null for a team.</param>
/// <param name="LastLevel">The uid of the highest passed level; null for a team.</param>
/// <param name="IsOwnPlayer">The row is that of the player, or of the player's team.</param>
public readonly record struct Score(
    string Uid,
    string? Name,
    string? Country,
    int Trophies,
    string? Avatar,
    int Position,
    string? LastLocation,
    string? LastLevel,
    bool IsOwnPlayer);
