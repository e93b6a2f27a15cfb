/*
 * Plays the ranking features through the whole game: loading and storing boards, the weekly
 * tournament with its prize, climbs, and team standings. Nearly all tests get their journey from
 * Start, which has enough levels won for the tournament and returns once the ranks are loaded. A
 * test then changes trophies, connection, server faults or time, often restarts the game, and
 * compares managers, coins or visible rows with values it read earlier. Order matters throughout:
 * baselines are read before the step they measure, and faults are set before the request they
 * should hit.
 */
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Tables;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Teams;
using Tilewind.Player;
using Tilewind.Player.Profiles;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class LeaderboardJourneys
{
    private const string Post = "PostScoreToLeaderboard";
    private const string Fetch = "/leaderboard/GetLeaderboardsScore";
    private const string Weekly = LeaderboardFilterTypes.PlayersWeekly;
    private const int FirstPrizeCoins = 1000;

    private static readonly TimeSpan s_week = TimeSpan.FromDays(7);

    /// <summary>
    /// Storage is proven by comparison: the country rank is read while connected, then the game
    /// starts again offline and must give the same rank and hold data for every tab name.
    /// </summary>
    [Fact]
    public void Ranks_shows_five_boards_and_keeps_them_without_a_connection()
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(9);
        journey.OpenRanks();
        foreach (string tabs in (string[])["Weekly", "Players-World", "Players-Country", "Teams-World", "Teams-Country"])
        {
            // The names double as paths: "Teams-World" taps TeamsTab and then WorldTab, while
            // "Weekly" has no dash and gives a single tap.
            Array.ForEach(tabs.Split('-'), tab => journey.Tap($"LeaderboardModal/{tab}Tab"));
            journey.KeepPicture("ranks-" + tabs);
            Assert.True(Sight.FindAll<LoopScrollListItem>().Count() >= 6);
        }

        int rank = journey.WaitForRanks().GetOwnPlayerRankPosition(LeaderboardFilterTypes.PlayersCountry);
        journey.Quit();
        // The connection goes between Quit and Start, so the second run has only what the first
        // one stored.
        journey.GoOffline();
        journey.Start();

        var stored = journey.Resolve<ILeaderboardManager>();
        Assert.All(LeaderboardFilterTypes.ValidaTabNames, name => Assert.True(stored.HasData(name)));
        Assert.Equal(rank, stored.GetOwnPlayerRankPosition(LeaderboardFilterTypes.PlayersCountry));
    }

    /// <summary>
    /// Covers two weeks in one journey, because a prize paid twice or trophies carried over would
    /// only show after a further restart.
    /// </summary>
    [Fact]
    public void Trophies_won_offline_count_and_the_prize_comes_once_after_the_week()
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(150);
        journey.GoOffline();
        journey.WinLevels(2);
        journey.GoOnline();
        // The 150 were added online and each of the two offline wins is worth one trophy, so 152
        // is reached only if the offline ones are sent after reconnecting.
        journey.WaitUntil(() => journey.PostedTrophies() == 152, "the missing trophies are posted");
        journey.ClosePopups();
        // Read after the wins and popups are done, so coins earned by playing levels don't mix
        // with the prize.
        long coins = journey.Coins;

        // Three weeks pass, yet the ended standings must still show 152 and only one prize may be
        // paid.
        journey.Restart(away: 3 * s_week);
        journey.DismissUntil(ModalsType.LeaderboardModal);
        journey.KeepPicture("ranks-ended");
        Assert.Equal(152, journey.WaitForRanks().GetFilteredScoresData(Weekly).UserTrophies);
        journey.Tap("LeaderboardModal/CloseButton");
        journey.WaitForModal(ModalsType.WeeklyEventCongrats);
        journey.KeepPicture("ranks-congratulation");
        // The prize is already in the balance while the congratulation is showing.
        Assert.Equal(coins + FirstPrizeCoins, journey.Coins);

        // Restarting with no time away must not pay again, and by now the new week is running with
        // a score of zero.
        journey.Restart();
        journey.WaitForRanks();
        journey.ClosePopups();
        Assert.Equal(coins + FirstPrizeCoins, journey.Coins);
        Assert.Equal((WeeklyLeaderboardStatus.Active, 0), (WeekOf(journey).Status, WeekOf(journey).WeeklyTrophiesScore));

        // The second week counts its own trophies, and pays as well.
        journey.AddWeeklyTrophies(140);
        // The posted total runs on across weeks, 152 + 140 = 292, whereas the weekly score began
        // again at zero.
        journey.WaitUntil(() => journey.PostedTrophies() == 152 + 140, "the trophies of the second week are posted");
        journey.Restart(away: s_week);
        journey.DismissUntil(ModalsType.LeaderboardModal);
        journey.WaitForRanks();
        journey.ClosePopups();
        Assert.Equal(coins + (2 * FirstPrizeCoins), journey.Coins);
    }

    /// <summary>
    /// Hides all modals instead of tapping the close button, so the prize arrives through the
    /// currency reward modal and the congratulation is not waited for. The last check waits for the
    /// coin counter rather than reading the balance.
    /// </summary>
    [Fact]
    public void The_prize_reaches_the_counter_although_the_congratulation_never_gets_its_turn()
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(150);
        journey.WaitUntil(() => journey.PostedTrophies() == 150, "the trophies are posted");
        long coins = journey.Coins;
        journey.Restart(away: s_week);
        journey.DismissUntil(ModalsType.LeaderboardModal);
        journey.WaitForRanks();

        // A link that comes in clears the way like this. Closing the ranks books the prize.
        journey.Modals.HideAllModals();
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.ClosePopups();

        journey.WaitForCoinCounter(coins + FirstPrizeCoins);
    }

    /// <summary>
    /// Seven days at 10 wins give 70 trophies and a prize; at 2 wins they give 14 and none. While
    /// the standings are refused, both cases must stay Ended, since nobody can yet know who won.
    /// Once they load, the case without a prize moves on to Active, and the other remains Ended
    /// with its reward pending.
    /// </summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(2, false)]
    public void A_week_is_only_closed_by_its_final_standings(int winsPerDay, bool winsPrize)
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(7 * winsPerDay);
        journey.AllowError("Refused on order");
        // Set before the restart, so the new run meets the refusal from its first fetch of the
        // standings.
        journey.Faults.Always(Fault.Refused(1), Fetch);
        journey.Restart(away: s_week);
        journey.WaitForSignIn();
        journey.Run(2);
        Assert.Equal(WeeklyLeaderboardStatus.Ended, WeekOf(journey).Status);

        journey.Faults.Clear();
        journey.Resolve<ILeaderboardManager>().ReloadAllData(affectUi: true);
        journey.Run(2);

        Assert.Equal(winsPrize, journey.WaitForRanks().HasWeeklyRewardForCurrentOwnPosition());
        Assert.Equal(winsPrize ? WeeklyLeaderboardStatus.Ended : WeeklyLeaderboardStatus.Active, WeekOf(journey).Status);
        // A pending prize must bring up the ranks without a tap; without a prize there is nothing
        // to wait for.
        if (winsPrize)
            journey.DismissUntil(ModalsType.LeaderboardModal);
    }

    [Fact]
    public void A_refused_schedule_is_asked_for_again()
    {
        // Builds the journey by hand instead of using Start, because the fault has to be in place
        // before the game first asks for the schedule. It strikes once, so Active can be reached
        // only by a second request.
        var start = new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament, ReportError = static _ => { } };
        start.Faults.Once(Fault.Http500, "GetLeaderboardConfig");
        using var journey = new Journey(start);

        journey.WaitUntil(() => WeekOf(journey).Status == WeeklyLeaderboardStatus.Active, "the tournament is joined");
    }

    /// <summary>
    /// Checks the order of saving and posting: if the post went out before the win was saved,
    /// killing the game at that moment would lose a trophy that the server already has.
    /// </summary>
    [Fact]
    public void A_trophy_is_posted_only_when_its_win_is_saved()
    {
        using Journey journey = Start();
        int trophies = journey.Profile.Trophies;
        int posts = journey.Faults.CountOf(Post);
        journey.OpenLevel();
        journey.Win();
        // Steps singly and stops as soon as the post is counted; a longer run would give a late
        // save time to finish and hide a wrong order.
        while (journey.Faults.CountOf(Post) == posts)
            journey.Stage.Step();

        journey.Kill();
        journey.Start();

        Assert.Equal(trophies + 1, journey.Profile.Trophies);
    }

    /// <summary>
    /// The first post, 3 trophies, is refused and must be made up for later. The next 4 are added
    /// while a reload is under way. Both totals must end at 7: losing the first post would give 4,
    /// and sending the second twice would give 11.
    /// </summary>
    [Fact]
    public void A_failed_post_is_made_up_for_and_one_that_crosses_a_fetch_is_not_repeated()
    {
        using Journey journey = Start();
        journey.AllowError("Refused on order");
        journey.Faults.Once(Fault.Refused(1), Post);
        journey.AddWeeklyTrophies(3);
        Assert.Equal(0, journey.PostedTrophies());

        // The reload is not waited for, so the post that follows overlaps it.
        journey.Resolve<ILeaderboardManager>().ReloadAllData(affectUi: true);
        journey.AddWeeklyTrophies(4);
        journey.Run(3);

        Assert.Equal((7, 7), (journey.PostedTrophies(), WeekOf(journey).WeeklyTrophiesScore));
    }

    /// <summary>
    /// An answer without boards must neither leave the ranks waiting forever nor wipe the rows
    /// loaded before.
    /// </summary>
    [Fact]
    public void Boards_missing_from_an_answer_stop_loading_and_keep_their_rows()
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(9);
        journey.Faults.Always(Fault.EmptyResult, Fetch);

        journey.Resolve<ILeaderboardManager>().ReloadAllData(affectUi: true);

        ILeaderboardManager leaderboards = journey.WaitForRanks();
        Assert.All(LeaderboardFilterTypes.ValidaTabNames, name => Assert.True(leaderboards.HasData(name)));
    }

    /// <summary>
    /// A million trophies puts the player first on the world and country boards. The weekly row
    /// must keep its 9 and the team row must equal the copy taken before the update.
    /// </summary>
    [Fact]
    public void A_win_and_a_new_avatar_leave_the_weekly_score_and_the_row_of_the_team_alone()
    {
        const int trophies = 1_000_000;
        using Journey journey = Start();
        journey.OpenTeamScreen();
        journey.JoinTeam();
        journey.AddWeeklyTrophies(9);
        ILeaderboardManager leaderboards = journey.WaitForRanks();
        Score team = OwnRow(LeaderboardFilterTypes.TeamsWorld);

        leaderboards.UpdateLocalPlayerState(new LocalPlayerUpdateData { Trophies = trophies }, silentHandling: true);
        journey.Resolve<IAccountManager>().ChangeNameAndAvatar("another", displayName: null);

        Assert.Equal((team, 9), (OwnRow(LeaderboardFilterTypes.TeamsWorld), OwnRow(Weekly).Trophies));
        Assert.All(
            [OwnRow(LeaderboardFilterTypes.PlayersWorld), OwnRow(LeaderboardFilterTypes.PlayersCountry)],
            row => Assert.Equal((1, trophies, "another"), (row.Position, row.Trophies, row.Avatar)));

        // Looks the row up anew on each call, so the checks see the boards as they are after the
        // update.
        Score OwnRow(string category) => leaderboards.GetFilteredScoresData(category).FindOwnScore(out _)!.Value;
    }

    /// <summary>
    /// The range up to 3 covers places 1 to 3, but 1 and 3 have rules of their own, leaving it only
    /// place 2. One exact rule stands before the range and one after, so list order must not
    /// decide. Places 0 and 4 have no reward.
    /// </summary>
    [Fact]
    public void A_rule_for_one_place_overrides_a_range_which_only_fills_gaps()
    {
        using Journey journey = Start();
        var rewards = journey.Resolve<WeeklyLeaderboardRewardsManager>();
        rewards.UpdateRewards([Pay(100, new() { RankAbs = 1 }), Pay(20, new() { RankUpTo = 3 }), Pay(5, new() { RankAbs = 3 })]);

        Assert.Equal([null, 100, 20, 5, null], Enumerable.Range(0, 5).Select(place => rewards.GetRewardFor(place)?["regular"]));

        static BCPayoutRule Pay(int coins, BCRank rank) => new() { Rank = rank, Reward = new(new() { ["regular"] = coins }) };
    }

    /// <summary>
    /// Opening and closing the ranks first settles the old place as seen. After 5 more trophies the
    /// next opening starts from that place, moves to the new one and leaves a delta of zero, so
    /// there is nothing to replay. A smaller number is a better place.
    /// </summary>
    [Fact]
    public void A_climb_is_played_once_and_ends_at_the_new_place()
    {
        using Journey journey = Start();
        journey.AddWeeklyTrophies(12);
        journey.OpenRanks();
        journey.Tap("LeaderboardModal/CloseButton");
        int before = journey.WaitForRanks().GetOwnPlayerRankPosition(Weekly);
        journey.AddWeeklyTrophies(5);
        int after = journey.WaitForRanks().GetOwnPlayerRankPosition(Weekly);
        Assert.True(after < before);

        journey.OpenRanks();
        journey.Run(0.5);
        Assert.Equal(before, ShownPlace());
        journey.Run(6);
        journey.KeepPicture("ranks-climbed");

        Assert.Equal(after, ShownPlace());
        Assert.Equal(0, journey.WaitForRanks().GetLastDeltas().GetDelta(Weekly));

        // Finds the visible "You" label, goes up to its row and down to the badge, so the test
        // reads the place being displayed, not the manager's.
        static int ShownPlace() => Sight.Named("You").First(Sight.IsOnScreen)
            .SceneObject.GetInParents<RankUiItem>()!.SceneObject.GetInChildren<RankBadgePosition>()!.CurrentPosition;
    }

    /// <summary>
    /// Moves from the team with the fewest members to the one with the highest score. The better
    /// place belongs to another team, so the delta must not be positive.
    /// </summary>
    [Fact]
    public void Another_teams_place_is_no_climb_and_every_ranked_team_can_be_found_and_joined()
    {
        using Journey journey = Start();
        var social = journey.Resolve<ISocialManager>();
        JoinRanked(static teams => teams.MinBy(static team => team.MembersNumber)!);
        journey.OpenRanks();
        journey.Tap("LeaderboardModal/TeamsTab");
        // Shows the first team's place before leaving, which gives the later delta an old place it
        // could wrongly be measured from.
        journey.Run(3);
        journey.Tap("LeaderboardModal/CloseButton");
        bool hasLeft = false;
        social.LeaveTeam(social.CurrentTeam!.TeamUid, (success, _) => hasLeft = success);
        journey.WaitUntil(() => hasLeft, "the player has left");

        JoinRanked(static teams => teams.MaxBy(static team => team.Scores)!);
        Assert.InRange(journey.WaitForRanks().GetLastDeltas().GetDelta(LeaderboardFilterTypes.TeamsWorld), int.MinValue, 0);

        // Search, join and listing are waited for in turn, since the search and membership results
        // arrive later. The player's own team row must then carry the chosen name and at least the
        // score the search gave.
        void JoinRanked(Func<List<TeamPublicInfo>, TeamPublicInfo> choose)
        {
            TeamPublicInfo? team = null;
            social.SearchTeams("ferries", (found, _, _) => team = choose(found));
            journey.WaitUntil(() => team is not null, "the search has ended");
            social.JoinTeam(team!.Id, null);
            journey.WaitUntil(() => social.CurrentTeam is not null, "the player is in");
            Score listed = journey.WaitForRanks().GetFilteredScoresData(LeaderboardFilterTypes.TeamsWorld).FindOwnScore(out _)!.Value;
            Assert.Equal((team.Name, true), (listed.Name, listed.Trophies >= team.Scores));
        }
    }

    /// <summary>
    /// Fetching fails from before the player joins, so the rows can come only from standings loaded
    /// earlier.
    /// </summary>
    [Fact]
    public void The_ranks_of_teams_survive_a_change_of_teams_after_which_they_cannot_be_loaded()
    {
        using Journey journey = Start();
        journey.AllowError("code=");
        journey.OpenTeamScreen();
        journey.Faults.Always(Fault.Http500, Fetch);
        journey.JoinTeam();

        journey.OpenRanks();
        journey.Tap("LeaderboardModal/TeamsTab");
        journey.WaitUntil(static () => Sight.FindAll<LoopScrollListItem>().Count() >= 6, "the rows show", seconds: 5);
    }

    /// <summary>
    /// Clears the stored boards in a first run, so the second has nothing to show until it signs
    /// in. Until then the list must not claim to be empty, and afterwards it must fill without
    /// another tap.
    /// </summary>
    [Fact]
    public void Ranks_that_were_opened_before_the_sign_in_fill_when_it_comes()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament });
        journey.AllowError("code=1234");
        journey.WaitForRanks().ResetLeaderboards();
        journey.Quit();
        journey.Faults.Always(Fault.Refused(1234), "Authenticate");
        journey.Start();
        journey.ClosePopups();
        journey.Tap("RanksTab");
        journey.WaitForModal(ModalsType.LeaderboardModal);
        journey.KeepPicture("ranks-waiting");
        Assert.False(journey.Sees("Standings/Empty"));

        journey.Faults.Clear();
        journey.WaitUntil(static () => Sight.FindAll<LoopScrollListItem>().Count() >= 6, "the rows show");
    }

    /// <summary>
    /// Resolves on each call instead of keeping the manager, because tests restart the game between
    /// calls.
    /// </summary>
    private static WeeklyLeaderboardManager WeekOf(Journey journey) => journey.Resolve<WeeklyLeaderboardManager>();

    /// <summary>
    /// The caller owns the journey and must dispose of it.
    /// </summary>
    private static Journey Start()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament });
        journey.WaitForRanks();
        return journey;
    }
}
