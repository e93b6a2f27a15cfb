/*
 * Checks the ranking of team members and its conversion to list rows, each written as a short text
 * so that one comparison covers rank, order, prize and own mark.
 */
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Meta.TeamEvents.Standings;

namespace Tilewind.Tests.Meta;

public class TeamStandingsTests
{
    [Fact]
    public void Members_are_ranked_by_score_and_name_with_a_separator_before_those_without_a_score()
    {
        var data = new TeamCoopLeaderboardData(OwnScore: 50, TeamTotalScore: 170)
        {
            TeamLeaderboardEntries = [Member("Cy", 0), Member("Max", 50), Member("Bo", 0), Member("Al", 50), Member("Zoe", 70)],
        };

        // Ranks and rewards have to be assigned before the conversion below. The reward callback
        // counts places from 0, while the rows show ranks from 1.
        data.AssignRanks(static place => place == 0 ? new() { ["regular"] = 9 } : [], static _ => []);

        Assert.Equal(
            ["1 Zoe prize", "2 Al", "3 Max own", "-", "4 Bo", "5 Cy"],
            TeamCoopUIHelper.ConvertToLeaderboardItems("Max", teamUid: null, data, TeamEventLeaderboardType.MyTeam)
                .Select(static item => item is TeamCoopEventLeaderboardStandardItem row ? Describe(row) : "-"));
    }

    /// <summary>
    /// The name also serves as the id, which is how "Max" is found as the own entry.
    /// </summary>
    private static TeamCoopLeaderboardEntryData Member(string name, int score) => new(name, name, null, null, score);

    private static string Describe(TeamCoopEventLeaderboardStandardItem row) =>
        $"{row.Rank} {row.PlayerName}{(row.IsOwnEntry ? " own" : "")}{(row.RewardDictionary.Count > 0 ? " prize" : "")}";
}
