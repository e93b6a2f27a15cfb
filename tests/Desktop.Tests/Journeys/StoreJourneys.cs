/*
 * Buys in the store, spins the bonus wheel and claims or drops its prizes, and checks that the
 * coins arrive and that no page is left behind. Most tests begin with Start, which gives a known
 * number of coins, and LoadedDraw settles the prize before the wheel turns. BuyInStore leads
 * through the purchase to the wheel, StopWheel ends the spin, and ClaimPrize or taps on the gift
 * card take the prize. Several tests break this path with a link, a kill or a restart and then
 * look at the coin counter and the queue of modals.
 */
using System.Numerics;
using Engine.Devices;
using Engine.Input;
using Engine.Loop;
using Engine.Testing;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Starting;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Lives;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>
/// Expected amounts are written as sums of the coins at the start, the purchase and the prize. The
/// small pack brings 1000, the point for coins 100 and a gift card 200.
/// </summary>
public class StoreJourneys
{
    private const string Coins = "com.kitewren.qp.regular.coins1";
    private const string BestValue = "com.kitewren.qp.packs.gold";
    private const int StartCoins = 100;

    // Points of the bonus wheel.
    private const int HundredCoins = 1;
    /// <summary>
    /// Pays a booster and no coins, so the test can count what is announced and what is in the
    /// inventory.
    /// </summary>
    private const int Shovel = 30;
    /// <summary>
    /// Its coins go to the player whether the card is sent or given up.
    /// </summary>
    private const int GiftCard = 40;

    private const string SettingsLink = "tilewind://modal?action=SettingsModal";

    /// <summary>
    /// Filled by OnBoosterBought. The test framework makes a new instance for each test, so it
    /// starts empty.
    /// </summary>
    private readonly List<string> _announcedBoosters = [];

    [Fact]
    public void The_best_value_pack_and_its_bonus_spin_reach_the_counters_and_the_store_returns()
    {
        using Journey journey = Start();
        // Has to come before the spin, as the sum at the end counts on this prize.
        LoadedDraw.Install(journey, HundredCoins);
        journey.OpenStore();
        journey.KeepPicture("store-compact");
        // The compact store has neither tabs nor the largest packs. Both come only with
        // ShowMoreButton, which then disappears.
        Assert.False(journey.Sees("featuredTab") || journey.Sees("com.kitewren.qp.regular.coins6"));

        journey.Tap("ShowMoreButton");
        journey.WaitFor("com.kitewren.qp.regular.coins6");
        journey.KeepPicture("store-regular");
        Assert.False(journey.Sees("ShowMoreButton"));
        // Each tab is paired with an entry from its own part of the list, so waiting for the entry
        // shows that the tab leads there.
        foreach ((string tab, string entry) in new[]
        {
            ("boosts", "com.kitewren.qp.boosters.tools"), ("premium", LivesManager.HeartWellIAPUid), ("featured", BestValue),
        })
        {
            journey.Tap($"{tab}Tab");
            journey.WaitFor(entry);
            journey.KeepPicture($"store-{tab}");
        }

        journey.BuyInStore(BestValue);
        journey.KeepPicture("bonus-wheel");
        journey.Tap("OddsButton");
        journey.KeepPicture("bonus-wheel-odds");
        // The chances are compared in the order of the rows, and together they make 100%.
        Assert.Equal(
            ["24%", "14%", "10%", "14%", "14%", "14%", "4%", "6%"],
            Sight.FindAll<GachaOddsItem>().Select(static row => row._probability.Text));
        journey.Tap("OddsOkButton");
        journey.StopWheel();
        journey.WaitForModal(ModalsType.GachaClaim);
        journey.KeepPicture("bonus-claim");
        // The second tap comes while the claim is under way and must not pay again.
        journey.Tap("GachaClaimModal/ClaimButton", times: 2);

        journey.Tap("StoreModal/CloseButton");
        // 100 at the start, 62,500 from the pack and 100 from the wheel make the 62,700 read
        // below.
        journey.WaitForCoinCounter(StartCoins + 62_500 + 100);
        journey.ClosePopups();
        Assert.True(journey.CanTap("CoinsButton") && journey.CanTap("LivesButton"));
        Assert.Equal("62700", Sight.Find<WalletTopBarWidget>()!._currencyNumber.Text);
    }

    [Fact]
    public void A_tap_beside_the_note_on_the_bonus_spin_only_closes_it()
    {
        using Journey journey = Start();
        journey.OpenStore();
        // Taken before the note opens, so that the later tap falls on the place of a buy button.
        Vector2 buyButton = TestStage.MiddleOf(Sight.Named($"{Coins}/BuyButton").First());
        journey.Tap("BonusSpinButton");
        Assert.True(journey.Sees("STORE_BONUS_SPIN_INFO"));

        journey.TapAt(buyButton);
        journey.Run(0.5);

        Assert.False(journey.Sees("STORE_BONUS_SPIN_INFO"));
        // A tap that went through the note would have begun a purchase, and another modal would be
        // on top.
        Assert.IsType<StoreModalController>(journey.Modals.CurrentActiveModal);
    }

    [Fact]
    public void Whoever_gets_lives_behind_the_offer_of_lives_goes_on_to_the_level()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 12, Coins = 0 });
        var lives = journey.Resolve<ILivesManager>();
        journey.ClosePopups();
        // Uses up all lives, so that the level button leads to the offer of lives.
        while (lives.NumberOfLives > 0)
            lives.SpendLife(hidden: true);

        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.MapNoMoreLives);
        journey.Tap("OutOfLivesModal/Refill");
        journey.WaitForModal(ModalsType.Store);
        // The life arrives while the store is open and without a purchase, so closing the store
        // has to find out by itself that the offer is no longer needed.
        lives.AddLife(new LivesData { Count = 1, Hidden = true });
        journey.Tap("StoreModal/CloseButton");
        journey.WaitForModal(ModalsType.LevelStart);

        // The start modal shows the lives too, and hides them when it makes way for the offer.
        for (int visit = 0; visit < 2; visit++)
        {
            lives.SpendLife(hidden: true);
            journey.Tap("StartLevelModal/Play");
            journey.WaitForModal(ModalsType.MapNoMoreLives);
            journey.Run(1);
            LivesTopBarWidget counter = Sight.Find<LivesTopBarWidget>()!;
            // The timer has to be visible as well, since it tells when the next life comes.
            Assert.True(counter.TemporaryShown && counter._timerComponent.SceneObject.ActiveInHierarchy);
            journey.KeepPicture($"out-of-lives-{visit}");

            // Adding a life behind the open offer must bring back the start page without a tap.
            lives.AddLife(new LivesData { Count = 1, Hidden = true });
            journey.WaitForModal(ModalsType.LevelStart);
        }
    }

    [Fact]
    public void A_cancelled_purchase_and_one_made_offline_return_to_the_store()
    {
        using Journey journey = Start();
        journey.OpenStore();
        journey.Tap($"{Coins}/BuyButton");
        journey.Tap("StoreSheet/CancelButton");
        // Cancelling leads to a message of its own, which has to be closed before the store is
        // there again.
        journey.Tap("Failed/Button");
        journey.WaitForModal(ModalsType.Store);

        journey.GoOffline();
        journey.Tap($"{Coins}/BuyButton");
        // Any modal but the store will do, so the test does not depend on which message being
        // offline brings.
        journey.WaitUntil(() => journey.Modals.CurrentActiveModal is not (null or StoreModalController), "a message shows");
        journey.Run(1);
        journey.Press(Key.Escape);
        journey.WaitForModal(ModalsType.Store);
        // Neither attempt may have paid out, so the coins are still the 100 from the start.
        Assert.Equal(StartCoins, journey.Coins);
    }

    [Fact]
    public void A_prize_survives_the_end_of_the_program_in_mid_spin()
    {
        using Journey journey = Start();
        LoadedDraw.Install(journey, HundredCoins);
        journey.OpenStore();
        journey.BuyInStore(Coins);
        journey.WaitForCoinCounter(StartCoins + 1000);
        journey.StopWheel();
        journey.Run(0.5);
        // The purchase is counted but the prize is not: 1100 now, and 1200 only after the restart.
        Assert.Equal(StartCoins + 1000, journey.Resolve<IUIWalletManager>().GetDeltaFreeBalance("regular"));

        // Ends the program before the wheel has shown its prize, so the 100 coins must come from
        // what was saved.
        journey.Kill();
        journey.Start();
        journey.WaitForCoinCounter(StartCoins + 1100);
    }

    [Fact]
    public void A_wheel_closed_in_mid_spin_pays_and_the_next_one_closed_unspun_announces_nothing()
    {
        using Journey journey = Start();
        LoadedDraw.Install(journey, Shovel);
        // Read beforehand, because the test checks for one more and not for a fixed number.
        int shovels = journey.Player.Inventory.GetBoosterAmount("shovel");
        journey.Resolve<IEventDispatcher>().AddListener<BoosterBoughtEvent>(OnBoosterBought);
        journey.OpenStore();
        // The first wheel is stopped and closed while it turns, the second is closed untouched.
        // The same prize is loaded for both, so a wrong payment would show as a second shovel.
        foreach (bool spins in new[] { true, false })
        {
            journey.BuyInStore(Coins);
            if (spins)
                journey.StopWheel();

            journey.Tap("StoreGacha/CloseButton");
            journey.WaitForModal(ModalsType.Store);
        }

        // Exactly one announcement, although two wheels were closed.
        Assert.Equal(["shovel"], _announcedBoosters);
        Assert.Equal(shovels + 1, journey.Player.Inventory.GetBoosterAmount("shovel"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gift_card_pays_its_coins_whether_it_is_sent_or_given_up(bool isSent)
    {
        using Journey journey = Start();
        journey.WaitForSignIn();
        LoadedDraw.Install(journey, GiftCard);
        journey.OpenStore();
        journey.BuyInStore(Coins);
        journey.StopWheel();
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        journey.KeepPicture("gift-card-send");
        if (isSent)
        {
            journey.Tap("BuddyGiftCardModal/ActionButton");
            journey.Tap("GENERIC_OK");
            // Sending puts a link into the clipboard, and the link has to name the gift that was
            // won.
            Assert.Contains("iap_uid=com.kitewren.qp.gift.regular", Clipboard.Text);
        }
        else
        {
            journey.Tap("BuddyGiftCardModal/CloseButton");
            journey.KeepPicture("gift-card-question");
            // Escape answers only the question whether to give the card up. The card stays open,
            // so it can be closed again and then rejected.
            journey.Press(Key.Escape);
            Assert.False(journey.Sees("RejectButton"));
            journey.Tap("BuddyGiftCardModal/CloseButton");
            journey.Tap("RejectButton");
        }

        journey.ClaimPrize();
        journey.WaitForModal(ModalsType.Store);
        // Both ways end with the same sum: 100 + 1000 + 200 = 1300.
        journey.WaitForCoinCounter(StartCoins + 1000 + 200);
    }

    /// <summary>
    /// The link arrives at three moments: on the reward page, on the wheel, and after the reward
    /// while the wheel is still on its way.
    /// </summary>
    [Theory]
    [InlineData(ModalsType.CurrenciesRewardModal)]
    [InlineData(ModalsType.StoreGacha)]
    [InlineData(null)] // Between the two.
    public void A_link_after_a_purchase_leaves_no_store_behind(ModalsType? shown)
    {
        using Journey journey = Start();
        journey.OpenStore();
        // Bought step by step, because BuyInStore would go on to the wheel and pass the moments to
        // be tested.
        journey.Tap($"{Coins}/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        if (shown is { } modal)
        {
            journey.DismissUntil(modal);
        }
        else
        {
            journey.Tap("CurrenciesRewardModal/ContinueButton");
            // A queued wheel counts too, which catches the moment before it opens.
            journey.WaitUntil(() => journey.Modals.IsShowingOrQueued(ModalsType.StoreGacha), "the wheel waits");
        }

        journey.OpenLink(SettingsLink);
        journey.WaitForModal(ModalsType.SettingsModal);
        journey.Run(1);

        Assert.False(journey.Sees("StoreModal"));
        journey.Tap("SettingsModal/CloseButton");
        journey.Run(1);
        // The queue is included, or a store or wheel that still waits would go unnoticed.
        Assert.False(journey.Modals.IsShowingAModal(includingQueue: true));
        // Dropping the pages must not drop the purchase: 100 + 1000 coins still arrive.
        journey.WaitForCoinCounter(StartCoins + 1000);
    }

    [Theory]
    [InlineData("StoreModal", "tilewind://modal?action=Social")]
    [InlineData("SocialModal", "tilewind://modal?action=ZazevovozizModal")]
    public void A_tab_that_drops_a_gift_cards_coins_leaves_nothing_behind(string returnsTo, string link)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams, Coins = 0 });
        journey.OpenTeamScreen();
        LoadedDraw.Install(journey, GiftCard);
        // Founding a team without coins leads to the store from the social page, so that page is
        // the one to return to. Otherwise the store is opened from the map.
        if (returnsTo == "SocialModal")
        {
            journey.Tap("CreateTab");
            journey.Type("CreatePage/Name", "Sea Stars");
            journey.Tap("Found");
        }
        else
        {
            journey.Tap("LocationTab");
            journey.OpenStore();
        }

        journey.BuyInStore(Coins);
        journey.StopWheel();
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        DropCoinsOfGiftCard(journey, link);
        Assert.False(journey.Sees(returnsTo));

        // Another visit to the store follows, since the coins have to reach the counter although
        // their own page was dropped.
        journey.OpenLink("tilewind://modal?action=Store");
        journey.Tap("StoreModal/CloseButton");
        // This player begins with 0 coins, which leaves 1000 from the pack and 200 from the card.
        journey.WaitForCoinCounter(1000 + 200);
        // Opening a level shows that nothing unseen still holds the queue.
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void A_tab_that_drops_a_gift_cards_coins_brings_back_no_level_that_was_left()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 37, Coins = 0 });
        journey.WaitForSignIn();
        LoadedDraw.Install(journey, GiftCard);
        journey.OpenLevel();
        journey.Lose();
        journey.DismissUntil(ModalsType.LevelStart);
        var lives = journey.Resolve<ILivesManager>();
        // With no lives left, Play leads to the offer of lives, and the purchase then happens
        // while a lost level waits behind it.
        while (lives.NumberOfLives > 0)
            lives.SpendLife(hidden: true);

        journey.Tap("StartLevelModal/Play");
        journey.TapBanner("promo_basket_banner");
        journey.Tap("BasketModal/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.StopWheel();
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        // Leaves the level for the map while the gift card is open, so the start page behind it
        // has lost its level.
        journey.OpenLink("tilewind://promo?action=ShowScreen&screen=episodescreen");
        journey.WaitForScreen(ScreenType.Map);
        journey.Run(1);
        DropCoinsOfGiftCard(journey, "tilewind://modal?action=Social");

        // Neither the start page nor the offer of lives may come back once the coins are dropped.
        Assert.False(journey.Modals.IsShowingAModal(includingQueue: true));
        Assert.True(journey.CanTap("LevelButton"));
    }

    [Fact]
    public void A_link_to_the_store_opens_it_although_the_bonus_wheel_waits()
    {
        using Journey journey = Start();
        journey.OpenStore();
        journey.Tap($"{Coins}/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.Tap("CurrenciesRewardModal/ContinueButton");
        journey.WaitUntil(() => journey.Modals.IsShowingOrQueued(ModalsType.StoreGacha), "the wheel waits");

        // The store is asked for while the wheel is queued, and the link must still open it.
        journey.OpenLink("tilewind://modal?action=Store");
        journey.Run(1);
        journey.Tap("StoreModal/CloseButton");
        // After the store is closed, the way to a level has to be free again.
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void The_offer_of_lives_does_not_follow_a_later_visit_to_the_store()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 12, Coins = 0 });
        journey.SpendAllLives();
        journey.Tap("LevelButton");
        journey.Tap("OutOfLivesModal/Refill");
        journey.WaitForModal(ModalsType.Store);
        journey.BuyInStore(Coins);
        // Cuts off the way back from the purchase to the offer of lives.
        journey.OpenLink(SettingsLink);
        journey.Tap("SettingsModal/CloseButton");

        journey.OpenStore();
        journey.Tap("StoreModal/CloseButton");
        journey.Run(1);

        // The second visit was opened from the map, so closing it must lead to the map and not to
        // the earlier offer.
        Assert.False(journey.Modals.IsShowingAModal(includingQueue: true));
    }

    [Fact]
    public void A_gift_card_outlasts_a_link_in_mid_spin_a_change_of_screen_and_the_end_of_the_program()
    {
        using Journey journey = Start();
        journey.WaitForSignIn();
        LoadedDraw.Install(journey, GiftCard);
        journey.OpenStore();
        journey.BuyInStore(Coins);
        journey.StopWheel();
        // Sent while the wheel still turns, yet the gift card has to appear all the same.
        journey.OpenLink(SettingsLink);
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        // Starts the level directly, because the open card lies over the map's button.
        journey.Resolve<LevelStarter>().StartLevel("level6");
        journey.WaitForScreen(ScreenType.Levels);
        journey.WaitUntil(() => journey.CanTap("BuddyGiftCardModal/ActionButton"), "the card is there");

        // The card has not been answered yet, so it must come again after the start.
        journey.Kill();
        journey.Start();
        journey.DismissUntil(ModalsType.BuddyGiftCard);
        journey.Tap("BuddyGiftCardModal/ActionButton");
        journey.Tap("GENERIC_OK");
        Assert.Contains("iap_uid=com.kitewren.qp.gift.regular", Clipboard.Text);
        // By now the card has been sent, and another start must not show it once more.
        journey.Restart();
        journey.ClosePopups();

        Assert.DoesNotContain(ModalsType.BuddyGiftCard, journey.Modals.LastShownModals);
        journey.WaitForCoinCounter(StartCoins + 1000 + 200);
    }

    [Fact]
    public void Each_gift_card_that_the_program_has_closed_comes_again_until_it_is_answered()
    {
        // Two cards are alike, so answering one must remove a single entry and not each with the
        // same uid.
        string[] cards = ["com.kitewren.qp.gift.regular", "com.kitewren.qp.gift.regular", "com.kitewren.qp.gift.premium"];
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 5,
            Coins = StartCoins,
            Save = player => player.Gacha = new PBGacha { GiftCards = [.. cards] },
        });
        journey.ClosePopups();
        // One card is answered after each start, in the order of the save.
        foreach (string card in cards)
        {
            journey.Restart();
            journey.DismissUntil(ModalsType.BuddyGiftCard);
            Assert.Equal(card, journey.Resolve<GachaManager>().WaitingGiftCard);
            journey.Tap("BuddyGiftCardModal/CloseButton");
            journey.Tap("RejectButton");
            journey.Run(1);
        }

        journey.Restart();
        journey.ClosePopups();
        Assert.DoesNotContain(ModalsType.BuddyGiftCard, journey.Modals.LastShownModals);
        // Giving up cards that come from the save adds no coins.
        Assert.Equal(StartCoins, journey.Coins);
    }

    [Fact]
    public void The_prizes_of_two_spins_reach_the_counter_when_the_first_waits_for_the_second()
    {
        using Journey journey = Start();
        journey.WaitForSignIn();
        // Kept in a variable, because the second spin gets another prize.
        LoadedDraw draw = LoadedDraw.Install(journey, GiftCard);
        journey.OpenStore();
        journey.BuyInStore(Coins);
        journey.StopWheel();
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        // Asks for the store while the card is still open, so the first prize has to wait behind
        // the second purchase.
        journey.OpenLink("tilewind://promo?action=open_store");
        journey.Tap("BuddyGiftCardModal/CloseButton");
        journey.Tap("RejectButton");
        journey.WaitForModal(ModalsType.Store);

        draw.Point = HundredCoins;
        journey.BuyInStore(Coins);
        journey.StopWheel();
        journey.ClaimPrize();
        journey.Tap("StoreModal/CloseButton");
        // A further claim follows once the store is closed, as the two prizes are not handed over
        // together.
        journey.ClaimPrize();

        // 100 at the start, two packs of 1000, 200 from the card and 100 from the second spin make
        // 2400.
        journey.WaitForCoinCounter(StartCoins + 2000 + 200 + 100);
    }

    [Fact]
    public void A_computer_players_gift_is_saved_on_accepting_and_paid_once()
    {
        using Journey journey = Start();
        journey.WaitForSignIn();
        string link = "";
        // The link is made inside the server's world and handed out through the captured variable,
        // so it is set only when Run has done its work.
        journey.Server.Run(world =>
        {
            link = world.Feature<Links>().MakeGiftCard(world.Population[0], "com.kitewren.qp.gift.premium");
        });
        journey.OpenLink(link);
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        journey.KeepPicture("gift-card-receive");
        // A double tap must accept the gift once.
        journey.Tap("BuddyGiftCardModal/ActionButton", times: 2);
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.KeepPicture("gift-card-reward");

        // Stops at the reward page: accepting has to be enough to save the gift, even if the
        // reward is never closed.
        journey.Kill();
        journey.StartWithLink(link);
        journey.WaitForCoinCounter(StartCoins + 2000);
        // Gives the used link time to open the card again, which would also betray a second
        // payment.
        journey.Run(5);
        Assert.False(journey.Sees("BuddyGiftCardModal"));
    }

    /// <summary>
    /// The first uid has spaces around it and other capitals, and must still find its entry. The
    /// second belongs to a list that needs no scrolling.
    /// </summary>
    [Theory]
    [InlineData(" Com.Kitewren.QP.boosters.bomb ", "com.kitewren.qp.boosters.bomb", true)]
    [InlineData(LivesManager.HeartWellIAPUid, LivesManager.HeartWellIAPUid, false)]
    public void The_store_scrolls_to_an_item_unless_its_list_fits(string asked, string entry, bool scrolls)
    {
        using Journey journey = Start();
        journey.Resolve<SimpleActionController>()
            .ExecuteActionAsync("open_store", new Dictionary<string, string> { ["item"] = asked })
            .Forget();
        StoreModalViewPresenter store = journey.WaitFor<StoreModalViewPresenter>();
        journey.Run(2);

        Assert.True(journey.CanTap($"{entry}/BuyButton"));
        // Up to 1 unit away from 0 counts as not scrolled, so small rounding in the layout does
        // not matter.
        Assert.Equal(scrolls, store._itemsRoot.AnchoredPosition.Y is < -1 or > 1);
    }

    [Fact]
    public void What_is_bought_for_good_shows_no_empty_reward()
    {
        using Journey journey = Start();
        journey.OpenStore();
        journey.Tap("ShowMoreButton");
        journey.Tap("premiumTab");
        journey.Tap($"{LivesManager.HeartWellIAPUid}/BuyButton");
        journey.Tap("StoreSheet/BuyButton");

        // Waits for the first modal after the purchase itself, so an empty reward page would be
        // caught here and not passed over.
        journey.WaitUntil(
            () => journey.Modals.CurrentActiveModal is not (null or IapPurchaseModalController), "the shop goes on");
        Assert.True(journey.Modals.IsShowingModal(ModalsType.StoreGacha));
        Assert.True(journey.Resolve<ILivesManager>().HeartWellApplied);
    }

    [Fact]
    public void A_basket_is_bought_and_claimed_on_its_card_and_so_is_the_next_one()
    {
        using Journey journey = Start();
        journey.OpenStore();
        journey.Tap("ShowMoreButton");
        journey.Tap("featuredTab");
        // 500 at once and 600 on each of 7 days: 500 + 4200 = 4700.
        Assert.Equal("4700", journey.Read("basket_bronze/TotalCoins"));

        // The last day's reward ends the basket, and the next one pays at once.
        int coins = StartCoins;
        for (int basket = 0; basket < 2; basket++)
        {
            journey.Tap("basket_bronze/BuyButton");
            Assert.Contains("500", journey.Read("BasketModal/Subtitle"));
            journey.KeepPicture("basket-offer");
            journey.Tap("BasketModal/BuyButton");
            journey.Tap("StoreSheet/BuyButton");
            journey.Tap("SuccessBasket/Button");
            journey.Tap("StoreGacha/CloseButton");
            // Only the sum grows here. Claim waits for the counter after adding its own 600, so
            // the first wait is for 100 + 500 + 600 = 1200.
            coins += 500;
            Claim("1st day of 7");
            journey.WaitFor("basket_bronze/Claimed");
            journey.KeepPicture("store-basket-claimed");
            journey.MoveClock(TimeSpan.FromDays(1));
            Claim("2nd day of 7");
            // The clock is now 7 days past the purchase, and the last reward can still be claimed.
            journey.MoveClock(TimeSpan.FromDays(6));
            journey.WaitFor("basket_bronze/ClaimButton");
            // The second basket keeps its last reward unclaimed, so that the step below can let it
            // grow old.
            if (basket == 0)
                Claim("7th day of 7");
        }

        // Long after the basket's end, a tap on its claim must make the card ready for a new
        // purchase.
        journey.MoveClock(TimeSpan.FromDays(60));
        journey.Tap("basket_bronze/ClaimButton");
        journey.WaitFor("basket_bronze/BuyButton");

        void Claim(string day)
        {
            journey.Tap("basket_bronze/ClaimButton");
            Assert.Equal(day, journey.Read("BasketModal/Day"));
            journey.Tap("BasketModal/CollectButton");
            // The addition runs before the wait, and the changed sum stays in the outer variable
            // for the next claim.
            journey.WaitForCoinCounter(coins += 600);
        }
    }

    [Fact]
    public void Restoring_purchases_ends_with_a_message()
    {
        using Journey journey = Start();
        journey.OpenSettings();
        journey.Tap("RestoreButton");
        journey.WaitFor("IAP_ALREADY_RESTORED_PRODUCTS");
        journey.Tap("CloseButton");
        journey.ClosePopups();
    }

    private void OnBoosterBought(BoosterBoughtEvent message) => _announcedBoosters.Add(message.Arg0);

    /// <summary>Sends the gift card above another page. Its coins wait behind that page, and the map's tab drops them.</summary>
    private static void DropCoinsOfGiftCard(Journey journey, string pageLink)
    {
        // Comes before the card is answered, so that the page is already there when the coins are
        // paid out.
        journey.OpenLink(pageLink);
        journey.Tap("BuddyGiftCardModal/ActionButton");
        journey.Tap("GENERIC_OK");
        journey.Tap("LocationTab");
        journey.Run(1);
    }

    /// <summary>
    /// Gives a player with few levels, 100 coins and no open popups, so a test can go straight to
    /// the store.
    /// </summary>
    private static Journey Start()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 5, Coins = StartCoins });
        journey.ClosePopups();
        return journey;
    }
}
