/*
 * Plays the two team events, the co-op with its chests and the battle between teams, from the
 * button on the map to the last payment. Start sets up a game on a weekday, and Join also enters
 * an event. Points then come from ScoreForTeam or won levels, Restart carries the game past the
 * end of an event, and Faults breaks the fetching of the standings. An ended event pays for places
 * only once its final standings are there. Rewards are measured against a coin balance read
 * beforehand, so the place of that reading decides what a sum contains.
 */
using Engine.Input;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Coop;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class TeamEventJourneys
{
    private const string Coop = JourneyTeamEvents.Coop;
    private const string Battle = JourneyTeamEvents.Battle;
    /// <summary>
    /// What a won level pays by itself. It is added where the balance was read before the level was
    /// won.
    /// </summary>
    private const int CoinsOfLevel = 20;
    private const string CoopFetch = "/team_coop/GetLeaderboard";
    private const string BattleFetch = "/team_vs_team/GetLeaderboard";

    /// <summary>
    /// A null uid means that no event is offered. Tuesday at 40 and 41 levels shows the co-op's
    /// threshold, and Friday at 58 beside Sunday at 59 that of the battle. Monday has no event even
    /// with 60.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, 60, null)]
    [InlineData(DayOfWeek.Tuesday, 40, null)]
    [InlineData(DayOfWeek.Tuesday, 41, Coop)]
    [InlineData(DayOfWeek.Thursday, 60, Coop)]
    [InlineData(DayOfWeek.Friday, 58, null)]
    [InlineData(DayOfWeek.Sunday, 59, Battle)]
    public void Each_day_offers_its_event_and_the_intro_leads_to_a_team(DayOfWeek day, int levelsWon, string? uid)
    {
        using Journey journey = Start(day, levelsWon);
        Assert.Equal(uid, journey.TeamEvents.GetHighestPriorityEvent()?.Uid);
        if (uid is null)
            return;

        journey.KeepPicture($"team-event-button-{uid}");
        journey.TapTeamEventButton(uid);
        journey.WaitForModal(ModalsType.GenericInfoModal);
        journey.KeepPicture($"team-event-intro-{uid}");
        // The same button is used twice. Without a team it leads to the team screen, and once the
        // player has joined it leads to the standings.
        journey.Tap("ActionButton");
        journey.WaitForModal(ModalsType.Social);
        journey.JoinTeam();
        journey.Press(Key.Escape);
        journey.WaitForModal(ModalsType.GenericInfoModal);
        journey.Tap("ActionButton");
        journey.WaitForTeamStandings();
        journey.KeepPicture($"team-event-joined-{uid}");
        journey.Tap("Panel/Info");
        journey.WaitForModal(ModalsType.GenericInfoModal);
        journey.KeepPicture($"team-event-info-{uid}");
        journey.Press(Key.Escape);
        journey.WaitForTeamStandings();

        // Each team member has a row, including the player who has just joined and those without
        // points.
        Assert.Equal(
            journey.Resolve<ISocialManager>().CurrentTeam!.Members!.Count,
            journey.TeamEventOf(uid).LeaderboardData!.TeamLeaderboardEntries.Count);
    }

    [Fact]
    public void Harder_levels_bring_more_points_and_better_places_more_coins()
    {
        using Journey journey = Start(DayOfWeek.Tuesday);
        foreach (string uid in new[] { Coop, Battle })
        {
            TeamEvent teamEvent = journey.TeamEventOf(uid);
            // Three levels stand for three grades of difficulty: 10, 15 and 25 points, the same in
            // both events.
            Assert.Equal([10, 15, 25], new[] { "level19", "level20", "level32" }.Select(teamEvent.GetScoreValue));
            Assert.Equal([150, 100, 50, 0], CoinsOf(teamEvent.GetContributionRewardBasedOnRankIndex));
        }

        Assert.Equal([300, 200, 100, 0], CoinsOf(journey.TeamEventOf(Battle).GetTeamRewardBasedOnRankIndex, "heap_regular"));

        // Asks for the indexes 0 to 3, the first four places, and counts a missing entry as 0, as
        // for the fourth place. Here uid is the key of the reward, not that of an event as in the
        // loop above.
        static IEnumerable<int> CoinsOf(Func<int, Dictionary<string, int>> getReward, string uid = "regular") =>
            Enumerable.Range(0, 4).Select(place => getReward(place).GetValueOrDefault(uid));
    }

    [Fact]
    public void A_won_level_opens_the_chests_that_the_teammates_have_reached_and_each_pays_once()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        // This is shortly before the co-op ends, when the teammates have had time to reach two
        // chests while the player has no points yet.
        journey.Restart(TimeSpan.FromHours(67.9));
        journey.TapTeamEventButton(Coop);
        journey.WaitForTeamStandings();
        Assert.Equal(
            [MilestoneState.ReachedWithoutYou, MilestoneState.ReachedWithoutYou, MilestoneState.ToBeReached],
            journey.TeamEventOf(Coop).CurrentMilestoneStates);

        journey.ClosePopups();
        // One won level gives the player a share in the team's result, which is what makes the two
        // reached chests collectable.
        journey.WinLevels();
        journey.ClosePopups();
        journey.TapTeamEventButton(Coop);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-coop-chests");
        // Read after the level, so its coins don't count. The second chest then adds 100 and the
        // first 50.
        long coins = journey.Coins;
        journey.Tap("Chest2");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.Run(1.5);
        journey.KeepPicture("team-coop-chest-reward");
        // Restarts while the reward is still on show. The second chest must stay paid, and the
        // claim below must pay only the first.
        journey.Restart();
        journey.TapTeamEventButton(Coop);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-coop-one-open");
        journey.Tap("Panel/Claim");
        journey.ClosePopups();

        Assert.Equal(coins + 100 + 50, journey.Coins);
        Assert.False(journey.TeamEventOf(Coop).HasAnyRewardsToCollect);
    }

    [Fact]
    public void A_completed_co_op_pays_its_chests_and_the_place_and_does_not_start_again_that_week()
    {
        using Journey journey = Join(DayOfWeek.Wednesday, Coop);
        // 900 points go beyond the last chest at 800, so the progress has to stop at 800/800 and a
        // full bar.
        journey.ScoreForTeam(Coop, 900);
        // Opens the event's screen directly, without the button on the map.
        journey.TeamEvents.TryToShowEvent(journey.TeamEventOf(Coop), shouldProcess: false);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-coop-driving");
        journey.Run(6);
        journey.KeepPicture("team-coop-completed");
        Assert.Equal("800/800", journey.Read("Progress/Text"));
        Assert.Equal(1, Sight.Find<TeamCoopMainPresenter>()!._smallProgressBar.GetProgress(), 3);

        long coins = journey.Coins;
        journey.Tap("Panel/Claim");
        journey.DismissUntil(ModalsType.TeamCoopEventMainModal);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-coop-final");
        journey.ClosePopups();
        // Restarting before the comparison shows that the rewards were kept and that a new start
        // doesn't pay them again.
        journey.Restart();
        journey.ClosePopups();

        // Three chests of 50, 100 and 200 and the first place's 150 make 500 coins.
        Assert.Equal(coins + 50 + 100 + 200 + 150, journey.Coins);
        Assert.False(journey.TeamEventOf(Coop).IsLaunched);

        // A week later the player is in the new co-op without joining again, but starts from zero
        // points. It pays the same 500 once more, so the last check expects 1000.
        journey.Restart(TimeSpan.FromDays(7));
        journey.WaitForSignIn();
        journey.ClosePopups();
        Assert.Equal((true, 0), (journey.TeamEventOf(Coop).Joined, journey.TeamEventOf(Coop).CurrentOwnScore));
        journey.ScoreForTeam(Coop, 900);
        journey.TapTeamEventButton(Coop);
        journey.Tap("Panel/Claim");
        journey.ClosePopups();
        Assert.Equal(coins + (2 * (50 + 100 + 200 + 150)), journey.Coins);
    }

    [Fact]
    public void A_game_killed_while_it_pays_three_chests_loses_none()
    {
        using Journey journey = Join(DayOfWeek.Wednesday, Coop);
        journey.ScoreForTeam(Coop, 900);
        journey.Restart();
        journey.TapTeamEventButton(Coop);
        long coins = journey.Coins;
        journey.Tap("Panel/Claim");
        // Kills the game as soon as the balance begins to rise, in the midst of paying. The full
        // 350 must be there after the next start, with no further claim.
        journey.WaitUntil(() => journey.Coins > coins, "the chests are paid");
        journey.Kill();
        journey.Start();

        Assert.Equal(coins + 50 + 100 + 200, journey.Coins);
    }

    [Fact]
    public void Chests_that_were_never_collected_are_paid_before_the_first_level_of_the_next_co_op()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        // Enough for two chests and the first place, none of which is collected before the week is
        // over.
        journey.ScoreForTeam(Coop, 160);
        journey.Restart(TimeSpan.FromDays(7));
        // The prize for the place depends on the final standings, so the level must not be won
        // before they have arrived.
        journey.WaitUntil(() => journey.TeamEventOf(Coop).HasFinalStandings, "the standings are fetched");
        long coins = journey.Coins;

        journey.WinLevels();

        // The 10 points belong to the new co-op alone. The coins are the old chests' 50 and 100,
        // the first place's 150 and the level's 20, together 320.
        Assert.Equal(
            (10, coins + 50 + 100 + 150 + CoinsOfLevel), (journey.TeamEventOf(Coop).CurrentOwnScore, journey.Coins));
    }

    [Fact]
    public void A_co_op_that_has_ended_keeps_its_chests_while_the_standings_cannot_be_fetched()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        // Five points give the player a share in the chests that the teammates reach, but no paid
        // place. That is why only 50 and 100 are expected at the end.
        journey.ScoreForTeam(Coop, 5);
        long coins = journey.Coins;
        // Has to come before the restart, or the new start could fetch the standings at once.
        FailAll(journey, CoopFetch);
        journey.Restart(TimeSpan.FromDays(5));

        // The screen closes by itself and goes on to the next level.
        journey.TapTeamEventButton(Coop);
        journey.WaitForModal(ModalsType.LevelStart);
        // Without standings the co-op must stay joined and not finalized, as its chests are still
        // owed. Meanwhile the battle, running on this Sunday, takes the first place among the
        // events.
        Assert.True(journey.TeamEventOf(Coop) is { Joined: true, Finalized: false });
        Assert.Equal(Battle, journey.TeamEvents.GetHighestPriorityEvent()?.Uid);

        // With the fault gone, opening the event again fetches the standings, and the chests can
        // be claimed.
        journey.Faults.Clear();
        journey.TapTeamEventButton(Coop);
        journey.Tap("Panel/Claim");
        journey.ClosePopups();

        Assert.Equal(coins + 50 + 100, journey.Coins);
        Assert.False(journey.TeamEventOf(Coop).IsLaunched);
    }

    [Fact]
    public void A_battle_that_ended_two_days_ago_pays_both_prizes_once_although_the_first_fetch_fails()
    {
        using Journey journey = Join(DayOfWeek.Saturday, Battle);
        journey.ScoreForTeam(Battle, 600);
        journey.TapTeamEventButton(Battle);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-battle");
        journey.ClosePopups();
        long coins = journey.Coins;
        FailAll(journey, BattleFetch);
        journey.Restart(TimeSpan.FromDays(4));
        journey.TapTeamEventButton(Battle);
        journey.WaitForModal(ModalsType.LevelStart);
        // A failed fetch may neither pay nor close the battle. Finalizing it here would lose both
        // prizes.
        Assert.Equal((coins, false), (journey.Coins, journey.TeamEventOf(Battle).Finalized));

        journey.Faults.Clear();
        journey.TapTeamEventButton(Battle);
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-battle-won");
        journey.Tap("MyTeamTab");
        journey.WaitForTeamStandings();
        // Nudging serves no purpose once the battle is over, so the button must not react.
        Assert.False(journey.CanTap("Card/Nudge"));
        journey.Tap("Panel/Claim");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        // Restarts while the first prize is being shown. The 300 of the winning team must be there
        // once, and the player's own 150 is still open.
        journey.Restart();
        Assert.Equal(coins + 300, journey.Coins);

        // Any closing of the screen collects the last prize, also if the screen has opened by itself.
        journey.WaitUntil(() => journey.TeamEventOf(Battle).HasFinalStandings, "the standings are fetched");
        journey.ClosePopups();
        // If the screen had opened by itself, closing it has already collected the prize.
        // Otherwise it is opened here, and the next ClosePopups collects it.
        if (journey.TeamEventOf(Battle).HasAnyRewardsToCollect)
            journey.TapTeamEventButton(Battle);

        journey.ClosePopups();
        journey.Restart();
        journey.WaitForSignIn();
        journey.ClosePopups();

        // 300 for the team's first place and 150 for the player's first place within it.
        Assert.Equal(coins + 300 + 150, journey.Coins);
        Assert.False(journey.TeamEventOf(Battle).IsLaunched);
    }

    [Fact]
    public void Three_teammates_can_be_nudged_in_a_day_and_the_backend_remembers_them()
    {
        using Journey journey = Join(DayOfWeek.Saturday, Battle);
        journey.ScoreForTeam(Battle, 25);
        journey.TapTeamEventButton(Battle);
        journey.WaitForTeamStandings();
        journey.Tap("MyTeamTab");
        journey.WaitForTeamStandings();
        journey.KeepPicture("team-battle-members");
        // The buttons are put into a list before the first tap, because tapping changes which of
        // them can be tapped. Four are tried, one more than a day allows.
        foreach (UiRect button in Sight.Named("Card/Nudge").Where(Sight.CanBeTapped).Take(4).ToList())
        {
            // A double tap must count as a single nudge, or the limit of three would be used up by
            // fewer teammates.
            journey.Tap(button.SceneObject.Get<UiButton>()!, times: 2);
            journey.Run(0.5);
        }

        journey.KeepPicture("team-battle-nudged");
        journey.Restart();
        journey.WaitForSignIn();
        journey.ClosePopups();

        Assert.Equal(3, journey.Player.LastTeamVsTeamNudges.Count);
        // Read after a restart, so the times come from the standings that the backend sent and not
        // from what the last run remembered.
        Assert.Equal(
            3,
            journey.TeamEventOf(Battle).LeaderboardData!.TeamLeaderboardEntries.Count(static row => row.LastNudgedTimestamp > 0));
    }

    [Fact]
    public void A_nudge_in_the_chat_leads_to_the_co_op_and_a_deleted_one_leaves_the_list()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        // The first nudge gets no answer and ends in an error screen. Although the button was
        // tapped twice, only one request may have gone out.
        journey.Faults.Once(Fault.NoAnswer, "PostChatMessage");
        journey.Tap("Nudge", times: 2);
        journey.Tap("ErrorScreen/Ok");
        journey.Run(1);
        Assert.Equal(1, journey.Faults.CountOf("PostChatMessage"));

        journey.Tap("Nudge");
        journey.WaitForMessage<TeamEventMessageView>(static _ => true);
        journey.KeepPicture("team-coop-chat-nudge");
        // A mate's nudge arrives and is deleted again, which leaves the player's own as the one
        // whose Play button is tapped next.
        journey.Withdraw(journey.Receive<TeamEventMessageView>(MessageType.NudgeTeamEvent));
        journey.Tap("Play");

        journey.WaitForModal(ModalsType.TeamCoopEventMainModal);
    }

    [Fact]
    public void A_nudge_that_cannot_be_followed_says_why()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        journey.Restart(TimeSpan.FromHours(67.9));
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.Receive<TeamEventMessageView>(MessageType.NudgeTeamEvent);
        journey.GoOffline();
        journey.Tap("Play");
        journey.WaitFor("OFFLINE_CONNECTION_PROBLEM");

        journey.GoOnline();
        journey.WaitForChat();
        // The clock stood shortly before the end of the co-op. Ten minutes carry it past the end,
        // so the same nudge now gives another reason.
        journey.MoveClock(TimeSpan.FromMinutes(10));
        journey.Run(2);
        journey.Tap("Play");
        journey.WaitFor("START_LEVEL_EVENT_OVER");
    }

    [Theory]
    [InlineData(DayOfWeek.Tuesday, Coop, CoopFetch)]
    [InlineData(DayOfWeek.Friday, Battle, BattleFetch)]
    public void Offline_a_screen_without_standings_gives_way_to_the_next_level(DayOfWeek day, string uid, string fetch)
    {
        using Journey journey = Start(day);
        // Set before joining, so that no standings are ever stored and the screen has nothing to
        // fall back on when the game goes offline.
        FailAll(journey, fetch);
        journey.JoinTeamEvent(uid);
        journey.GoOffline();
        Assert.Null(journey.TeamEventOf(uid).LeaderboardData);

        journey.TeamEventOf(uid).OpenMainModal(ShowMode.Delayed, isFinalState: false);

        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void A_score_from_offline_goes_out_later()
    {
        using Journey journey = Join(DayOfWeek.Friday, Battle);
        journey.GoOffline();
        journey.WinLevels();
        journey.ClosePopups();
        TeamEvent battle = journey.TeamEventOf(Battle);
        // The own score counts at once, while the submitted score shows what the server has taken.
        // Offline the two have to differ.
        Assert.True(battle is { CurrentOwnScore: >= 10, CurrentSubmittedOwnScore: 0 });

        journey.GoOnline();

        journey.WaitUntil(() => battle.CurrentSubmittedOwnScore == battle.CurrentOwnScore, "the score is sent", seconds: 70);
    }

    /// <summary>
    /// Leaving pays what is ready, and coming back must not pay it again. The player's own points
    /// are dropped, but the team keeps what they added to its total.
    /// </summary>
    [Fact]
    public void Leaving_the_team_pays_the_ready_chests_once_and_drops_the_score_but_not_the_teams_points()
    {
        using Journey journey = Join(DayOfWeek.Tuesday, Coop);
        TeamEvent coop = journey.TeamEventOf(Coop);
        journey.ScoreForTeam(Coop, 460);
        // Collects the first chest beforehand, so that leaving has only the second one, worth 100,
        // to pay.
        journey.TeamEvents.TryCollectTeamCoopRewards(coop, 0);
        journey.ClosePopups();
        // Has to be read before leaving, since the total is 0 for a player without the team.
        int teamScore = coop.CurrentTeamTotalScore;
        long coins = journey.Coins;

        var social = journey.Resolve<ISocialManager>();
        string teamUid = social.CurrentTeam!.TeamUid!;
        social.LeaveTeam(teamUid, null);
        journey.WaitUntil(() => !coop.Joined, "the player has left");

        // The chest states outlast the departure, although the scores are cleared. They keep the
        // same two chests from being offered after the return.
        Assert.Equal(
            [MilestoneState.Collected, MilestoneState.Collected, MilestoneState.ToBeReached], coop.CurrentMilestoneStates);
        Assert.Equal(coins + 100, journey.Coins);
        Assert.True(coop is { CurrentOwnScore: 0, CurrentTeamTotalScore: 0, LeaderboardData: null });

        social.JoinTeam(teamUid, null);
        journey.WaitUntil(() => coop.Joined, "the player is back");
        journey.ScoreForTeam(Coop, 5);
        Assert.Equal(5, coop.CurrentOwnScore);
        // The lower bound shows that the team kept its earlier points. The upper one leaves room
        // for teammates who score in the meantime.
        Assert.InRange(coop.CurrentTeamTotalScore, teamScore + 5, teamScore + 50);
        Assert.False(coop.HasAnyRewardsToCollect);
    }

    /// <summary>
    /// Waits for the sign-in before it closes the popups, so that those which follow the sign-in
    /// are closed too. The caller disposes the journey.
    /// </summary>
    private static Journey Start(DayOfWeek day, int levelsWon = JourneyTeamEvents.LevelsForTeamEvents)
    {
        var journey = new Journey(JourneyRaces.StartOn(day, levelsWon));
        journey.WaitForSignIn();
        journey.ClosePopups();
        return journey;
    }

    private static Journey Join(DayOfWeek day, string uid)
    {
        Journey journey = Start(day);
        journey.JoinTeamEvent(uid);
        return journey;
    }

    /// <summary>
    /// Every request to this script fails until Faults.Clear, unlike a fault set with Once. The
    /// error that follows in the log has to be allowed as well.
    /// </summary>
    private static void FailAll(Journey journey, string script)
    {
        journey.AllowError("BC Manager failed 500");
        journey.Faults.Always(Fault.Http500, script);
    }
}
