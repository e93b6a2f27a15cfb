/*
 * Closes, kills or restarts the game at awkward moments, or lets a time limit pass, and checks
 * that rewards, wins and boosters are neither lost nor given twice. Each test prepares its save
 * through JourneyStart, brings the game to the critical point, interrupts it there and reads the
 * state afterwards. Restart and Kill followed by Start are the two ways of interrupting; the
 * second is used where a win must already be saved at that very frame. The constants fix the
 * amounts that the checks count from.
 */
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>What a player is due or has brought along is still there when the game closes, or the day ends, too early.</summary>
public class ClosedGameJourneys
{
    private const string Bomb = "bomb";
    private const int Bombs = 5;
    private const int StartCoins = 1000;
    private const int NewsCoins = 100;

    /// <summary>
    /// Twenty minutes after the first date of the test stage, in Unix seconds, the form in which
    /// the save keeps its time stamps.
    /// </summary>
    private static readonly long s_soon = TestStage.FirstDate.AddMinutes(20).ToUnixTimeSeconds();

    /// <summary>
    /// The win opens an info window that introduces the cards, and the restart comes while it is
    /// still showing. The three cards must be owned all the same.
    /// </summary>
    [Fact]
    public void The_first_cards_come_after_their_intro_was_cut_off()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 25 });
        journey.WinLevels();
        journey.WaitForModal(ModalsType.GenericInfoModal);

        journey.Restart();
        journey.ClosePopups();

        Assert.Equal(3, journey.OwnedCards);
    }

    [Theory]
    [InlineData(JourneyRaces.Regatta, DayOfWeek.Monday, "/race_event/SubmitRaceEventScore")]
    [InlineData(JourneyTeamEvents.Coop, DayOfWeek.Wednesday, "/team_coop/SubmitScore")]
    public void A_win_is_saved_before_its_score_reaches_the_server(string eventUid, DayOfWeek day, string call)
    {
        using var journey = new Journey(JourneyRaces.StartOn(day, JourneyTeamEvents.LevelsForTeamEvents));
        if (eventUid == JourneyRaces.Regatta)
            journey.JoinRace(eventUid);
        else
            journey.JoinTeamEvent(eventUid);

        journey.OpenLevel();
        // The count is taken before the winning move, because earlier calls to the same address
        // would otherwise end the loop at once.
        int calls = journey.Faults.CountOf(call);
        journey.MakeWinningMove();
        // Stepping single frames stops the game in the frame in which the score is sent. The kill
        // then leaves no later moment for saving, so the win must already be on the disk.
        while (journey.Faults.CountOf(call) == calls)
            journey.Stage.Step();

        journey.Kill();
        journey.Start();

        Assert.Equal("level62", journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel());
    }

    /// <summary>
    /// The news is opened and left without collecting. It must stay quiet on the same day, offer
    /// itself again three days later, and pay its 100 coins only once.
    /// </summary>
    [Fact]
    public void News_that_was_not_collected_comes_again_another_day_and_pays_once()
    {
        const string news = "promo_news";
        using var journey = new Journey(new JourneyStart { LevelsWon = 27 });
        journey.ClosePopups();
        journey.Promotions.InvokeHudActions(journey.Promotions.ActivePromotions[news]);
        journey.WaitFor("promo_news_modal");

        journey.Restart();
        Assert.False(WantsToShow());
        journey.Restart(away: TimeSpan.FromDays(3));
        Assert.True(WantsToShow());

        Collect("promotion");
        Assert.Equal(StartCoins + NewsCoins, journey.Coins);
        // The added parameter makes this a different link to the same promotion. The balance must
        // stay at 1100 and not become 1200.
        Collect("promotion&n=1");
        Assert.Equal(StartCoins + NewsCoins, journey.Coins);

        bool WantsToShow()
        {
            journey.ClosePopups();
            return journey.Promotions.ActivePromotions[news].CanAutoShow(journey.Resolve<LuaManager>());
        }

        // The link opens the news even when it is inactive, so the second call can reach the
        // button again after the reward was paid.
        void Collect(string source)
        {
            journey.OpenLink($"tilewind://promo?action=show_promotion&promotion_uid={news}&show_inactive=true&source={source}");
            journey.Tap("promo_news_modal/RewardButton");
            journey.ClosePopups();
        }
    }

    [Fact]
    public void A_bonus_spin_waits_until_it_is_made()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 12 });
        LoadedDraw.Install(journey, point: 20);
        journey.ClosePopups();
        journey.OpenStore();
        journey.BuyInStore("com.kitewren.qp.regular.coins1");

        // The purchase has granted a bonus spin that has not been made yet. The wheel must come up
        // again after the start, and the count falls to zero only through the spin below.
        journey.Restart();
        journey.DismissUntil(ModalsType.StoreGacha);
        journey.KeepPicture("bonus-wheel-again");
        journey.StopWheel();
        journey.ClaimPrize();
        journey.ClosePopups();

        Assert.Equal(0, journey.Player.Gacha.BonusSpinCount);
    }

    [Fact]
    public void A_basket_that_was_opened_before_midnight_leaves_the_next_day_its_reward()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 37, Coins = 0 });
        journey.ClosePopups();
        var baskets = journey.Resolve<IAPBasketManager>();
        IAPBasket basket = baskets.GetBasket("basket_bronze")!;
        baskets.RegisterAsPurchased(basket.Uid);
        basket.RefreshState();
        // Moves to 30 seconds before the basket's day ends. The claim follows in that half minute,
        // and the further minute below puts the collecting 30 seconds into the next day.
        journey.MoveClock(TimeSpan.FromSeconds(basket.GetRemainingTimeToDayRefresh() - 30));

        baskets.ClaimBasket(basket, static () => { });
        journey.WaitForModal(ModalsType.Basket);
        journey.MoveClock(TimeSpan.FromMinutes(1));
        journey.Tap("BasketModal/CollectButton");
        // The player started with no coins, so the counter shows the basket's reward alone.
        journey.WaitForCoinCounter(600);

        basket.RefreshState();
        Assert.Equal(BasketState.ReadyToClaim, basket.State);
    }

    /// <summary>
    /// A bomb taken into the level is still the player's until the first move. Leaving before it
    /// keeps all 5, and leaving after one swap keeps 4.
    /// </summary>
    [Theory]
    [InlineData(false, Bombs)]
    [InlineData(true, Bombs - 1)]
    public void Boosters_on_the_board_are_spent_by_the_first_move(bool moves, int left)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30, Save = static save => Give(save, Bombs) });
        journey.EnterLevel(Bomb);
        if (moves)
        {
            journey.Swap();
            journey.WaitForBoard();
        }

        journey.Restart();

        Assert.Equal(left, journey.Player.Inventory.GetBoosterAmount(Bomb));
    }

    /// <summary>
    /// Unlimited lives and the next life both run until the same moment, twenty minutes ahead. The
    /// win must leave the 3 ordinary lives as they are.
    /// </summary>
    [Fact]
    public void A_win_with_unlimited_lives_adds_none()
    {
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 12,
            Lives = 3,
            Save = static save => save.NextLifeTimestamp = save.InfiniteLifeEndTimestamp = s_soon,
        });
        journey.WinLevels();
        Assert.Equal(3, journey.Resolve<ILivesManager>().NumberOfLives);
    }

    /// <summary>
    /// The bomb is free for ten minutes. On a retry that time runs out between the play button and
    /// the board; otherwise it has already run out while the start window was open.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_free_booster_whose_time_runs_out_before_the_level_neither_costs_nor_gives_one(bool isRetry)
    {
        var time = TimeSpan.FromMinutes(10);
        using var journey = new Journey(new JourneyStart { LevelsWon = 30, Save = static save => Give(save, Bombs) });
        journey.ClosePopups();
        journey.Player.Inventory.InfiniteBoostersTimeStamps[Bomb] = (journey.Now + time).ToUnixTimeSeconds();
        if (isRetry)
        {
            journey.OpenLevel();
            journey.Lose();
            journey.DismissUntil(ModalsType.LevelStart);
        }
        else
        {
            journey.Tap("LevelButton");
            journey.WaitForModal(ModalsType.LevelStart);
            journey.Minimise(time);
            // Once the free time is over the window has to switch to the owned bombs, and only
            // then is the button tapped.
            journey.WaitUntil(() => journey.CanTap($"StartLevelModal/{Bomb}"), "the owned boosters can be taken");
        }

        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
        // Moves the clock right after the tap and before the board is ready, so that the free time
        // is over by the time the level begins.
        journey.MoveClock(time);
        journey.WaitForBoard();
        journey.Follow("Menu", "Leave");
        journey.LeaveLevel();

        Assert.Equal(Bombs, journey.Player.Inventory.GetBoosterAmount(Bomb));
    }

    /// <summary>
    /// Sets the number of bombs and does not add to it. The save must already hold an inventory
    /// with its boosters.
    /// </summary>
    private static void Give(PBPlayer save, int bombs) => save.Inventory!.Boosters![Bomb] = bombs;
}
