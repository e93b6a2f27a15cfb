/*
 * Checks how a player's place in a league group turns into a promotion or demotion zone, and how
 * the rows of the leaderboard are marked for it. LeagueZones.Of works out the zones from the rows
 * and rules, LeaderboardDisplayList.Build makes the display list with its borders, and MarkZones
 * or InsertRun then changes the rows. The tests build groups in which rank n has the score 100 -
 * n, so scores fall as places rise. Build and MarkZones work on the same row objects that the
 * tests hold, so results are read back from those.
 */
using Tilewind.Backend.Records.Events;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Tests.Meta;

public sealed class LeagueZonesTests
{
    public enum Moment
    {
        Running,
        Ended,
        EndedAfterAWarning,
    }

    /// <summary>Five of each group move up and five down. Place 0 is a player without a row.</summary>
    [Theory]
    [InlineData(League.Golden, 20, 5, Moment.Running, PlayerItemChangeAttribute.Up)]
    [InlineData(League.Golden, 20, 6, Moment.Running, PlayerItemChangeAttribute.Same)]
    [InlineData(League.Golden, 20, 15, Moment.Running, PlayerItemChangeAttribute.Same)]
    [InlineData(League.Golden, 20, 16, Moment.Running, PlayerItemChangeAttribute.Down)]
    [InlineData(League.Golden, 20, 0, Moment.Running, PlayerItemChangeAttribute.Down)]
    [InlineData(League.Silver, 20, 20, Moment.Running, PlayerItemChangeAttribute.Same)]
    [InlineData(League.Fire, 12, 9, Moment.Running, PlayerItemChangeAttribute.Same)]
    [InlineData(League.Fire, 12, 10, Moment.Running, PlayerItemChangeAttribute.Down)]
    [InlineData(League.Golden, 20, 20, Moment.Ended, PlayerItemChangeAttribute.Same)]
    [InlineData(League.Golden, 20, 6, Moment.EndedAfterAWarning, PlayerItemChangeAttribute.Down)]
    [InlineData(League.Golden, 20, 5, Moment.EndedAfterAWarning, PlayerItemChangeAttribute.Up)]
    [InlineData(League.Golden, 4, 4, Moment.EndedAfterAWarning, PlayerItemChangeAttribute.Up)]
    public void The_place_decides_where_the_player_is_heading(
        League league, int groupSize, int place, Moment moment, PlayerItemChangeAttribute expected)
    {
        List<PlayerEventLeaderboardItem> rows =
        [
            .. Enumerable.Range(1, groupSize).Select(static rank =>
                new PlayerEventLeaderboardItem(new BCLeaderboardUserData { Rank = rank, Score = 100 - rank })),
        ];
        // Place 0 matches no row, so Find returns null and no row becomes the player's own.
        rows.Find(row => row.Place == place)?.SetType(PlayerItemType.OwnSubmitted);
        var rules = new LeagueRules(league, Promoted: 5, Demoted: 5, HasZones: true);

        // Both ended moments pass true for isEnded; they differ in whether the player had been in
        // the demotion zone before.
        var zones = LeagueZones.Of(rows, rules, currentScore: 0, moment != Moment.Running, moment == Moment.EndedAfterAWarning);

        Assert.Equal(expected == PlayerItemChangeAttribute.Up, zones.IsInPromotionZone);
        Assert.Equal(expected == PlayerItemChangeAttribute.Down, zones.IsInDemotionZone);
        // Marks are checked while the event runs, and place 0 has no row to look at: rows[place -
        // 1] would be out of range.
        if (moment == Moment.Running && place > 0)
        {
            LeaderboardDisplayList.MarkZones(LeaderboardDisplayList.Build(rows, rules, zones), league);
            Assert.Equal(expected, rows[place - 1].ChangeAttribute);
        }
    }

    [Fact]
    public void The_final_standings_of_a_demoted_player_mark_no_other_row()
    {
        List<PlayerEventLeaderboardItem> rows =
        [
            .. Enumerable.Range(1, 20).Select(static rank =>
                new PlayerEventLeaderboardItem(new BCLeaderboardUserData { Rank = rank, Score = 100 - rank })),
        ];
        // The player is last, at place 20, with places 16 to 19 also inside the last five.
        rows[^1].SetType(PlayerItemType.OwnSubmitted);
        var rules = new LeagueRules(League.Golden, Promoted: 5, Demoted: 5, HasZones: true);

        var zones = LeagueZones.Of(rows, rules, currentScore: 0, isEnded: true, wasInDemotionZone: true);
        LeaderboardDisplayList.MarkZones(LeaderboardDisplayList.Build(rows, rules, zones), League.Golden);

        // While the event runs, places 16 to 19 would be marked as going down. In the final
        // standings that mark belongs to the player's own row.
        Assert.All(rows.SkipLast(1), static row => Assert.Equal(PlayerItemChangeAttribute.Same, row.ChangeAttribute));
        Assert.Equal(PlayerItemChangeAttribute.Down, rows[^1].ChangeAttribute);
    }

    [Fact]
    public void A_run_above_the_best_score_moves_the_players_that_it_beats_down_by_a_place()
    {
        List<PlayerEventLeaderboardItem> rows =
        [
            .. Enumerable.Range(1, 20).Select(static rank =>
                new PlayerEventLeaderboardItem(new BCLeaderboardUserData { Rank = rank, Score = 100 - rank })),
        ];
        rows[^1].SetType(PlayerItemType.OwnSubmitted);
        // A score of 96 equals that of rank 4 (100 - 4). The run goes behind the row it ties with
        // and so takes place 5, pushing the old fifth to sixth.
        var run = new PlayerEventLeaderboardItem(new BCLeaderboardUserData { Score = 96 });
        run.SetType(PlayerItemType.OwnUnsubmitted);
        var rules = new LeagueRules(League.Silver, Promoted: 5, Demoted: 5, HasZones: true);
        var zones = LeagueZones.Of(rows, rules, currentScore: 96, isEnded: false, wasInDemotionZone: false);
        List<EventLeaderboardItemBase> items = LeaderboardDisplayList.Build(rows, rules, zones);

        // The list has to be built first, because the run is inserted into it. The callback writes
        // the new place into each row that InsertRun moves.
        LeaderboardDisplayList.InsertRun(items, run, isTailed: false, static (row, place) => row.Place = place);

        // Borders are filtered out by type. The 20 rows and the run make 21 entries, and the last,
        // the player's own submitted row, is left out, so places 1 to 20 must follow without a
        // gap.
        IEnumerable<int> places = items.OfType<PlayerEventLeaderboardItem>().SkipLast(1).Select(static row => row.Place);
        Assert.Equal(5, run.Place);
        Assert.Equal(Enumerable.Range(1, 20), places);
        // Five players, the run among them, stand before the border at index 5, so the promotion
        // zone keeps its size and the old fifth drops out of it.
        Assert.Equal(5, items.FindIndex(static item => item is PromotionZoneBorderItem));
    }
}
