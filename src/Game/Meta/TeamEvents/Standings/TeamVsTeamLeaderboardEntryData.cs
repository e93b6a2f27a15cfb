namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>One team's row in the standings of a battle.</summary>
public sealed class TeamVsTeamLeaderboardEntryData(string? teamUid, string? name, string? icon, int score)
{
    public string? TeamUid { get; } = teamUid;

    public string? TeamName { get; } = name;

    public string? TeamIcon { get; } = icon;

    public int TeamScore { get; } = score;

    /// <summary>The rank, starting at 1.</summary>
    public int TeamRank { get; set; }

    /// <summary>The prize for the rank; empty for none.</summary>
    public Dictionary<string, int> RewardDictionary { get; set; } = [];
}
