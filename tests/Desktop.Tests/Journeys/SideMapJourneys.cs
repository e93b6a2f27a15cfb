/*
 * Plays the two side maps, the weekend one (Isles) and the one that follows the last level
 * (Voyage), from their intro through rounds and standings to the reward. The start date and the
 * number of levels won decide which of them runs, and tests move time on by a restart, a sleep or
 * a change of the clock. StartAtWeekendIntro and StartRound bring a test to its starting point,
 * TakeTheLead prepares a win, and GoHome returns to the main map. Popups are closed before a
 * button on a map is tapped, except where the popup is what the test is about. Races,
 * competitions, tickets and trophies join in where a round could wrongly change them or hide their
 * results.
 */
using Engine.Input;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels;
using Tilewind.Levels.Starting;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.LootBoxes;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class SideMapJourneys
{
    private const string Isles = SideMapPacks.Isles;
    private const string Voyage = SideMapPacks.Voyage;
    private const string SubmitScore = "/comp_event/SubmitCompEventScore";
    /// <summary>
    /// With this many levels won the main map offers the endless rounds. Starting one short lets a
    /// test pass the last level itself.
    /// </summary>
    private const int AllLevels = 70;
    /// <summary>
    /// The number of different levels played before they repeat; the test of the endless rounds
    /// counts them.
    /// </summary>
    private const int LevelsPerSet = 13;
    /// <summary>
    /// High enough to put the player in first place, which TakeTheLead waits to see.
    /// </summary>
    private const int WinningScore = 900;

    /// <summary>
    /// Noon on a Saturday in UTC, when the weekend map runs. Three days earlier is a Wednesday, two
    /// days later a Monday.
    /// </summary>
    private static readonly DateTimeOffset s_saturday = new(2024, 5, 11, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void The_weekend_map_is_entered_left_and_entered_again_and_pays_on_monday()
    {
        using Journey journey = StartAtWeekendIntro(levelsWon: 56);
        journey.KeepPicture("isles-intro");
        journey.EnterSideMap(closesPopups: false);
        journey.Run(2);
        Assert.Null(journey.Modals.CurrentActiveModal);
        journey.KeepPicture("isles-map");
        // Read before the round, because entering the map may have sent scores already; the win
        // has to add exactly one.
        int submits = journey.Faults.CountOf(SubmitScore);
        journey.WinRound();
        Assert.Equal(submits + 1, journey.Faults.CountOf(SubmitScore));
        GoHome(journey);

        journey.Restart();
        journey.ClosePopups();
        journey.KeepPicture("isles-button");
        journey.Tap("CompetitionEventsHud");
        journey.EnterSideMap();
        // One round won before the restart, so the score is 1 and the second level is next. Both
        // must have survived the restart.
        Assert.Equal((1, "isles2"), (journey.SideMap(Isles).CurrentScore, journey.SideMap(Isles).CurrentLevel));
        TakeTheLead(journey, Isles);
        // Read after the lead is taken and the popups are closed, so the difference at the end is
        // the reward alone.
        long coins = journey.Coins;

        journey.Restart(away: TimeSpan.FromDays(2));
        // The result can be shown only once the final standings are here, so the request for it
        // waits for them.
        journey.WaitUntil(() => journey.SideMap(Isles).Leaderboard.HasFinalStandings, "the final standings have come");
        journey.Resolve<IGameEventManager>().TryAutoShowGameEvent();
        journey.DismissUntil(ModalsType.SideMapLeaderboard);
        journey.WaitFor("GE_NEW_POPUP_CITY_WON");
        journey.KeepPicture("isles-won");
        journey.Tap("SideMapLeaderboardModal/Claim");
        journey.ClosePopups();
        // Restarted once more before the check: the reward has to be stored, paid only once, and
        // the event gone for good.
        journey.Restart();
        journey.ClosePopups();

        Assert.Equal((coins + 600, GameEventStatus.Missing), (journey.Coins, journey.SideMap(Isles).Status));
    }

    [Fact]
    public void After_the_last_level_the_rounds_go_on_pay_after_the_week_and_change_their_set()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels - 1, Date = s_saturday.AddDays(-3) });
        journey.WinLevels();
        journey.ClosePopups();
        journey.Tap("EndOfContentButton");
        journey.WaitForModal(ModalsType.EndOfContentIntroModal);
        journey.KeepPicture("voyage-intro");
        journey.EnterSideMap();
        SideMapGameEvent voyage = journey.SideMap(Voyage);
        HashSet<string?> firstSet = [];
        while (voyage.CurrentRound < LevelsPerSet)
        {
            firstSet.Add(voyage.CurrentLevel);
            // Rounds are completed directly instead of being played, which takes the test quickly
            // through a whole set.
            voyage.CompleteRound();
        }

        // After thirteen rounds the level on offer is one already played, so the set has begun
        // again.
        Assert.Contains(voyage.CurrentLevel, firstSet);
        var lootBox = journey.Resolve<AdLootboxManager>();
        int winsToLoot = lootBox.GetRemainingNumberOfLevelsToPass();
        journey.WinRound();
        // A round on a side map counts towards the loot box just as a level does.
        Assert.Equal(winsToLoot - 1, lootBox.GetRemainingNumberOfLevelsToPass());
        journey.KeepPicture("voyage-map");
        TakeTheLead(journey, Voyage);
        long coins = journey.Coins;

        // From Wednesday to Tuesday, past the end of the week.
        journey.Restart(away: TimeSpan.FromDays(6));
        journey.DismissUntil(ModalsType.EndOfContentLeaderboardModal);
        journey.Tap("EndOfContentLeaderboardModal/Claim");
        Assert.Equal((coins + 500, 1), (journey.Coins, journey.Player.PlayerDO.Stats!.LeaguesWon));
        journey.ClosePopups();
        journey.Tap("EndOfContentButton");
        journey.EnterSideMap();

        // The set drops repeats, so thirteen entries mean that all thirteen rounds had different
        // levels.
        Assert.Equal(LevelsPerSet, firstSet.Count);
        // The new week has to bring levels that the old set did not contain.
        Assert.DoesNotContain(journey.SideMap(Voyage).CurrentLevel, firstSet);
        journey.WinRound();
        GoHome(journey);

        // The Play button of an event's modal on the main map asks for the next level.
        journey.Resolve<IGameEventManager>().GoToNextGameEventLevel();
        journey.WaitForModal(ModalsType.RoundStart);
    }

    [Fact]
    public void Closing_the_game_in_a_round_costs_no_score_in_a_race()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels, Date = s_saturday.AddDays(-3) });
        journey.JoinRace(JourneyRaces.StreakRace);
        journey.Races.IncrementScores(JourneyRaces.StreakRace, 2);
        StartRound(journey);

        // Closes the game after the first move, in the middle of the round, where a lost round
        // could have reset the score of 2.
        journey.Restart();

        Assert.Equal(2, journey.Race(JourneyRaces.StreakRace).CurrentScore);
    }

    [Fact]
    public void A_round_whose_board_is_stuck_costs_nothing_in_a_competition()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels, Date = s_saturday.AddDays(-2) });
        CompetitionGameEvent highRun = journey.JoinCompetition(JourneyCompetitions.HighRun);
        highRun.AddScore(30, append: false);
        // Read back from the event and not assumed to be 30, so the check holds whatever the event
        // makes of the added score.
        int run = highRun.CurrentScore;
        journey.SideMap(Voyage).MarkIntroDone();
        StartRound(journey);

        // Reports the stuck board by hand, since a real board that cannot be shuffled would be
        // hard to bring about.
        journey.Resolve<IEventDispatcher>().TriggerEvent(new LevelEndedEvent { LevelOutcome = LevelOutcome.ShuffleFailed });

        Assert.Equal(run, highRun.CurrentScore);
    }

    [Fact]
    public void With_both_side_maps_running_a_round_counts_only_for_the_one_entered_and_both_show_their_results()
    {
        using Journey journey = StartAtWeekendIntro(AllLevels);
        journey.EnterSideMap();
        journey.WinRound();
        // Both events are running, but only the entered one may count the round.
        Assert.Equal((1, 0), (journey.SideMap(Isles).CurrentRound, journey.SideMap(Voyage).CurrentRound));

        GoHome(journey);
        journey.Tap("EndOfContentButton");
        journey.EnterSideMap();
        journey.WinRound();

        Assert.Equal((1, 1), (journey.SideMap(Isles).CurrentRound, journey.SideMap(Voyage).CurrentRound));

        // The first result opens by itself, and the request for a level then leads to the second.
        GoHome(journey);
        journey.Sleep(TimeSpan.FromDays(2));
        journey.DismissUntil(ModalsType.SideMapLeaderboard);
        journey.ClosePopups();
        journey.Resolve<IGameEventManager>().GoToNextGameEventLevel();
        journey.WaitForModal(ModalsType.EndOfContentLeaderboardModal);
        journey.ClosePopups();
        // The endless rounds begin anew once their result is closed, while the weekend map
        // disappears after its claim.
        Assert.Equal(GameEventStatus.Active, journey.SideMap(Voyage).Status);
    }

    [Fact]
    public void A_ticket_goal_reached_on_a_side_map_is_celebrated_without_popups_in_between()
    {
        using Journey journey = StartAtWeekendIntro(levelsWon: 56);
        journey.EnterSideMap();
        // One short of the first goal, so that the next win reaches it.
        journey.Sweepstakes.DebugSetScore(journey.Sweepstakes.GetMilestoneByIndex(0)!.Goal - 1);
        journey.WinRound(closesPopups: false);
        List<ModalsType> shown = [];
        // Attached after the win, so the list starts with whatever opens from here on. An extra
        // modal between the reward and the milestone would make the comparison fail.
        journey.Modals.ModalShownType += shown.Add;

        journey.DismissUntil(ModalsType.SweepstakesMilestoneModal);

        Assert.Equal([ModalsType.SweepstakesMilestoneRewardModal, ModalsType.SweepstakesMilestoneModal], shown);
    }

    [Fact]
    public void The_weekly_result_opens_although_the_player_asks_for_the_next_round_at_once()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels, Date = s_saturday });
        journey.ClosePopups();
        journey.AddWeeklyTrophies(150);
        journey.AllowError("Refused on order");
        // Keeps the scores from loading while the week ends, so that the weekly result cannot open
        // before the player is on the side map.
        journey.Faults.Always(Fault.Refused(1), "/leaderboard/GetLeaderboardsScore");
        journey.Sleep(TimeSpan.FromDays(2));
        journey.ClosePopups();
        journey.Tap("EndOfContentButton");
        journey.EnterSideMap();
        journey.Faults.Clear();
        // Now the result becomes available, with the player already away from the main map.
        journey.Resolve<ILeaderboardManager>().ReloadAllData(affectUi: true);

        journey.WinRound(closesPopups: false);
        // Tapped while the popups of the win are still due. The weekly result has to come first
        // and not get lost behind the next round.
        journey.Tap("RoundButton");

        journey.WaitForModal(ModalsType.LeaderboardModal);
    }

    [Fact]
    public void The_weekend_map_is_entered_from_the_map_of_the_endless_rounds()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels, Date = s_saturday });
        journey.WaitUntil(() => journey.SideMap(Isles).Status == GameEventStatus.Active, "the side map runs");
        journey.ClosePopups();
        journey.Tap("EndOfContentButton");
        journey.EnterSideMap();
        journey.WinRound(closesPopups: false);
        // Both side maps use this type of intro; here it is the weekend map that announces itself
        // after the round.
        journey.DismissUntil(ModalsType.EndOfContentIntroModal);
        journey.EnterSideMap(closesPopups: false);
        journey.Tap("ContinueButton");
        // The screen type is the same for both maps, so waiting for the screen alone could succeed
        // on the old one. The id of the current event tells them apart.
        journey.WaitUntil(
            () => journey.Resolve<IGameEventManager>().GetCurrentSideMapEvent()?.Uid == Isles, "the other side map shows");
        journey.WaitForScreen(ScreenType.SideMapScreen);
        journey.Run(2);
        Assert.Null(journey.Modals.CurrentActiveModal);
        journey.WinRound();

        Assert.Equal((1, 1), (journey.SideMap(Isles).CurrentRound, journey.SideMap(Voyage).CurrentRound));
    }

    [Fact]
    public void A_level_looked_at_before_a_round_is_still_the_one_that_starts()
    {
        using Journey journey = StartAtWeekendIntro(levelsWon: 56);
        journey.EnterSideMap();
        GoHome(journey);
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
        // Gives the opened modal time to take effect before it is closed without playing.
        journey.Run(1);
        journey.ClosePopups();
        journey.Tap("CompetitionEventsHud");
        journey.EnterSideMap();
        journey.Tap("RoundButton");
        journey.WaitForModal(ModalsType.RoundStart);
        journey.Run(1);
        journey.ClosePopups();
        GoHome(journey);

        journey.OpenLevel();

        // 56 levels are won, so the next one is 57. Neither the look at it nor the look at the
        // side map's round may change that.
        Assert.Equal("level57", journey.Resolve<IPlayerManager>().CurrentLevel!.LevelUid);
    }

    /// <summary>
    /// Once without a won round and once with one, since only the second player has a result to
    /// come.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_round_offered_until_its_event_is_over_closes_and_leads_home(int roundsWon)
    {
        using Journey journey = StartAtWeekendIntro(levelsWon: 56);
        journey.EnterSideMap();
        for (int i = 0; i < roundsWon; i++)
            journey.WinRound();

        journey.Tap("RoundButton");
        journey.WaitForModal(ModalsType.RoundStart);

        // From Saturday noon to Tuesday noon, while the start modal stays open.
        journey.MoveClock(TimeSpan.FromDays(3));
        journey.WaitUntil(() => journey.SideMap(Isles).Status != GameEventStatus.Active, "the side map is over");
        // The button still belongs to the round of the finished event; tapping it has to lead to
        // the main map and not to a board.
        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);

        journey.WaitForScreen(ScreenType.EpisodeScreen);
    }

    [Fact]
    public void Offline_the_last_level_leads_to_a_message_in_place_of_the_rounds()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = AllLevels - 1 });
        // The connection goes before the last level is won, so the rounds that should follow
        // cannot be set up.
        journey.GoOffline();
        journey.WinLevels();
        journey.ClosePopups();

        // Either button may stand there when offline. Single fails if both are visible or neither
        // is.
        journey.Tap(Sight.Controls().Single(static control => control.Name is "LevelButton" or "EndOfContentButton"));

        journey.WaitForModal(ModalsType.GenericModal);

        // There are no more stars to win either.
        journey.ClosePopups();
        journey.Tap("StarsButton");
        journey.WaitFor("Every level won!");
    }

    /// <summary>Plays the announcement that would wait behind the other intros of a first start.</summary>
    private static Journey StartAtWeekendIntro(int levelsWon)
    {
        var journey = new Journey(new JourneyStart { LevelsWon = levelsWon, Date = s_saturday });
        // The announcement can open only for a running event, so its start is awaited before the
        // popups are cleared and it is requested.
        journey.WaitUntil(() => journey.SideMap(Isles).Status == GameEventStatus.Active, "the side map runs");
        journey.ClosePopups();
        Assert.True(journey.Resolve<IGameEventManager>().TryAutoShowGameEvent());
        journey.WaitForModal(ModalsType.EndOfContentIntroModal);
        return journey;
    }

    /// <summary>Enters the map after the last level, and makes the first move of its round.</summary>
    private static void StartRound(Journey journey)
    {
        journey.Tap("EndOfContentButton");
        journey.WaitForScreen(ScreenType.SideMapScreen);
        journey.ClosePopups();
        journey.Tap("RoundButton");
        journey.WaitForModal(ModalsType.RoundStart);
        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
        // A move makes the round count as begun, and the wait lets the board come to rest, so
        // callers can end the round from a settled state.
        journey.Swap();
        journey.WaitForBoard();
    }

    /// <summary>
    /// Works from any screen that shows exactly one of the two tabs. Popups are closed after
    /// arriving too, as the main map may open some of its own.
    /// </summary>
    private static void GoHome(Journey journey)
    {
        journey.Tap(Sight.Controls().Single(static control => control.Name is "HomeTab" or "BackTab"));
        journey.WaitForScreen(ScreenType.EpisodeScreen);
        journey.ClosePopups();
    }

    /// <summary>
    /// Raises the score, waits until the standings know it, then opens the leaderboard and waits
    /// for first place. Callers read the coins only afterwards and move time on to be paid as the
    /// winner.
    /// </summary>
    private static void TakeTheLead(Journey journey, string uid)
    {
        SideMapGameEvent sideMap = journey.SideMap(uid);
        sideMap.AddScore(WinningScore, append: false);
        journey.WaitForStandings(uid);
        journey.Resolve<IGameEventManager>().ShowLeaderboardModal(sideMap, ShowMode.Immediate);
        journey.WaitFor("Place 1");
        // Lets the leaderboard finish moving before its picture is taken.
        journey.Run(3);
        journey.KeepPicture($"{uid}-standings");
        journey.Press(Key.Escape);
        journey.ClosePopups();
    }
}
