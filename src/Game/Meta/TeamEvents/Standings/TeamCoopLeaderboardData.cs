namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>The standings of a team event, sorted and ranked. The rows take no part in equality.</summary>
/// <param name="OwnScore">The player's score as the backend's record has it.</param>
/// <param name="TeamTotalScore">It may be above the last milestone.</param>
/// <param name="LocalLeaderboardVersion">Names the period to the backend.</param>
/// <param name="LocalLeaderboardId">Names the leaderboard to the backend.</param>
public sealed record TeamCoopLeaderboardData(
    int OwnScore, int TeamTotalScore, int LocalLeaderboardVersion = -1, string? LocalLeaderboardId = null)
{
    public List<TeamCoopLeaderboardEntryData> TeamLeaderboardEntries { get; init; } = [];

    /// <summary>Empty for a co-op.</summary>
    public List<TeamVsTeamLeaderboardEntryData> TeamVsTeamLeaderboardEntries { get; init; } = [];

    public bool Equals(TeamCoopLeaderboardData? other) =>
        other is not null
        && (OwnScore, TeamTotalScore) == (other.OwnScore, other.TeamTotalScore)
        && (LocalLeaderboardVersion, LocalLeaderboardId) == (other.LocalLeaderboardVersion, other.LocalLeaderboardId);

    public override int GetHashCode() => HashCode.Combine(OwnScore, TeamTotalScore, LocalLeaderboardVersion, LocalLeaderboardId);

    /// <summary>Sorts both lists, and gives each row its rank and that rank's prize.</summary>
    /// <param name="memberPrize">Returns the prize for a member's place, from 0.</param>
    /// <param name="teamPrize">Returns the prize for a team's place, from 0.</param>
    public void AssignRanks(Func<int, Dictionary<string, int>> memberPrize, Func<int, Dictionary<string, int>> teamPrize)
    {
        TeamLeaderboardEntries.Sort(static (first, second) =>
            (first.ContributionType, second.Score).CompareTo((second.ContributionType, first.Score)) is not 0 and int order
                ? order
                : string.CompareOrdinal(first.PlayerName, second.PlayerName));
        TeamVsTeamLeaderboardEntries.Sort(static (first, second) => first.TeamScore != second.TeamScore
            ? second.TeamScore.CompareTo(first.TeamScore)
            : string.CompareOrdinal(first.TeamName, second.TeamName));

        foreach ((int index, TeamCoopLeaderboardEntryData member) in TeamLeaderboardEntries.Index())
            (member.Rank, member.RewardDictionary) = (index + 1, memberPrize(index));

        foreach ((int index, TeamVsTeamLeaderboardEntryData team) in TeamVsTeamLeaderboardEntries.Index())
            (team.TeamRank, team.RewardDictionary) = (index + 1, teamPrize(index));
    }
}
