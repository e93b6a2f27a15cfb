namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>One member's row in the standings of a team.</summary>
public sealed class TeamCoopLeaderboardEntryData(string? playerId, string? name, string? avatar, string? country, int score)
{
    public string? PlayerId { get; } = playerId;

    public string? PlayerName { get; } = name;

    public string? PlayerAvatar { get; } = avatar;

    public string? PlayerCountry { get; } = country;

    public int Score { get; } = score;

    /// <summary>The rank, starting at 1. Equal scores do not share a rank.</summary>
    public int Rank { get; set; }

    public ContributionType ContributionType { get; init; } =
        score < 1 ? ContributionType.NotContributed : ContributionType.Contributed;

    /// <summary>The prize of the rank; empty for none.</summary>
    public Dictionary<string, int> RewardDictionary { get; set; } = [];

    /// <summary>In Unix seconds; 0 for never.</summary>
    public double LastNudgedTimestamp { get; set; }
}
