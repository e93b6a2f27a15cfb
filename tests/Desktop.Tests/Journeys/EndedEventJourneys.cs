/*
 * Drives a whole game on a movable clock to check what happens to events, races, side maps and
 * offers whose time runs out, or jumps, while the player is in the middle of them. Each test calls
 * Start, which signs in at noon of a chosen weekday in one fixed week, and then takes part through
 * Open or the journey's own helpers. The clock is then moved by MoveClock while the game runs, by
 * Sleep for a sleeping computer, or by Restart between two starts. Balances and scores are read
 * before that move, because the end of an event may itself pay coins.
 */
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Success;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Events and offers end while something of theirs is open.</summary>
public sealed class EndedEventJourneys
{
    /// <summary>
    /// Only the Voyage case starts with this many wins. The others take the default of Start,
    /// LevelsForRaces.
    /// </summary>
    private const int AllLevels = 70;

    /// <summary>
    /// 6 May 2024 is a Monday. Start adds zero to six days to it, so the latest start is Sunday 12
    /// May, and the weekdays in the test data all fall in this one week.
    /// </summary>
    private static readonly DateTimeOffset s_mondayNoon = new(2024, 5, 6, 12, 0, 0, TimeSpan.Zero);

    /// <param name="uid">The event or offer whose modal is open on its last day, in which the player has taken part.</param>
    /// <param name="lastDay">The day on which it ends, or before whose next morning.</param>
    /// <param name="notice">What the player then reads.</param>
    /// <param name="coins">What the result pays.</param>
    [Theory]
    [InlineData(JourneyCompetitions.StarCup, DayOfWeek.Wednesday, "Star Cup is over. Better luck next time!", 25)]
    [InlineData(JourneyCompetitions.HighRun, DayOfWeek.Friday, "High Run is over. Better luck next time!", 25)]
    [InlineData("dailycollect", DayOfWeek.Wednesday, "This event is over.", 0)]
    [InlineData("sweepstakes", DayOfWeek.Sunday, "This event is over.", 0)]
    [InlineData(SideMapPacks.Isles, DayOfWeek.Sunday, "Island Hopping is over. Thanks for sailing along!", 50)]
    [InlineData(SideMapPacks.Voyage, DayOfWeek.Sunday, "Endless Voyage is over. Thanks for sailing along!", 50)]
    [InlineData(JourneyRaces.Regatta, DayOfWeek.Tuesday, "This race is over. Better luck next time!", 0)]
    [InlineData(JourneyRaces.StreakRace, DayOfWeek.Thursday, "This race is over. Better luck next time!", 0)]
    [InlineData(JourneyRaces.Rush, DayOfWeek.Sunday, "This race is over. Better luck next time!", 0)]
    [InlineData("balloonroyale", DayOfWeek.Saturday, "Balloon Race: time is up for this round.", 0)]
    [InlineData(JourneyTeamEvents.Coop, DayOfWeek.Thursday, "This event is over.", 0)]
    [InlineData(JourneyTeamEvents.Battle, DayOfWeek.Sunday, "This event is over.", 0)]
    [InlineData("promo_explorer", DayOfWeek.Tuesday, "This offer is over.", 0)]
    [InlineData("promo_sale", DayOfWeek.Sunday, "This offer is over.", 0)]
    public void A_modal_left_open_says_that_its_event_is_over_and_makes_way_for_the_next(
        string uid, DayOfWeek lastDay, string notice, int coins)
    {
        using Journey journey = Start(lastDay, levelsWon: uid == SideMapPacks.Voyage ? AllLevels : JourneyRaces.LevelsForRaces);
        // Taking part comes before the balance is read, so whatever joining costs or pays stays
        // out of the comparison below.
        Open(journey, uid);
        journey.Run(3);
        long before = journey.Coins;

        // One day leads from noon of the last day to noon of the next, which is past the end
        // whether the event stops during that day or before the next morning.
        journey.MoveClock(TimeSpan.FromDays(1));
        journey.WaitFor(notice);
        journey.Run(1);
        journey.KeepPicture("over-" + uid);
        // The modal is remembered before the tap. The wait below then ends when another modal has
        // taken its place, and also when none is left.
        IController? modal = journey.Modals.CurrentActiveModal;
        // Single throws unless exactly one primary button is in sight, so the tap also checks that
        // the notice offers one way on.
        journey.Tap(Sight.Controls().Single(static control => control is LookButton { Kind: ButtonKind.Primary }));
        journey.WaitUntil(() => journey.Modals.CurrentActiveModal != modal, "the button has led on");
        journey.ClosePopups();

        // The difference must be exact: a Star Cup result has to add 25, and an event that pays
        // nothing has to leave the balance as it was.
        Assert.Equal(before + coins, journey.Coins);
        // Compares the names of the visible buttons with those found after a fresh start. A button
        // left behind by the ended event fails here, and so does a missing one of the event that
        // follows.
        Assert.Equal(journey.InFreshStart(FindButtons), FindButtons(journey));
    }

    /// <summary>The computer sleeps for a week. Nobody has seen the run that goes on by then.</summary>
    [Theory]
    [InlineData("dailycollect", DayOfWeek.Wednesday)]
    [InlineData("sweepstakes", DayOfWeek.Sunday)]
    [InlineData(JourneyCompetitions.StarCup, DayOfWeek.Wednesday)]
    public void A_modal_that_was_open_for_a_week_leaves_the_next_run_to_be_announced(string uid, DayOfWeek lastDay)
    {
        using Journey journey = Start(lastDay);
        // The event object is fetched before the sleep and read again after it, so the assertion
        // is about the very object that lived through the week.
        GameEventBase gameEvent = journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!;
        gameEvent.MarkClean();
        journey.Resolve<IGameEventManager>().ShowEvent(uid, ShowMode.Delayed);
        journey.Run(1);

        // Seven days lead to the same weekday, for instance from Wednesday 8 May to Wednesday 15
        // May, so the next weekly run is already going on when the game wakes.
        journey.Sleep(TimeSpan.FromDays(7));
        journey.WaitFor("This event is over.");
        journey.ClosePopups();

        // Active alone would also be true of a run that the player has been told about. The second
        // value shows that the announcement is still to come, although a modal of the same event
        // was open.
        Assert.Equal((GameEventStatus.Active, true), (gameEvent.Status, gameEvent.State!.WaitingForShowcase));
    }

    /// <summary>
    /// High Run goes back six days because Thursday 9 May then becomes Friday 3 May, and Friday is
    /// the last day of that event. The clock so lands in the run of the week before. The other
    /// cases go back to the day before their first day.
    /// </summary>
    [Theory]
    [InlineData(JourneyCompetitions.StarCup, DayOfWeek.Monday, 1)]
    [InlineData(JourneyCompetitions.HighRun, DayOfWeek.Thursday, 6)]
    [InlineData("dailycollect", DayOfWeek.Monday, 1)]
    [InlineData("sweepstakes", DayOfWeek.Thursday, 1)]
    [InlineData("balloonroyale", DayOfWeek.Friday, 1)]
    [InlineData(JourneyTeamEvents.Battle, DayOfWeek.Friday, 1)]
    public void An_event_goes_on_after_a_start_with_the_clock_set_back(string uid, DayOfWeek firstDay, int daysBack)
    {
        using Journey journey = Start(firstDay);
        journey.AllowError("Next life");
        TakePart();
        int score = ReadScore();
        long coins = journey.Coins;

        // The first restart sets the clock back and the second brings it forward by the same
        // number of days, so the last check is made on the starting date again. Score and coins
        // must be unchanged after both.
        foreach (int days in new[] { -daysBack, daysBack })
        {
            journey.Restart(away: TimeSpan.FromDays(days));
            journey.WaitForSignIn();
            journey.ClosePopups();
            Assert.Equal((score, coins), (ReadScore(), journey.Coins));
        }

        // The balloon race and the battle keep scores of their own and return early. The two cups
        // must be joined first and then go on to the shared AddScore below, which the remaining
        // events reach without joining.
        void TakePart()
        {
            switch (uid)
            {
                case "balloonroyale":
                    journey.JoinRoyale();
                    journey.Royale.WinStep();
                    return;
                case JourneyTeamEvents.Battle:
                    journey.JoinTeamEvent(uid);
                    journey.ScoreForTeam(uid, 40);
                    return;
                case JourneyCompetitions.StarCup or JourneyCompetitions.HighRun:
                    journey.JoinCompetition(uid);
                    break;
            }

            journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!.AddScore(5, append: false);
        }

        // A battle with rewards to collect reads as -1 instead of its score. If the prize becomes
        // due between two readings, the comparison fails even though the 40 points are still
        // there. The guarded arm has to stand before the plain one.
        int ReadScore() => uid switch
        {
            "balloonroyale" => journey.Royale.CurrentStep,
            JourneyTeamEvents.Battle when journey.TeamEventOf(uid).HasAnyRewardsToCollect => -1,
            JourneyTeamEvents.Battle => journey.TeamEventOf(uid).CurrentOwnScore,
            _ => journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!.CurrentScore,
        };
    }

    /// <summary>The clock was six days ahead. Whoever is in a team has joined the next co-op, but has no score in it.</summary>
    [Fact]
    public void Events_that_began_on_a_fast_clock_can_be_played_this_week()
    {
        using Journey journey = Start(DayOfWeek.Tuesday);
        journey.AllowError("Next life");
        journey.JoinTeamEvent(JourneyTeamEvents.Coop);
        journey.Resolve<IGameEventManager>().FindGameEventByUid("dailycollect")!.AddScore(5, append: false);

        // The first start plays the part of the fast clock. Six days before Tuesday 7 May is
        // Wednesday 1 May, so the co-op and the score that were saved come from the player's
        // future.
        journey.Restart(away: TimeSpan.FromDays(-6));

        // The test makes no assertion of its own: opening the co-op's standings and finding the
        // event widget are the checks.
        journey.TapTeamEventButton(JourneyTeamEvents.Coop);
        journey.WaitForTeamStandings();
        journey.ClosePopups();
        journey.WaitFor<UnifiedGameEventWidget>();
    }

    /// <summary>
    /// The race is left open in the middle of a round and the computer sleeps until the next
    /// Saturday. The notice about the old race must come first, and joining must then lead into a
    /// new one.
    /// </summary>
    [Fact]
    public void A_balloon_race_that_was_open_for_a_week_is_over_and_the_next_can_be_joined()
    {
        using Journey journey = Start(DayOfWeek.Saturday);
        Open(journey, "balloonroyale");
        journey.WaitForRoyaleRound();

        journey.Sleep(TimeSpan.FromDays(7));
        journey.WaitFor("This event is over.");
        journey.JoinRoyale();

        // Joined could be a remainder of the race before the sleep, so the number of players left
        // in the round is compared as well.
        Assert.Equal((true, 100), (journey.Royale.Joined, journey.Royale.CurrentPlayersLeftInRound));
    }

    /// <summary>
    /// The intro of the streak race is open on Thursday, its last day, and its button would join
    /// the race.
    /// </summary>
    [Fact]
    public void The_tap_that_wakes_the_computer_does_not_join_a_race_that_is_over()
    {
        using Journey journey = Start(DayOfWeek.Thursday);
        journey.TapRaceButton(JourneyRaces.StreakRace);
        journey.WaitForModal(ModalsType.GenericInfoModal);
        journey.Run(1);

        journey.Sleep(TimeSpan.FromDays(1));
        // No Run stands between the sleep and this tap, so the tap meets the intro as it was left.
        // A Run here would give the game time to replace the modal and the test would lose its
        // point.
        journey.Tap("ActionButton");

        journey.WaitFor("This event is over.");
        Assert.False(journey.Sees("ActionButton"));
        Assert.False(journey.Sees("RaceIntro/Body"));
    }

    /// <summary>A battle ends behind its screen, and the player's team and the player have both won a prize.</summary>
    [Fact]
    public void The_prize_of_a_battle_is_offered_on_the_screen_that_stayed_open()
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        journey.JoinTeamEvent(JourneyTeamEvents.Battle);
        journey.ScoreForTeam(JourneyTeamEvents.Battle, 600);
        journey.TapTeamEventButton(JourneyTeamEvents.Battle);
        journey.WaitForTeamStandings();
        // Read after the standings are open and before the day passes, so that only the prize can
        // make the difference.
        long coins = journey.Coins;

        journey.MoveClock(TimeSpan.FromDays(1));
        // The screen is neither closed nor opened again, so this button can be tapped only if the
        // open standings have changed by themselves when the battle ended.
        journey.Tap("Panel/Claim");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);

        Assert.Equal(coins + 300, journey.Coins);
    }

    /// <summary>
    /// Follows two weekends: Sunday 12 May to Monday 13 May, then Saturday 18 May to Monday 20 May.
    /// One round is scored in each, and each must pay 50 coins once.
    /// </summary>
    [Fact]
    public void Rounds_won_offline_are_paid_once_when_their_weekend_is_over_and_make_way_for_the_next()
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        journey.AllowError("Failed to fetch data for game event");
        journey.SideMap(SideMapPacks.Isles).MarkIntroDone();
        // The connection goes before the score is added and comes back only after the weekend has
        // ended, so the result has to be settled late.
        journey.GoOffline();
        journey.SideMap(SideMapPacks.Isles).AddScore(1, append: false);
        long coins = journey.Coins;

        journey.Sleep(TimeSpan.FromDays(1));
        journey.GoOnline();
        // The balance is read only after the event has been released, when the old weekend has
        // nothing left to settle.
        journey.WaitUntil(() => journey.SideMap(SideMapPacks.Isles).Status == GameEventStatus.Missing, "the event is released");
        journey.ClosePopups();
        Assert.Equal(coins + 50, journey.Coins);

        journey.Sleep(TimeSpan.FromDays(5));
        journey.WaitUntil(() => journey.SideMap(SideMapPacks.Isles).Status == GameEventStatus.Active, "the next weekend has begun");
        journey.ClosePopups();
        // Paying the first weekend again would give 100 coins more instead of 50. The score of 0
        // shows that the old round was not carried into the new weekend.
        Assert.Equal((coins + 50, 0), (journey.Coins, journey.SideMap(SideMapPacks.Isles).CurrentScore));

        journey.SideMap(SideMapPacks.Isles).MarkIntroDone();
        journey.SideMap(SideMapPacks.Isles).AddScore(1, append: false);
        journey.WaitForStandings(SideMapPacks.Isles);
        journey.Restart(away: TimeSpan.FromDays(2));
        journey.WaitUntil(() => journey.SideMap(SideMapPacks.Isles).IsResultKnown, "the final standings have come");
        journey.ClosePopups();
        Assert.Equal(coins + 50 + 50, journey.Coins);
    }

    /// <param name="endsBehindSuccess">Whether the cup ends only when the won level shows what it has earned.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_that_outlasts_the_cup_offers_no_video_for_its_points(bool endsBehindSuccess)
    {
        using Journey journey = Start(DayOfWeek.Wednesday);
        journey.JoinCompetition(JourneyCompetitions.StarCup);
        journey.OpenLevel();
        // Puts four points straight into the level's manager for the cup, so that the won level
        // has cup points for which a video could be offered.
        journey.Game.Find<LevelController>().Companions.GameEventM3ManagerCollection
            .GetFirstManager(static manager => manager.ActiveGameEventUid == JourneyCompetitions.StarCup)!.AddGameEventScore(4);
        if (!endsBehindSuccess)
            journey.MoveClock(TimeSpan.FromDays(1));

        journey.Win();
        var success = journey.WaitFor<LevelSuccessBaseViewPresenter>();
        // The success screen builds up over time. Before its way on shows, a missing video button
        // would prove nothing.
        journey.WaitUntil(() => success._goButton.SceneObject.ActiveInHierarchy, "the way on shows");
        Assert.Equal(endsBehindSuccess, success._scoreVideo.SceneObject.ActiveInHierarchy);
        // With endsBehindSuccess this is the move that ends the cup, and the button has to vanish
        // from the open screen. Otherwise the cup is already over, and the button has to stay
        // away.
        journey.MoveClock(TimeSpan.FromDays(1));
        journey.Run(1);

        Assert.False(success._scoreVideo.SceneObject.ActiveInHierarchy);
        Assert.True(journey.CanTap("PLAY_NEXT"));
    }

    [Fact]
    public void An_offer_that_ends_leaves_the_open_store_and_its_carousel()
    {
        using Journey journey = Start(DayOfWeek.Tuesday);
        journey.OpenStore();
        journey.Tap("ShowMoreButton");
        journey.Tap("featuredTab");
        journey.WaitFor("promo_explorer_tile");
        int pages = Sight.Named("StoreModal/Dot").Count();

        journey.MoveClock(TimeSpan.FromDays(1));
        journey.Run(2);

        Assert.False(journey.Sees("promo_explorer_tile"));
        // The carousel has two dots while the offer runs. Afterwards none may be left, not even a
        // single one.
        Assert.Equal((2, 0), (pages, Sight.Named("StoreModal/Dot").Count()));
    }

    /// <summary>
    /// Runs on the played journey and on the fresh one, so it waits for the sign-in and closes
    /// popups itself to bring both to the same state. The names are sorted, which keeps the order
    /// of the search out of the comparison.
    /// </summary>
    private static string[] FindButtons(Journey journey)
    {
        journey.WaitForSignIn();
        journey.ClosePopups();
        return [.. Sight.FindAll<GenericHudComponent>().Where(static button => button.IsShown).Select(MapLook.NameOf).Order()];
    }

    private static Journey Start(DayOfWeek day, int levelsWon = JourneyRaces.LevelsForRaces)
    {
        // DayOfWeek counts from Sunday as 0, while the week here begins on Monday. Monday gives (1
        // + 6) % 7 = 0, Wednesday gives 2 and Sunday gives 6.
        int daysAfterMonday = ((int)day + 6) % 7;
        var journey = new Journey(new JourneyStart { LevelsWon = levelsWon, Date = s_mondayNoon.AddDays(daysAfterMonday) });
        journey.WaitForSignIn();
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Takes part in the event where that is needed and then opens its modal, by the button on the
    /// map or through the event manager.
    /// </summary>
    private static void Open(Journey journey, string uid)
    {
        switch (uid)
        {
            case JourneyCompetitions.StarCup or JourneyCompetitions.HighRun:
                journey.JoinCompetition(uid).AddScore(5, append: false);
                journey.TapCompetitionButton(uid);
                break;
            case SideMapPacks.Isles or SideMapPacks.Voyage:
                journey.SideMap(uid).MarkIntroDone();
                journey.SideMap(uid).AddScore(1, append: false);
                // The leaderboard is asked for only after the standings have arrived.
                journey.WaitForStandings(uid);
                journey.Resolve<IGameEventManager>().ShowLeaderboardModal(journey.SideMap(uid), ShowMode.Delayed);
                break;
            case JourneyRaces.Regatta or JourneyRaces.StreakRace or JourneyRaces.Rush:
                journey.JoinRace(uid);
                journey.TapRaceButton(uid);
                break;
            case "balloonroyale":
                journey.JoinRoyale();
                journey.TapRoyaleButton();
                break;
            case JourneyTeamEvents.Coop or JourneyTeamEvents.Battle:
                journey.JoinTeamEvent(uid);
                journey.TapTeamEventButton(uid);
                break;
            case "dailycollect" or "sweepstakes":
                journey.Resolve<IGameEventManager>().ShowEvent(uid, ShowMode.Delayed);
                break;
            // A uid that has no case above is taken for a promotion. An event added to the test
            // data therefore needs its own case, or the test looks for a promotion button.
            default:
                journey.TapPromotionButton(uid);
                break;
        }
    }
}
