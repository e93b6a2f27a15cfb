/*
 * Holds one row and tells by its uid whether it is the current player's.
 */
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents;

/// <summary>A row of a leaderboard.</summary>
public sealed class LeaderboardItem(string avatar, int score, string name, string uid)
{
    public string Uid { get; } = uid;

    public string Avatar { get; } = avatar;

    public string Name { get; set; } = name;

    public int Score { get; set; } = score;

    /// <summary>
    /// Stays 0 until it is set after construction.
    /// </summary>
    public int Rank { get; set; }

    public bool IsLocalPlayer(IAccountManager accountManager) => Uid == accountManager.Profile.Uid;
}
