/*
 * Plays the game from outside, through a Journey, to check the weekly sweepstakes and the daily
 * login calendar. The two are bound together: a claimed calendar day can add tickets to the
 * sweepstakes score, so the expected scores are sums of calendar rewards. A test opens its own
 * Journey, taps controls by name, waits for a modal, and passes days with Restart, Minimise or
 * Sleep before it compares score, coins or claimed days. The steps within a test build on each
 * other, and a coin balance has to be read just before the payment that it measures.
 */
using System.Text.Json;
using Engine.Ui.Controls;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.DailyLogin;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class SweepstakesJourneys
{
    /// <summary>
    /// Typed in at sign-up and then searched for in the analytics and the log, so it must be a text
    /// that turns up nowhere else.
    /// </summary>
    private const string Address = "ada@example.org";

    /// <summary>
    /// Noon UTC on Thursday, 9 May 2024. The day spans in the tests count from here: four days on
    /// is Monday the 13th, seven days on the next Thursday.
    /// </summary>
    private static readonly DateTimeOffset s_thursday = new(2024, 5, 9, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void A_milestone_is_celebrated_the_address_stays_private_and_the_prize_comes_once_after_the_end()
    {
        using Journey journey = StartOnThursday();
        journey.RestartUntilPopup(ModalsType.DailyLoginModal);
        journey.Tap("SweepstakesButton");
        journey.Tap("SweepstakesMilestoneModal/Banners/Pages");
        journey.WaitForModal(ModalsType.SweepstakesEventModal);
        journey.KeepPicture("sweepstakes-event");
        journey.Tap("SweepstakesEventModal/TermsButton");
        journey.WaitFor("SWEEPSTAKES_TERMS_NO_DRAW");
        journey.KeepPicture("sweepstakes-terms");
        journey.Tap("ContinueButton");
        journey.Tap("SweepstakesEventModal/InfoButton");
        journey.WaitFor("SWEEPSTAKES_INFO_DAILY");
        journey.KeepPicture("sweepstakes-info");
        journey.ClosePopups();
        journey.KeepPicture("sweepstakes-widget");
        journey.WaitUntil(() => journey.CanTap("SWEEPSTAKES_PRIZE_INFO_3"), "the widget turns to a banner");
        journey.KeepPicture("sweepstakes-widget-banner");
        // These are the two tickets of the calendar's first day, before any level has been won.
        Assert.Equal(2, journey.Sweepstakes.CurrentScore);

        IGameEventMilestone first = journey.Sweepstakes.GetMilestoneByIndex(0)!;
        // Leaves the score one ticket short, so that winning a level is what crosses the goal and
        // brings up the reward.
        journey.Sweepstakes.DebugSetScore(first.Goal - 1);
        journey.WinLevels();
        journey.WaitForModal(ModalsType.SweepstakesMilestoneRewardModal);
        journey.KeepPicture("sweepstakes-reward");
        journey.Tap("ContinueButton");
        journey.WaitForModal(ModalsType.SweepstakesMilestoneModal);
        journey.KeepPicture("sweepstakes-milestones");
        journey.SignUpForSweepstakes(Address);
        journey.KeepPicture("sweepstakes-submitted");
        journey.Tap("OkButton");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.KeepPicture("sweepstakes-start-level");
        journey.ClosePopups();

        Assert.Equal(Address, journey.Profile.ProvidedEmail);
        // The success event has to be in the journal as well. Without that check, an empty journal
        // would also pass the search for the address.
        string events = JsonSerializer.Serialize(LocalAnalytics.Current.Product.Journal.Named("dau_interactions"));
        Assert.Contains("email_input_success", events);
        Assert.DoesNotContain(Address, events + string.Concat(journey.Stage.Log));

        long coins = journey.Coins;
        // The first start lands on Monday, after the draw, and pays the prize. The second happens
        // with no time passed and expects the same balance, which shows that the prize isn't paid
        // again.
        for (int start = 0; start < 2; start++)
        {
            journey.Restart(TimeSpan.FromDays(start == 0 ? 4 : 0));
            journey.WaitForSignIn();
            journey.ClosePopups();
            Assert.Equal(coins + first.RewardNumber, journey.Coins);
        }
    }

    [Fact]
    public void An_address_that_is_malformed_or_entered_offline_is_refused()
    {
        using Journey journey = StartOnThursday();
        journey.Tap("SweepstakesButton");
        journey.Tap("SignUpButton");
        journey.Type("EmailField", "ada@example");
        journey.KeepPicture("sweepstakes-email");
        journey.Tap("SubmitButton");
        journey.WaitFor("SWEEPSTAKES_EMAIL_INVALID");

        // Replaces the malformed text with a good address, so that the second refusal can only
        // come from the missing connection.
        journey.WaitFor<UiInputField>().Text = Address;
        journey.GoOffline();
        journey.Tap("SubmitButton");
        journey.WaitFor("OFFLINE_CONNECTION_PROBLEM");

        // Checked once after both attempts: neither of them may have stored an address in the
        // profile.
        Assert.True(string.IsNullOrEmpty(journey.Profile.ProvidedEmail));
    }

    [Fact]
    public void The_last_tickets_count_although_their_report_was_lost()
    {
        using Journey journey = StartOnThursday();
        IGameEventMilestone first = journey.Sweepstakes.GetMilestoneByIndex(0)!;
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        // Only the first report is lost. Later ones get through, so the score can still reach the
        // server after a restart.
        journey.Faults.Once(Fault.Offline, "/sweepstakes/SubmitScore");
        journey.Sweepstakes.AddScore(first.Goal, append: false);
        journey.Run(1);
        long coins = journey.Coins;

        // The first restart stays on the same day, while the draw is still on, and the second
        // moves to Monday, when the prize is due.
        Return(0, 4);
        Assert.Equal(coins + first.RewardNumber, journey.Coins);

        // The next draw begins on Thursday with the two tickets of the calendar's first day, and none of the last draw.
        Return(3);
        Assert.Equal(2, journey.Sweepstakes.CurrentScore);
        journey.Sweepstakes.AddScore(first.Goal, append: false);
        journey.Run(1);
        // From Thursday to the following Monday, and then one more start at the same time. The
        // total of two rewards would be exceeded if the second start paid again.
        Return(4, 0);
        Assert.Equal(coins + (2 * first.RewardNumber), journey.Coins);

        // Restarts once for each entry, in order, with that many days passing before the start.
        // Popups are closed each time, so the balance is read only after they have gone.
        void Return(params int[] daysAway)
        {
            foreach (int days in daysAway)
            {
                journey.Restart(TimeSpan.FromDays(days));
                journey.WaitForSignIn();
                journey.ClosePopups();
            }
        }
    }

    [Fact]
    public void A_missed_login_day_is_lost_and_the_next_run_starts_at_day_one()
    {
        using Journey journey = StartOnThursday();
        journey.Tap(journey.WaitFor<DailyLoginHud>());
        journey.Tap("SweepstakesDailyLoginModal/PlayButton");
        journey.ClosePopups();
        Assert.Equal([1], Calendar(journey).ClaimedDays);

        // Thursday plus two days is Saturday, the calendar's third day. Day two passes while the
        // game is minimised and can't be claimed afterwards.
        journey.Minimise(TimeSpan.FromDays(2));
        journey.ClosePopups();
        Calendar(journey).TryShowDailyLoginModal(floatingTextAnchor: null, ShowMode.Delayed);
        journey.WaitForModal(ModalsType.DailyLoginModal);
        journey.KeepPicture("calendar");
        journey.Tap("DailyLoginItem_Day3", times: 2);
        journey.WaitFor("DAILY_LOGIN_COME_BACK");
        journey.KeepPicture("calendar-claimed");
        journey.ClosePopups();
        Assert.Equal([1, 3], Calendar(journey).ClaimedDays);
        // Two tickets from day one and three from day three. The missed day two adds nothing.
        Assert.Equal(2 + 3, journey.Sweepstakes.CurrentScore);
        Assert.Null(Sight.Find<DailyLoginHud>());

        // Saturday plus five days is the next Thursday, so both the claimed days and the tickets
        // have to begin afresh.
        journey.Restart(TimeSpan.FromDays(5));
        journey.RestartUntilPopup(ModalsType.DailyLoginModal);
        Assert.Equal([1], Calendar(journey).ClaimedDays);
        Assert.Equal(2, journey.Sweepstakes.CurrentScore);
    }

    [Fact]
    public void The_calendar_opens_each_day_on_an_open_map_and_pays_the_day_that_it_offers()
    {
        using Journey journey = StartOnThursday();
        journey.RestartUntilPopup(ModalsType.DailyLoginModal);
        journey.Sleep(TimeSpan.FromDays(1));
        journey.DismissUntil(ModalsType.DailyLoginModal);

        journey.Sleep(TimeSpan.FromDays(1));
        journey.Run(2);
        journey.ClosePopups();
        journey.DismissUntil(ModalsType.DailyLoginModal);
        journey.ClosePopups();

        Assert.Equal([1, 2, 3], Calendar(journey).ClaimedDays);
        // Read after day three and before day four, so that the difference below is the reward of
        // day four alone.
        int shovels = journey.Player.Inventory.GetBoosterAmount("shovel");
        journey.Sleep(TimeSpan.FromDays(1));
        journey.DismissUntil(ModalsType.DailyLoginModal);
        journey.ClosePopups();
        // The restart makes the checks below read what was kept, not only what the running game
        // had in memory.
        journey.Restart();
        journey.ClosePopups();

        Assert.Equal([1, 2, 3, 4], Calendar(journey).ClaimedDays);
        Assert.False(Calendar(journey).ShouldShowHud);
        // Day one gives two tickets and day three gives three. Day two brings cards instead of
        // tickets, and day four brings the two shovels checked below.
        Assert.Equal((2 + 3, 5), (journey.Sweepstakes.CurrentScore, journey.OwnedCards));
        Assert.Equal(shovels + 2, journey.Player.Inventory.GetBoosterAmount("shovel"));
    }

    [Fact]
    public void With_all_goals_reached_a_login_day_reveals_its_cards_and_the_next_pays_coins_in_place_of_tickets()
    {
        using Journey journey = StartOnThursday();
        // Adds as many tickets as all the milestones need together, so no goal is left that
        // further tickets could serve.
        journey.Sweepstakes.AddScore(journey.Sweepstakes.TotalMilestoneScores, append: false);
        journey.Minimise(TimeSpan.FromDays(1));
        journey.ClosePopups();
        Calendar(journey).TryShowDailyLoginModal(floatingTextAnchor: null, ShowMode.Delayed);
        journey.WaitForModal(ModalsType.DailyLoginModal);
        journey.Tap("DailyLoginItem_Day2", times: 2);

        journey.WaitForModal(ModalsType.CardsRewardModal);
        journey.KeepPicture("calendar-cards");
        journey.ClosePopups();

        journey.Minimise(TimeSpan.FromDays(1));
        journey.ClosePopups();
        long coins = journey.Coins;
        Calendar(journey).TryShowDailyLoginModal(floatingTextAnchor: null, ShowMode.Delayed);
        journey.WaitForModal(ModalsType.DailyLoginModal);
        journey.KeepPicture("calendar-coins");
        journey.Tap("DailyLoginItem_Day3");
        journey.Run(3);
        // Day three would give three tickets, as in the tests above. With every goal reached it
        // pays 50 coins, and the calendar stays open, whereas the cards of day two open a modal of
        // their own.
        Assert.Equal(coins + 50, journey.Coins);
        Assert.True(journey.Modals.IsShowingModal(ModalsType.DailyLoginModal));
    }

    /// <summary>
    /// The days count from a Monday: 0 and 2 are Monday and Wednesday, 3 and 6 are Thursday and
    /// Sunday. The middle rows sit on either side of the change from collection to sweepstakes.
    /// </summary>
    [Theory]
    [InlineData(0, "CollectionButton")]
    [InlineData(2, "CollectionButton")]
    [InlineData(3, "SweepstakesButton")]
    [InlineData(6, "SweepstakesButton")]
    public void The_widget_of_the_weekday_shows_ten_years_on(int daysAfterMonday, string widget)
    {
        var monday = new DateTimeOffset(2034, 5, 8, 9, 0, 0, TimeSpan.Zero);
        using var journey = new Journey(new JourneyStart { LevelsWon = 35, Date = monday.AddDays(daysAfterMonday) });
        journey.SkipCollectionIntro();
        journey.ClosePopups();

        // Filters both widget names by what is in sight, so the check fails if the wrong one
        // shows, if both show or if neither does.
        Assert.Equal([widget], ((string[])["CollectionButton", "SweepstakesButton"]).Where(journey.Sees));
    }

    /// <summary>
    /// Gives a game with 35 levels won and its opening popups closed. The caller owns the journey
    /// and has to dispose it.
    /// </summary>
    private static Journey StartOnThursday()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 35, Date = s_thursday });
        journey.SkipCollectionIntro();
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Looks the manager up on each call instead of keeping it, so that a check after a restart
    /// asks the running game again.
    /// </summary>
    private static DailyLoginManager Calendar(Journey journey) => journey.Resolve<DailyLoginManager>();
}
