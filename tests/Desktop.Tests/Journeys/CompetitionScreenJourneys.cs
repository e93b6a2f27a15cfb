/*
 * Plays two competitions, starcup and highrun, through the game's screens, from qualification to
 * the leaderboard, the prize and the next round. A test gets its Journey from Start, which returns
 * once the competition is active, and then combines Qualify, Gain and Open before it checks what
 * the player sees. Gain and Qualify add points straight to the CompetitionGameEvent, so that a
 * standing can be reached without playing levels for it, while buttons are tapped by their path.
 * Tests call Qualify before they open the leaderboard, and they move the date on by restarting the
 * game after an absence.
 */
using Engine.Storage;
using Engine.Ui;
using Tilewind.App.Languages;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class CompetitionScreenJourneys
{
    private const string StarCup = "starcup";
    private const string HighRun = "highrun";
    /// <summary>
    /// Fetch and Submit are the requests that faults are tied to: refusing Fetch withholds the
    /// standings, refusing Submit keeps a run from being handed in.
    /// </summary>
    private const string Fetch = "/comp_event/GetCompEventLeaderboard";
    private const string Submit = "/comp_event/SubmitCompEventScore";
    /// <summary>
    /// High enough to put the player first: one test reads rank 1 after it, and both tests that
    /// claim expect the first prize of 500 coins.
    /// </summary>
    private const int WinningScore = 9000;
    private const int SilverFirstPrizeCoins = 500;

    /// <summary>
    /// The date must fall within a run of the competition under test, or WaitForLaunch never sees
    /// it active. The starcup tests start on this Tuesday, the highrun tests three days later.
    /// </summary>
    private static readonly DateTimeOffset s_tuesday = new(2024, 5, 7, 18, 0, 0, TimeSpan.Zero);
    private static readonly DateTimeOffset s_friday = s_tuesday.AddDays(3);

    [Fact]
    public void The_player_qualifies_climbs_and_is_promoted_with_a_prize_after_the_end()
    {
        using Journey journey = Start(StarCup, s_tuesday);
        Event(journey, StarCup).DebugSetScore(0);
        Open(journey, StarCup, ModalsType.DialogModal);
        journey.WaitFor("STARCUP_START_1");
        journey.KeepPicture("league-start");
        journey.DismissUntil(ModalsType.CompetitionEventGeneric);
        journey.KeepPicture("league-qualification");
        journey.Tap("CompetitionEventGenericModal/Info");
        journey.KeepPicture("league-info");
        journey.Tap("GenericTutorialModal/CloseButton");
        journey.Tap("CompetitionEventGenericModal/Play");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.OpenLevel();
        journey.Win();
        journey.WaitFor<CompetitionEventMultiplierWidget>();
        journey.KeepPicture("league-success");
        journey.LeaveLevel();
        Qualify(journey, StarCup);

        Gain(journey, StarCup, WinningScore);
        Open(journey, StarCup, ModalsType.EventLeaderboard);
        // Only 0.4 seconds pass, so that the player's row is caught while it still climbs and its
        // rank is above 1. Once the promotion text has come, the same row is read again and must
        // stand at 1. A longer run here could miss the climb.
        journey.Run(0.4);
        Assert.True(OwnRow().Rank > 1);
        journey.WaitFor("KEEP_IN_PROM_ZONE_LOC");
        journey.KeepPicture("league-standings");
        Assert.Equal((1, Event(journey, StarCup).CurrentScore), (OwnRow().Rank, OwnRow().Score));
        journey.Tap("EventLeaderboardModal/CloseButton");
        journey.ClosePopups();
        // Read after the pop-ups are closed and before the absence, so that the prize alone makes
        // the difference at the claim.
        long coins = journey.Coins;

        journey.Restart(away: TimeSpan.FromDays(2));
        journey.DismissUntil(ModalsType.EventLeaderboard);
        journey.WaitFor("CGE_WON_FINAL_TEXT_LOC");
        journey.KeepPicture("league-ended");
        journey.Tap("EventLeaderboardModal/Claim");
        Assert.Equal(coins + SilverFirstPrizeCoins, journey.Coins);
        journey.DismissUntil(ModalsType.CompetitionPromotionDemotion);
        journey.WaitFor("Gold League");
        journey.KeepPicture("league-promotion");
        journey.DismissUntil(ModalsType.GenericTutorialModal);
        journey.KeepPicture("league-victory");
        journey.ClosePopups();

        // The absences of 2 and 5 days add up to a week, so the next round is met on a Tuesday
        // again, now in the league the player was promoted to.
        journey.Restart(away: TimeSpan.FromDays(5));
        WaitForLaunch(journey, StarCup);
        Qualify(journey, StarCup);
        Open(journey, StarCup, ModalsType.EventLeaderboard);
        journey.WaitFor("Gold League");
        journey.Run(3);
        journey.KeepPicture("league-golden");
    }

    [Fact]
    public void Points_that_land_on_the_button_show_apart_from_the_counter_beside_it()
    {
        using Journey journey = Start(StarCup, s_tuesday);
        UiRect points = journey.WaitFor<CompetitionEventsHud>()._deltaText.Rect;
        UiRect counter = journey.WaitFor<CollectGameEventRewardController>()._scoreIcon.Rect;

        // Both edges are converted to screen coordinates first, since each rectangle is measured
        // in its own space. The right edge of the points must lie left of the counter's left edge,
        // so touching counts as a failure too.
        Assert.True(points.ToScreen(points.Rect.Max).X < counter.ToScreen(counter.Rect.Min).X);
    }

    [Fact]
    public void The_rules_name_the_places_in_French()
    {
        using Journey journey = Start(StarCup, s_tuesday, SystemLanguage.French);
        Open(journey, StarCup, ModalsType.CompetitionEventGeneric);

        journey.Tap("CompetitionEventGenericModal/Info");

        // French forms the first ordinal differently from the second, 1re against 2e, so one
        // suffix for both places would not pass.
        journey.WaitFor("1re place");
        journey.WaitFor("2e place");
        journey.KeepPicture("league-info-french");
    }

    [Fact]
    public void A_lost_run_is_gone_and_a_submitted_one_keeps_its_row()
    {
        using Journey journey = Start(HighRun, s_friday);
        Qualify(journey, HighRun);
        Gain(journey, HighRun, 50);
        // The 50 points have not been submitted when the level is lost, so the current score drops
        // from 50 to 0.
        journey.LoseLevel();
        Assert.Equal(0, Event(journey, HighRun).CurrentScore);

        Gain(journey, HighRun, 120);
        Open(journey, HighRun, ModalsType.EventLeaderboard);
        journey.AllowError("Refused on order");
        // Only one submission is refused. The button must become usable again with the 120 points
        // still in hand, and the second tap then goes through.
        journey.Faults.Once(Fault.Refused(1), Submit);
        journey.Tap("EventLeaderboardModal/Submit");
        journey.WaitUntil(() => journey.CanTap("EventLeaderboardModal/Submit"), "the run can be submitted again");
        journey.KeepPicture("run-ready");
        Assert.Equal(120, Event(journey, HighRun).CurrentScore);

        journey.Tap("EventLeaderboardModal/Submit");
        journey.WaitFor("SUBMITTED_ADD_TEXT_LOC");
        journey.KeepPicture("run-submitted");

        // Submitting moves the points: the row holds 120 while the current score is back at 0, and
        // with nothing left to hand in the button is gone.
        Assert.Equal((120, 0), (OwnRow().Score, Event(journey, HighRun).CurrentScore));
        Assert.False(journey.Sees("EventLeaderboardModal/Submit"));
    }

    [Fact]
    public void An_ended_competition_is_not_claimed_without_its_final_standings()
    {
        using Journey journey = Start(StarCup, s_tuesday);
        Qualify(journey, StarCup);
        Gain(journey, StarCup, WinningScore);
        journey.ClosePopups();
        long coins = journey.Coins;
        journey.AllowError("Refused on order");
        // Set before the restart, so that the game finds the standings refused from the moment it
        // returns until the faults are cleared.
        journey.Faults.Always(Fault.Refused(1), Fetch);
        journey.Restart(away: TimeSpan.FromDays(2));
        journey.WaitUntil(() => Event(journey, StarCup).IsEnded, "the competition ends");

        Open(journey, StarCup, ModalsType.NoConnectionModal);
        journey.ClosePopups();
        // Without the final standings no coins are paid and the competition stays ended, which
        // leaves the prize open for the claim below.
        Assert.Equal((coins, true), (journey.Coins, Event(journey, StarCup).IsEnded));

        journey.Faults.Clear();
        journey.Resolve<IGameEventManager>().ShowEvent(StarCup, ShowMode.Delayed);
        journey.WaitFor("EventLeaderboardModal/Claim");
        Assert.False(journey.Sees("EventLeaderboardModal/Rules"));
        journey.Tap("EventLeaderboardModal/Claim");
        Assert.Equal(coins + SilverFirstPrizeCoins, journey.Coins);
    }

    [Theory]
    [InlineData("Prizes", "COMPETITION_PRIZES_TITLE")]
    [InlineData("Info", "GAMEEVENT_HIGHRUN_INFO_SCORE")]
    [InlineData("Rules", "COMPETITION_RULES_TITLE")]
    [InlineData("Header", "Leagues")]
    public void The_leaderboard_comes_back_after_each_of_its_pages(string button, string seenOnPage)
    {
        using Journey journey = Start(HighRun, s_friday);
        Qualify(journey, HighRun);
        Open(journey, HighRun, ModalsType.EventLeaderboard);

        journey.Tap("EventLeaderboardModal/" + button);
        journey.WaitFor(seenOnPage);
        journey.KeepPicture("league-page-" + button);
        // The path names no modal because the same tap has to close whichever of the four pages
        // the button opened. The hint shows that the leaderboard is back, and Play proves that it
        // still reacts.
        journey.Tap("CloseButton");

        journey.WaitFor("Hint");
        journey.Tap("EventLeaderboardModal/Play");
        journey.WaitForModal(ModalsType.LevelStart);
    }

    private static Journey Start(string uid, DateTimeOffset date, SystemLanguage language = SystemLanguage.English)
    {
        var journey = new Journey(new JourneyStart
        {
            LevelsWon = 54,
            Date = date,
            Prepare = () => Preferences.Set("CurrentLanguage", (int)language),
        });
        WaitForLaunch(journey, uid);
        return journey;
    }

    /// <summary>
    /// Looks the event up anew at each call, so a test that has restarted the game does not go on
    /// with an object from the earlier session.
    /// </summary>
    private static CompetitionGameEvent Event(Journey journey, string uid) =>
        (CompetitionGameEvent)journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!;

    /// <summary>
    /// Finds the player's row by the label that it carries, then climbs to the view that holds rank
    /// and score. Last throws if no such label is on screen, so the leaderboard must be open.
    /// </summary>
    private static EventLeaderboardItemView OwnRow() =>
        Sight.Named("SUBMITTED_ADD_TEXT_LOC").Last().SceneObject.GetInParents<EventLeaderboardItemView>()!;

    private static void WaitForLaunch(Journey journey, string uid)
    {
        journey.WaitUntil(() => Event(journey, uid).Status == GameEventStatus.Active, $"{uid} runs");
        journey.ClosePopups();
    }

    /// <summary>Scores as a won level would.</summary>
    private static void Gain(Journey journey, string uid, int score)
    {
        journey.ClosePopups();
        CompetitionGameEvent competition = Event(journey, uid);
        competition.AddScore(score, append: false);
        competition.MarkClean();
        // A score is submitted at once only if the competition does that by itself and the player
        // has qualified. In highrun the points stay in hand until Submit is tapped, which the test
        // of the lost run relies on.
        if (competition is { ShouldAutoSubmit: true, IsQualified: true })
            competition.Leaderboard.SubmitCurrentScore();
    }

    /// <summary>Qualifies, and goes through the gift and the first leaderboard back to the map.</summary>
    private static void Qualify(Journey journey, string uid)
    {
        journey.ClosePopups();
        // Adds points in steps of 10 until the event itself reports that it is ready, so the
        // threshold is not repeated here. An event that is ready already gets none.
        while (!Event(journey, uid).IsReadyToQualify)
            Event(journey, uid).AddScore(10, append: false);

        journey.Resolve<IGameEventManager>().ShowEvent(uid, ShowMode.Delayed);
        journey.DismissUntil(ModalsType.EventLeaderboard);
        journey.WaitFor("Hint");
        journey.ClosePopups();
    }

    private static void Open(Journey journey, string uid, ModalsType modal)
    {
        // Closing what is open first keeps a modal left from an earlier step from satisfying the
        // wait. The caller names the modal it expects, since the same call may lead to the
        // introduction, the leaderboard or the connection notice.
        journey.ClosePopups();
        journey.Resolve<IGameEventManager>().ShowEvent(uid, ShowMode.Delayed);
        journey.WaitForModal(modal);
    }
}
