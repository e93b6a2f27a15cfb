/*
 * Plays the running game against its local server while the clock moves forwards, backwards or to
 * a lost date, and checks that offers, time limits and claims still come out right. Each test
 * builds its own Journey, changes the clock with Sleep, MoveClock or Restart, and then reads the
 * game's managers or the server's world. Settle usually follows a start or a wake, since the state
 * is worth reading only once sign-in, server answers and popups are out of the way. FindOffers
 * turns the map into lines of text, so that two moments can be compared.
 */
using Tilewind.Backend.Chat;
using Tilewind.Core.Time;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.LocalServer.Features.Trivia;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Passport.Views;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Social;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Dates pass while the map stays open.</summary>
public sealed class CalendarJourneys
{
    /// <summary>
    /// 5 May 2024 was a Sunday, so an offset in hours gives the weekday directly: 36 is Monday
    /// noon, and 94 is Wednesday 22:00.
    /// </summary>
    private static readonly DateTimeOffset s_sunday = new(2024, 5, 5, 0, 0, 0, TimeSpan.Zero);

    /// <param name="levelsWon">How far the player has come.</param>
    /// <param name="hour">When the wait begins, in hours from the start of a Sunday in UTC.</param>
    /// <param name="hoursAsleep">How long the computer sleeps then.</param>
    /// <param name="wakesOffline">Whether the connection comes back only afterwards.</param>
    [Theory]
    [InlineData(70, 31.9, 0.5, false)] // The events of the new week, and the end of a battle of teams.
    [InlineData(70, 94, 6, false)] // Midnight in both zones.
    [InlineData(70, 127.5, 1, true)] // The balloon race.
    [InlineData(46, 70, 216, false)] // Nine days.
    public void A_map_that_stayed_open_offers_what_a_fresh_start_does(
        int levelsWon, double hour, double hoursAsleep, bool wakesOffline)
    {
        // The zone lies three hours behind UTC, so the days of the player and of the server end at
        // different moments. The row with 94 and 6 runs from Wednesday 22:00 to Thursday 04:00
        // UTC, which is 19:00 to 01:00 locally, and so passes both midnights.
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = levelsWon,
            HasDailyTrivia = true,
            Date = s_sunday.AddHours(hour),
            Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-3), "west", "west"),
        });
        Settle(journey);
        // The answer is stored under the uid of the trivia that is current now, so it does not
        // count for one with another uid that replaces it during the wait.
        journey.DailyTrivia.AnsweredTrivias[journey.DailyTrivia.CurrentTrivia.Uid!] = 1;
        journey.OpenTeamScreen();
        journey.JoinTeam();
        Settle(journey);

        // Going offline before the sleep makes the game wake without a connection. GoOnline below
        // runs in either case.
        if (wakesOffline)
            journey.GoOffline();

        journey.Sleep(TimeSpan.FromHours(hoursAsleep));
        journey.GoOnline();
        Settle(journey);
        // These lines must be collected before the restart, while the old map is still open. What
        // the fresh start shows afterwards is the expected value.
        string[] offered = FindOffers(journey);
        journey.Restart();
        Settle(journey);

        Assert.Equal(FindOffers(journey), offered);
    }

    /// <param name="secondsOffline">How long the network takes to come back; the game notices only a long time.</param>
    [Theory]
    [InlineData(0.5)]
    [InlineData(20)]
    public void A_sleep_that_the_network_outlasts_costs_the_time_of_the_server_only_for_a_moment(double secondsOffline)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 35, Date = s_sunday });
        Settle(journey);
        // The requests that fail around the sleep log these errors, so they have to be allowed
        // before the network goes.
        foreach (string error in (string[])["code=", "Failed to fetch", "JWT", "Zendesk"])
            journey.AllowError(error);

        journey.Faults.IsOffline = true;
        journey.Sleep(TimeSpan.FromMinutes(5));
        journey.Run(secondsOffline);
        journey.Faults.IsOffline = false;

        // The first check shows that the time from before the sleep has been given up and was not
        // replaced while the network was away. Without it the wait below could succeed on the old
        // time stamp.
        var time = journey.Resolve<TimeManager>();
        Assert.False(time.HasLastServerTimeStamp);
        journey.WaitUntil(() => time.HasLastServerTimeStamp, "the server has told its time");
    }

    /// <summary>
    /// Seven days after Monday noon is Monday noon of the next week. The check before the sleep
    /// proves that the mark took effect; otherwise the last one could pass without any new week.
    /// </summary>
    [Fact]
    public void A_race_invites_again_in_its_next_week()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30, Date = s_sunday.AddHours(36) });
        Settle(journey);
        journey.Race(JourneyRaces.Regatta).MarkAsAutoShown();
        Assert.False(journey.Race(JourneyRaces.Regatta).ShouldAutoShowIntro);

        journey.Sleep(TimeSpan.FromDays(7));
        journey.Run(2);

        Assert.True(journey.Race(JourneyRaces.Regatta).ShouldAutoShowIntro);
    }

    /// <summary>
    /// Everything up to the restart happens on 4 June, thirty days ahead. The clock then returns to
    /// 5 May, so the stored time stamps lie a month in the future, and the checks ask that they are
    /// treated as recent.
    /// </summary>
    [Fact]
    public void What_was_done_with_the_clock_ahead_counts_as_done_just_now()
    {
        const string basketUid = "basket_bronze";
        TimeSpan month = TimeSpan.FromDays(30);
        using var journey = new Journey(new JourneyStart { LevelsWon = 46, Date = s_sunday + month });
        journey.AllowError("Next life");
        string rival = journey.SendChallengesTo(QuizTemper.Expert)[0];
        journey.OpenTeamScreen();
        journey.JoinTeam();
        journey.Resolve<IAPBasketManager>().RegisterAsPurchased(basketUid);
        journey.Resolve<GachaManager>().Roll(GachaType.OutOfMoves);
        journey.Resolve<ILivesManager>().SpendLife(hidden: true);
        journey.Resolve<ISocialManager>().AskForLives(null, null);
        journey.Run(30);

        double installed = journey.Player.InstallDate;
        journey.Restart(-month);
        Settle(journey);

        // The clock may also be behind now, for a moment.
        Assert.Equal(installed, journey.Player.InstallDate);
        journey.Resolve<PassportManager>().ShowInfo(ShowMode.Immediate);
        // The badge view counts days since the installation, whose date was just shown to be
        // unchanged although it is now in the future. The count is one, not a negative number.
        Assert.Equal("1", journey.WaitFor<YearBadgesView>()._daysText.Text);
        journey.ClosePopups();
        Assert.Equal(0, journey.Resolve<GameNotificationManager>().GetChatNotifier().GetStatus());
        // A time stamp a month ahead, taken literally, would leave about 30 days to wait. The
        // upper limits of 24 hours here and 6 hours below rule that out, and the lower limit of 1
        // shows that the roll and the request still count as made.
        Assert.InRange(journey.Resolve<GachaManager>().GetTimeLeftUntilFreeRoll(GachaType.OutOfMoves), 1, 24 * 3600);
        Assert.InRange(journey.Resolve<ISocialManager>().GetRemainingTimeToAskLives(), 1, 6 * 3600);
        var baskets = journey.Resolve<IAPBasketManager>();
        IAPBasket basket = baskets.GetBasket(basketUid)!;
        baskets.ClaimBasket(basket, static () => { });
        // RefreshState works the state out again, so it has to run before State is read.
        basket.RefreshState();
        Assert.Equal(BasketState.Claimed, basket.State);

        DateTimeOffset back = journey.Now;
        journey.Restart(TimeSpan.FromHours(6));
        journey.OpenTeamScreen();
        journey.WaitForChat();
        // A join still dated in June would lie above the upper limit, the moment the clock had
        // gone back.
        Assert.InRange(journey.Resolve<IAccountManager>().Profile.CurrentTeam!.JoinedAt, 1, back.ToUnixTimeSeconds());
        // The minute of margin excludes messages from the start itself, so the one found must have
        // been written during the six hours that followed.
        long settled = back.ToUnixTimeSeconds() + 60;
        Assert.Contains(journey.Resolve<IChatManager>().Messages.Values, message => message.CreatedAt > settled);
        Challenge challenge = journey.Server.Run(world => world.Feature<Challenges>().All.Find(found => found.Includes(rival)))!;
        // The rival has answered exactly once in these hours, so a challenge sent with the clock
        // ahead goes on normally.
        Assert.Equal(1, challenge.RoundNumber);
    }

    [Fact]
    public void A_start_on_a_computer_that_has_lost_its_date_costs_nothing()
    {
        const string basketUid = "basket_bronze";
        using var journey = new Journey(JourneyRaces.StartOn(DayOfWeek.Monday));
        journey.JoinRace(JourneyRaces.Regatta);
        journey.Resolve<IAPBasketManager>().RegisterAsPurchased(basketUid);

        // Restart takes a shift and not a date, so the target minus the present moment lands on 1
        // January 2015.
        journey.Restart(new DateTimeOffset(2015, 1, 1, 0, 0, 0, TimeSpan.Zero) - journey.Now);
        Settle(journey);
        // One more start makes the game load what it saved under the early date.
        journey.Restart(TimeSpan.FromHours(1));
        Settle(journey);

        IAPBasket basket = journey.Resolve<IAPBasketManager>().GetBasket(basketUid)!;
        basket.RefreshState();
        // Comparing both values as one tuple shows the state of the race and of the basket
        // together when either is wrong.
        Assert.Equal((true, BasketState.ReadyToClaim), (journey.Race(JourneyRaces.Regatta).Joined, basket.State));
    }

    /// <summary>
    /// The basket is bought on 5 May, claimed on 25 April by the wrong clock, and looked at again
    /// on 5 May. The early claim must not use up the reward of the later day.
    /// </summary>
    [Fact]
    public void A_basket_outlasts_a_day_on_which_the_clock_was_behind()
    {
        const string basketUid = "basket_bronze";
        TimeSpan tenDays = TimeSpan.FromDays(10);
        using var journey = new Journey(new JourneyStart { LevelsWon = 46, Date = s_sunday });
        journey.Resolve<IAPBasketManager>().RegisterAsPurchased(basketUid);

        journey.Restart(-tenDays);
        Settle(journey);
        var baskets = journey.Resolve<IAPBasketManager>();
        baskets.ClaimBasket(baskets.GetBasket(basketUid)!, static () => { });
        journey.Restart(tenDays);
        Settle(journey);

        IAPBasket basket = journey.Resolve<IAPBasketManager>().GetBasket(basketUid)!;
        basket.RefreshState();
        Assert.Equal(BasketState.ReadyToClaim, basket.State);
    }

    /// <summary>
    /// Popups are closed only after four seconds for the server's answers, because these can open
    /// some. The last second lets the map come to rest.
    /// </summary>
    private static void Settle(Journey journey)
    {
        const double answersSeconds = 4;
        journey.WaitForSignIn();
        journey.Run(answersSeconds);
        journey.ClosePopups();
        journey.Run(1);
    }

    /// <summary>Without badges, because the popups of a start have taken some away.</summary>
    private static string[] FindOffers(Journey journey) =>
    [
        .. MapLook.Describe().Where(static line => !line.StartsWith("the badge", StringComparison.Ordinal)),
        .. MapLook.DescribeOffers(journey),
    ];
}
