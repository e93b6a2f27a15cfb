/*
 * Plays promotions in a running game through its interface: offers, surveys, news, forms, banners,
 * baskets and the treasure chain. A test builds a Journey, often through Start, then taps, waits
 * or moves the clock, and compares coins, active promotions or analytics entries. Dates are set as
 * days after a fixed Monday, because the offer that runs depends on the weekday. Tests in which
 * promotions must open by themselves build the Journey directly with ShowsPromotions. Counts that
 * belong to one session have to be read before Restart begins another.
 */
using Engine.Devices;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.App.Constants;
using Tilewind.Core.Time;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Promotions.Questions;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class PromotionJourneys
{
    private const int StartCoins = 100;
    /// <summary>
    /// With one level fewer no promotion is active on the Saturday that the starter pack test
    /// picks, and winning the missing level brings the pack.
    /// </summary>
    private const int Offers = JourneyPromotions.LevelsForOffers;

    /// <summary>
    /// Noon in UTC lets the zone of the device decide the day: at +14 hours it is already Tuesday
    /// 02:00, at -11 hours still Monday 01:00.
    /// </summary>
    private static readonly DateTimeOffset s_monday = new(2030, 1, 7, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Three restarts with this pause add 9 hours 18 minutes, so a run that begins at noon is at
    /// about 21:18 and has not left the day whose offer it checks.
    /// </summary>
    private static readonly TimeSpan s_pauseBetweenOffers = TimeSpan.FromHours(3.1);

    private static AnalyticsJournal Journal => LocalAnalytics.Current.Product.Journal;

    /// <summary>
    /// The first seven rows cover a week from Monday: explorer for two days, double for two,
    /// weekend for three. The last two lie 300 weeks and a day later, a Tuesday in UTC. At +14
    /// hours the device already has Wednesday 02:00, hence promo_double; at -11 hours it has
    /// Tuesday 01:00, hence promo_explorer.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "promo_explorer")]
    [InlineData(1, 0, "promo_explorer")]
    [InlineData(2, 0, "promo_double")]
    [InlineData(3, 0, "promo_double")]
    [InlineData(4, 0, "promo_weekend")]
    [InlineData(5, 0, "promo_weekend")]
    [InlineData(6, 0, "promo_weekend")]
    [InlineData((7 * 300) + 1, 14, "promo_double")]
    [InlineData((7 * 300) + 1, -11, "promo_explorer")]
    public void Every_day_has_an_offer_that_shows_itself_once_and_leaves_at_its_end(int days, int zoneHours, string offer)
    {
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = Offers,
            ShowsPromotions = true,
            Date = s_monday.AddDays(days),
            Zone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(zoneHours), "test", "test"),
        });
        for (int start = 0; start < 3; start++)
        {
            journey.ClosePopups();
            // The count belongs to the running session, so it is read before the restart. Zero is
            // allowed, because the offer's total over all four starts must be one.
            Assert.InRange(journey.Promotions.TotalPromotionsShowedCountThisSession(), 0, 1);
            journey.Restart(s_pauseBetweenOffers);
        }

        journey.ClosePopups();
        PromotionManager promotions = journey.Promotions;
        Assert.Equal(1, promotions.PromotionShowedCountTotal(offer));
        Assert.Matches(@"^\d+", journey.ReadPromotionCountdown(offer));

        journey.TapPromotionButton(offer);
        journey.WaitFor(offer + "_modal");
        journey.KeepPicture(offer);
        var time = journey.Resolve<TimeManager>();
        // Both values are timestamps in seconds, so the difference is the time the offer has left.
        // The clock then goes two seconds past the end while the modal is still open, which shows
        // that expiry closes the modal as well as removing the button.
        double left = promotions.ActivePromotions[offer].GetExpirationTime(time, promotions) - time.CurrentTimeStamp();
        journey.MoveClock(TimeSpan.FromSeconds(left + 2));
        journey.WaitUntil(() => !journey.Sees(offer + "_modal") && !journey.SeesPromotionButton(offer), "the offer has left", 2);
    }

    /// <summary>
    /// Starts on a Monday, buys the offer, finds it gone on Thursday and lets four more days lead
    /// to the next Monday. The second round proves that one purchase does not end the offer for
    /// good.
    /// </summary>
    [Fact]
    public void An_offer_of_the_week_is_sold_each_time_it_comes_and_pays_what_it_names()
    {
        using Journey journey = Start(levelsWon: Offers);
        int drills = journey.Player.Inventory.GetBoosterAmount("vertical");
        for (int week = 1; week <= 2; week++)
        {
            journey.TapPromotionButton("promo_explorer");
            journey.WaitFor("promo_explorer_modal");
            Assert.Equal("$3.99", journey.Read("promo_explorer_modal/BuyButton"));
            journey.Tap("promo_explorer_modal/BuyButton");
            journey.Tap("StoreSheet/BuyButton");
            journey.Tap("Success/Button");
            journey.ClosePopups();

            journey.WaitForCoinCounter(StartCoins + (6000 * week));
            Assert.Equal(drills + (2 * week), journey.Player.Inventory.GetBoosterAmount("vertical"));
            journey.Restart(TimeSpan.FromDays(3));
            journey.ClosePopups();
            Assert.False(journey.SeesPromotionButton("promo_explorer"));
            journey.Restart(TimeSpan.FromDays(4));
            journey.ClosePopups();
        }
    }

    [Fact]
    public void Several_short_visits_bring_one_offer_or_piece_of_news()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 45, ShowsPromotions = true, Date = s_monday });
        int shown = 0;
        for (int start = 0; start < 4; start++)
        {
            journey.ClosePopups();
            shown += journey.Promotions.TotalPromotionsShowedCountThisSession();
            journey.Restart();
        }

        Assert.Equal(1, shown);
    }

    /// <summary>
    /// Twelve starts a day apart run from Monday to the Friday of the next week, so they pass over
    /// each weekday and a whole weekend. The display counts kept in the player's data tell how
    /// often each promotion came up.
    /// </summary>
    [Fact]
    public void A_player_who_closes_all_news_sees_offers_between_them_and_nothing_for_ever()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30, ShowsPromotions = true, Date = s_monday });
        for (int day = 0; day < 12; day++)
        {
            journey.ClosePopups();
            journey.Restart(TimeSpan.FromDays(1));
        }

        Dictionary<string, int> counts = journey.Player.PromotionData.PromotionsDisplayCount!;
        // News stops after three showings and the survey after one, although twelve days would
        // leave room for more.
        Assert.Equal(3, counts["promo_news"]);
        Assert.Equal(1, counts["promo_survey_difficulty"]);
        Assert.All(["promo_explorer", "promo_double", "promo_weekend", "promo_sale"], offer => Assert.Contains(offer, counts));
    }

    [Fact]
    public void The_starter_pack_comes_with_its_level_returns_after_a_cancelled_purchase_and_is_sold_once()
    {
        using var journey = new Journey(
            new JourneyStart { LevelsWon = Offers - 1, Coins = StartCoins, ShowsPromotions = true, Date = s_monday.AddDays(5) });
        journey.ClosePopups();
        Assert.Empty(journey.Promotions.ActivePromotions);
        journey.WinLevels();
        journey.ClosePopups();
        journey.KeepPicture("promotion-buttons");
        // Read after the win, so that a reward for the level does not enter the sum of 3000
        // checked below.
        long coins = journey.Coins;

        journey.TapPromotionButton("promo_starter");
        journey.KeepPicture("promo_starter");
        journey.Tap("promo_starter_modal/BuyButton");
        journey.Tap("StoreSheet/CancelButton");
        journey.Tap("Failed/Button");
        // The modal of the pack must still be there after the failed purchase. The double tap
        // checks that a hasty player gets one purchase, not two.
        journey.Tap("promo_starter_modal/BuyButton", times: 2);
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitFor("Success/Button");

        Assert.Equal(coins + 3000, journey.Coins);
        // One entry is expected over the cancelled and the completed purchase together, the second
        // tap included.
        Assert.Single(Journal.Named("sale_engagement"));
        Assert.False(journey.SeesPromotionButton("promo_starter"));
    }

    [Fact]
    public void A_survey_wants_an_answer_pays_once_and_is_gone_after_a_restart()
    {
        const string survey = "promo_survey_difficulty";
        using Journey journey = Start(levelsWon: 29);
        journey.OpenPromotion(survey);

        journey.Tap("SubmitButton");
        journey.WaitUntil(
            static () => Sight.FindAll<UiText>().Any(static text => text.Text == "Choose an answer first"), "it asks");
        // The choices exclude each other: too_easy and the typed text must both give way to
        // too_hard. The second tap on too_hard must not clear it, since it is the answer reported
        // below.
        journey.Tap("too_easy");
        journey.Type("Answers/Field", "Fine");
        journey.Tap("too_hard");
        journey.Tap("too_hard");
        journey.KeepPicture("survey");
        journey.Tap("SubmitButton", times: 2);
        // Single covers the double tap, as a second report would make it fail. The entry is taken
        // before the restart, because Journal follows whichever analytics instance is current.
        JournalEntry answer = Assert.Single(Journal.Named("survey"));
        journey.Run(1);
        journey.Restart();

        Assert.Equal(("too_hard", "2"), (answer.Values["answer_uid"], answer.Values["answer_number"]));
        Assert.Equal(StartCoins + 100, journey.Coins);
        Assert.False(journey.Promotions.IsActive(survey));
    }

    [Fact]
    public void A_survey_with_several_answers_reports_them_in_the_order_shown_and_the_free_text_last()
    {
        using Journey journey = Start();
        journey.OpenPromotion("promo_survey_favourites");
        SurveyAnswerView[] rows = [.. Sight.FindAll<SurveyAnswerView>().OrderBy(static row => row.Transform.SiblingIndex)];

        // Row 0 is tapped twice and so ends unselected. Rows 3 and 1 remain, tapped in the reverse
        // of the order in which they must be reported.
        foreach (int tapped in new[] { 3, 0, 1, 0 })
            journey.Tap(rows[tapped]);

        journey.Type("Answers/Field", " Penguins ");
        journey.KeepPicture("survey-several");
        journey.Tap("SubmitButton");

        JournalEntry answer = Assert.Single(Journal.Named("survey"));
        Assert.Equal($"""["{rows[1].Name}","{rows[3].Name}","Penguins"]""", answer.Values["answer_uid"]);
        // Row numbers count from zero, and the free text takes the number after the last row,
        // which is 4 when the rows end at 3.
        Assert.Equal("""["1","3","4"]""", answer.Values["answer_number"]);
    }

    /// <summary>
    /// What closing does differs by announcement: promo_news pays nothing when closed, whereas
    /// promo_episode pays its 100 coins either way.
    /// </summary>
    [Theory]
    [InlineData("promo_news", "RewardButton", 100)]
    [InlineData("promo_news", "CloseButton", 0)]
    [InlineData("promo_episode", "RewardButton", 100)]
    [InlineData("promo_episode", "CloseButton", 100)]
    [InlineData("promo_other_game", "RewardButton", 100)]
    [InlineData("promo_community", "RewardButton", 100)]
    [InlineData("promo_sweepstakes", "RewardButton", 50)]
    [InlineData("promo_update", "RewardButton", 100)]
    public void An_announcement_pays_once(string uid, string button, int coins)
    {
        using Journey journey = Start();
        journey.OpenPromotion(uid);
        journey.KeepPicture(uid);

        journey.Tap($"{uid}_modal/{button}", times: 2);
        journey.ClosePopups();

        Assert.Equal(StartCoins + coins, journey.Coins);
    }

    /// <summary>
    /// Waiting for the cards modal shows that the news reveals its cards at once; the final assert
    /// shows that none is held back.
    /// </summary>
    [Fact]
    public void The_cards_of_an_announcement_are_revealed_and_not_left_to_the_next_reward()
    {
        using Journey journey = Start(levelsWon: 30);
        journey.SkipCollectionIntro();
        journey.OpenPromotion("promo_news");

        journey.Tap("promo_news_modal/RewardButton");
        journey.WaitForModal(ModalsType.CardsRewardModal);
        journey.Run(2);
        journey.KeepPicture("news-cards");
        journey.ClosePopups();

        Assert.False(journey.Collection.HasHiddenCards);
    }

    [Theory]
    [InlineData("RewardButton", true)]
    [InlineData("DeclineButton", false)]
    public void The_buttons_of_the_store_tip_close_it_and_one_opens_the_store(string button, bool opensStore)
    {
        using Journey journey = Start();
        journey.OpenPromotion("promo_store");
        journey.KeepPicture("promo_store");

        journey.Tap($"promo_store_modal/{button}");
        journey.Run(2);

        Assert.Equal((false, opensStore), (journey.Sees("promo_store_modal"), journey.Modals.IsShowingModal(ModalsType.Store)));
    }

    /// <summary>
    /// Each row gives a refused input and the rest that makes it valid: the blank wish becomes a
    /// name with leading spaces, the address gets the ending it lacks. The wish is reported without
    /// its spaces; for addresses, null means that no text may reach analytics.
    /// </summary>
    [Theory]
    [InlineData("promo_wish", "  ", "Lisbon", "Lisbon", 150)]
    [InlineData("promo_email", "ada@home", ".example", null, 200)]
    [InlineData("promo_tshirt", "ada@home", ".example", null, 200)]
    public void A_form_refuses_bad_input_and_keeps_addresses_out_of_analytics(
        string uid, string bad, string rest, string? reported, int coins)
    {
        using Journey journey = Start();
        journey.OpenPromotion(uid);
        journey.Type("Field", bad);
        journey.Tap("SubmitButton");
        journey.KeepPicture(uid);
        Assert.Empty(journey.Promotions.InteractedPromotions);

        Sight.Find<UiInputField>()!.Text = bad + rest;
        journey.Tap("SubmitButton");
        // This form asks for a confirmation, and the coins must not be paid until that button is
        // tapped.
        if (uid == "promo_tshirt")
        {
            journey.KeepPicture("tshirt-confirmation");
            Assert.Equal(StartCoins, journey.Coins);
            journey.Tap("ConfirmButton");
        }

        Assert.Equal(StartCoins + coins, journey.Coins);
        JournalEntry input = Journal.Named("dau_interactions").Single(static entry => "input".Equals(entry.Values["category"]));
        // A missing item gives null here, which is what the address rows expect; the entry itself
        // must exist in each case.
        Assert.Equal(reported, input.Values.GetValueOrDefault("item"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("https://store.example/tilewind")]
    public void Liking_the_game_leads_to_the_store_page_or_says_that_there_is_none(string page)
    {
        using Journey journey = Start();
        ServiceSettings.Current.StorePageUrl = page;
        string opened = "";
        OtherPrograms.Opened.Add(address => opened = address);
        journey.OpenPromotion("promo_rate_us");
        journey.KeepPicture("rate-us");

        journey.Tap("PositiveButton");
        journey.Run(1);

        string excuse = journey.Resolve<ILocalizationManager>().getLocalizedText("PROMO_THANKS_DESC");
        // With a page, its address must have been opened and the thanks text must not show;
        // without one, the text must show and no address may have been opened.
        Assert.Equal((page, page.Length == 0), (opened, journey.Sees(excuse)));
        // The interaction is recorded under rate_us, without the prefix that the uid used to open
        // the promotion has.
        Assert.True(journey.Promotions.IsPromotionInteracted("rate_us"));
    }

    [Fact]
    public void The_lives_upgrade_is_bought_from_its_banner_which_is_then_gone()
    {
        const string banner = "promo_heart_well_banner";
        using Journey journey = Start(levelsWon: 37);
        // Lives are spent until no level can be played, so that the level button leads to the
        // banners for a player without lives instead of to a level.
        while (journey.Resolve<ILivesManager>().CanPlayLevel)
            journey.Resolve<ILivesManager>().SpendLife(hidden: true);

        int maxLives = journey.Resolve<ILivesManager>().MaxLives;
        journey.Tap("LevelButton");
        journey.KeepPicture("out-of-lives-banners");

        journey.TapBanner("promo_basket_banner");
        journey.Tap("BasketModal/BuyButton");
        journey.Tap("StoreSheet/CancelButton");
        journey.Tap("Failed/Button");
        journey.TapBanner(banner);
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitUntil(() => journey.Resolve<ILivesManager>().MaxLives > maxLives, "the maximum has risen");
        journey.ClosePopups();

        Assert.False(journey.Promotions.IsActive("promo_heart_well"));
        Assert.Empty(Sight.Named(banner));
    }

    [Fact]
    public void A_pack_from_a_banner_under_out_of_moves_leads_back_to_the_level()
    {
        using Journey journey = Start(levelsWon: Offers);
        journey.OpenLevel();
        journey.Lose();
        journey.WaitFor("banner_out_of_moves_gacha");
        journey.KeepPicture("out-of-moves-banners");

        journey.TapBanner("promo_explorer_banner");
        journey.Tap("StoreSheet/CancelButton");
        journey.Tap("Failed/Button");
        journey.TapBanner("promo_starter_banner");
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.DismissUntil(ModalsType.LevelOutOfMoves);

        Assert.Equal(StartCoins + 3000, journey.Coins);
        Assert.Empty(Sight.Named("promo_starter_banner"));
        // Two clicks are expected, one for each banner, so the cancelled purchase counts as well.
        // The lookup tolerates entries without a family.
        Assert.Equal(2, Journal.Named("dau_interactions").Count(
            static entry => "out_of_moves_clicked".Equals(entry.Values.GetValueOrDefault("family"))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_sale_banner_opens_the_store_which_leads_back_to_the_offer_of_moves(bool buys)
    {
        using Journey journey = Start(levelsWon: Offers, days: 5);
        journey.OpenLevel();
        journey.Lose();
        journey.TapBanner("promo_sale_banner");
        journey.WaitForModal(ModalsType.Store);
        if (buys)
        {
            journey.BuyInStore(PromotionProducts.Sale);
            journey.Tap("StoreGacha/CloseButton");
        }
        else
        {
            journey.Tap("StoreModal/CloseButton");
        }

        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        journey.Run(1);
        // A store still waiting in the queue counts as a failure too, not just one that is already
        // on the screen.
        Assert.False(journey.Modals.IsShowingOrQueued(ModalsType.Store));
    }

    [Fact]
    public void The_survey_banner_opens_the_survey_over_out_of_lives()
    {
        using Journey journey = Start(levelsWon: 29);
        while (journey.Resolve<ILivesManager>().CanPlayLevel)
            journey.Resolve<ILivesManager>().SpendLife(hidden: true);

        journey.Tap("LevelButton");
        journey.TapBanner("promo_survey_banner");
        journey.Tap("too_easy");
        journey.Tap("SubmitButton");
        journey.Run(1);
        journey.ClosePopups();

        Assert.Equal((StartCoins + 100, false), (journey.Coins, journey.Promotions.IsActive("promo_survey_difficulty")));
    }

    [Fact]
    public void The_treasure_banner_sells_the_next_step_of_the_chain()
    {
        using Journey journey = Start(levelsWon: 54);
        // Marks the second step as the last one claimed, which makes the third the next. That step
        // is bought, so the banner must lead to the store sheet.
        journey.Player.EndlessTreasureProgress["default"] = "treasure_02";
        journey.OpenLevel();
        journey.Lose();
        journey.TapBanner("promo_treasure_banner");
        journey.Tap("StoreSheet/BuyButton");
        journey.Tap("Success/Button");
        journey.WaitForModal(ModalsType.LevelOutOfMoves);

        Assert.Equal("treasure_03", journey.Resolve<EndlessTreasureManager>().GetLastClaimed("default"));
    }

    [Fact]
    public void The_tutorial_leads_to_a_basket_whose_button_then_pays_every_day()
    {
        // On a Saturday the basket's button comes late in its column.
        using var journey = new Journey(JourneyRaces.StartOn(DayOfWeek.Saturday, levelsWon: 37) with
        {
            Coins = StartCoins,
            HasDailyTrivia = true,
            PlaysTutorials = true,
        });
        journey.WaitUntil(() => journey.Sees("TUTORIAL_BASKET"), "the tutorial points at the basket");
        journey.KeepPicture("basket-tutorial");
        UiRect arrow = Sight.Named("BasketIntro/Arrow/Picture").First();
        UiRect guide = Sight.Named("BasketIntro/Speaker").First();
        // Each Rect is relative to its own element, so both corners go through ToScreen before
        // they can be compared.
        Assert.True(arrow.ToScreen(arrow.Rect.Min).Y > guide.ToScreen(guide.Rect.Max).Y);
        journey.Tap("BasketIntro/TapPanel");
        journey.Tap("BasketModal/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.Tap("SuccessBasket/Button");
        journey.ClosePopups();

        for (int day = 0; day < 2; day++)
        {
            // Read anew in each round, since the balance includes what the purchase and the day
            // before have paid.
            long coins = journey.Coins;
            journey.KeepPicture("basket-button");
            Assert.True(journey.SeesPromotionButton("promo_baskets_payer"));
            journey.Tap("BasketHud: basket_bronze/Face");
            journey.Tap("BasketModal/CollectButton");
            journey.ClosePopups();
            Assert.Equal(coins + 600, journey.Coins);
            Assert.False(journey.Sees("BasketHud: basket_bronze"));
            journey.Restart(TimeSpan.FromDays(1));
            journey.ClosePopups();
        }
    }

    [Fact]
    public void The_endless_treasure_begins_again_each_week_even_if_it_was_finished()
    {
        using Journey journey = Start(levelsWon: 54);
        // From treasure_18 two more steps finish the chain; together they pay 1500 coins and the
        // promotion ends.
        journey.Player.EndlessTreasureProgress["default"] = "treasure_18";
        journey.TapPromotionButton("promo_treasure");
        journey.TakeTreasure();
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.DismissUntil(ModalsType.EndlessTreasure);
        journey.Run(2);
        journey.TakeTreasure();
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.ClosePopups();
        journey.WaitForCoinCounter(StartCoins + 1500);
        Assert.False(journey.Promotions.IsActive("promo_treasure"));

        // Tuesday belongs to the same week, so the finished chain stays away. Six more days lead
        // to the next Monday, when it is active again.
        journey.Restart(TimeSpan.FromDays(1));
        Assert.False(journey.Promotions.IsActive("promo_treasure"));

        journey.Restart(TimeSpan.FromDays(6));
        Assert.True(journey.Promotions.IsActive("promo_treasure"));
        Assert.Equal("", journey.Resolve<EndlessTreasureManager>().GetLastClaimed("default"));

        journey.ClosePopups();
        journey.TapPromotionButton("promo_treasure");
        journey.TakeTreasure();
        journey.WaitForCoinCounter(StartCoins + 1500 + 100);
        Assert.Equal("treasure_01", journey.Resolve<EndlessTreasureManager>().GetLastClaimed("default"));
    }

    /// <summary>
    /// Friday plus three days is Monday, so the week turns while the modal is open. The step after
    /// treasure_02 would open the store sheet; in the new week the claim button must not.
    /// </summary>
    [Fact]
    public void A_treasure_left_open_until_the_next_week_sells_none_of_its_old_steps()
    {
        using Journey journey = Start(levelsWon: 54, days: 4);
        journey.Player.EndlessTreasureProgress["default"] = "treasure_02";
        journey.TapPromotionButton("promo_treasure");
        journey.WaitForModal(ModalsType.EndlessTreasure);
        journey.Sleep(TimeSpan.FromDays(3));

        journey.Tap("EndlessTreasureModal/ClaimButton");
        journey.Run(1);
        Assert.False(journey.Sees("StoreSheet"));
        journey.KeepPicture("treasure-of-the-new-week");
        Assert.True(journey.Promotions.ActivePromotions["promo_treasure"].ShouldShowBanner);
    }

    [Fact]
    public void The_sale_opens_the_store_which_has_its_product_and_the_tiles_of_the_offers()
    {
        using Journey journey = Start(levelsWon: Offers, days: 5);
        journey.TapPromotionButton("promo_sale");
        journey.KeepPicture("promo_sale");

        journey.Tap("StoreButton");
        journey.WaitForModal(ModalsType.Store);
        journey.KeepPicture("sale-in-store");
        journey.WaitFor("$6.99");

        journey.Tap("featuredTab");
        journey.KeepPicture("tiles-in-store");
        long coins = journey.Coins;
        journey.Tap("promo_starter_tile/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitUntil(() => journey.Coins == coins + 3000, "the pack is granted");
    }

    /// <summary>
    /// Leaves ShowsPromotions unset and closes the popups of the start, so that a test begins on a
    /// quiet screen. Days are added to the fixed Monday: 4 gives a Friday, 5 a Saturday. The caller
    /// has to dispose of the journey.
    /// </summary>
    private static Journey Start(int levelsWon = 5, int days = 0)
    {
        var journey = new Journey(
            new JourneyStart { LevelsWon = levelsWon, Coins = StartCoins, Date = s_monday.AddDays(days) });
        journey.ClosePopups();
        return journey;
    }
}
