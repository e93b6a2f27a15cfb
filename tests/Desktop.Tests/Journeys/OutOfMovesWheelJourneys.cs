/*
 * Plays the offers that appear when a level runs out of moves: the prize wheel with its free, paid
 * and video spins, and the way to the store and back for a player without enough coins. The wheel
 * tests install a LoadedDraw, whose Point decides the prize, before they open the wheel. OpenWheel
 * loses a level through RunOutOfMoves and follows the banner, then StopWheel and ClaimPrize finish
 * a spin. EndProgram kills and restarts the game to check what was saved.
 */
using Engine.Input;
using Engine.Scene;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Lives;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class OutOfMovesWheelJourneys
{
    // Points of the free wheel. The first also gives three moves on the paid one.
    private const int Moves = 1;
    /// <summary>
    /// The value is a point of the draw and not an amount. The prize at this point is 30 coins.
    /// </summary>
    private const int ThirtyCoins = 20;
    private const int Life = 60;
    private const int Blank = 100;

    [Fact]
    public void A_player_spins_for_free_buys_coins_for_another_spin_and_plays_on_with_its_moves()
    {
        using Journey journey = Start(coins: 0);
        // The draw is loaded before the wheel opens, so that the free spin already lands on the
        // chosen prize.
        LoadedDraw draw = LoadedDraw.Install(journey, ThirtyCoins);
        OpenWheel(journey);
        journey.KeepPicture("wheel-free");
        Assert.False(journey.Sees("BuySpinButton"));
        journey.StopWheel();
        GachaWheelPresenter wheel = Sight.Find<GachaWheelPresenter>()!;
        // Once the wheel has been stopped it cannot be closed until the prize is claimed.
        Assert.False(journey.Sees("OutOfMovesGacha/CloseButton"));
        journey.WaitForModal(ModalsType.GachaClaim);
        Assert.Equal(1, wheel.SlotAtPointer);
        journey.ClaimPrize();
        // The flying coins must end at the wallet in the top bar, so the registered path holder
        // has to sit below that widget.
        Assert.NotNull(((Component)TransformDrivenPathsRegister.GetPathHolder(FlightPaths.Coins)!).SceneObject
            .GetInParents<WalletTopBarWidget>());
        journey.WaitForCoinCounter(30);

        journey.WaitFor("BuySpinButton");
        journey.KeepPicture("wheel-cooldown");
        journey.Tap("BuySpinButton");
        journey.WaitForModal(ModalsType.Store);
        journey.KeepPicture("store-in-level");
        // The pack adds 1000 coins to the 30 won, which gives the 1030 that the loop counts down
        // from.
        journey.BuyInStore("com.kitewren.qp.regular.coins1");
        journey.Tap("StoreGacha/CloseButton");

        // On the paid wheel this point gives three moves, where the free wheel's prizes are laid
        // out differently.
        draw.Point = Moves;
        // Both spins cost 300, leaving 730 and then 430 coins.
        for (int spin = 1; spin <= 2; spin++)
        {
            journey.Tap("BuySpinButton");
            Assert.Equal(1030 - (300 * spin), journey.Coins);
            journey.KeepPicture("wheel-paid");
            journey.StopWheel();
            journey.WaitForModal(ModalsType.GachaClaim);
            journey.KeepPicture("wheel-moves");
            journey.ClaimPrize();
            // Claiming moves leads straight back to the board with exactly the three that were
            // won.
            Assert.Equal(3, journey.WaitForBoard().RemainingMoves);
            journey.Run(1);
            // The first prize has closed the wheel, so the level must be lost again to reach it
            // for the second spin.
            if (spin == 1)
                OpenWheel(journey);
        }
    }

    [Fact]
    public void A_prize_and_a_bought_spin_survive_the_end_of_the_program()
    {
        using Journey journey = Start(coins: 1000);
        LoadedDraw.Install(journey, ThirtyCoins);
        OpenWheel(journey);
        // The program ends after the wheel has stopped but before the prize is claimed. The next
        // start must still credit it: 1000 + 30.
        journey.StopWheel();
        EndProgram(journey);
        journey.WaitForCoinCounter(1030);

        OpenWheel(journey);
        journey.Tap("BuySpinButton");
        // This time the end comes after paying and before spinning. The 300 coins stay spent and
        // the spin must still be owned.
        EndProgram(journey);

        var wheels = journey.Resolve<GachaManager>();
        Assert.Equal((730, true), (journey.Coins, wheels.HasPaidRoll(GachaType.OutOfMoves)));
        // Uses up the bought spin, so that a price is asked for the next one.
        wheels.Roll(GachaType.OutOfMoves);
        // Moves the clock until 43,100 seconds remain before the free spin, a little under twelve
        // hours. With 80,000 left it would move by 36,900. The price is then 150, half of what was
        // paid before.
        journey.MoveClock(TimeSpan.FromSeconds(wheels.GetTimeLeftUntilFreeRoll(GachaType.OutOfMoves) - 43_100));
        Assert.Equal(150, wheels.GetRollPrice(GachaType.OutOfMoves).Amounts!["regular"]);
    }

    [Fact]
    public void A_blank_leaves_the_wheel_open_and_a_video_gives_a_spin_on_the_free_wheel()
    {
        using Journey journey = Start(coins: 0, levelsWon: 20);
        // A blank brings a message and no claim modal, so the wheel stays open and can offer the
        // video.
        LoadedDraw draw = LoadedDraw.Install(journey, Blank);
        OpenWheel(journey);
        journey.StopWheel();
        journey.WaitFor("GACHA_BLANK");
        journey.WaitFor("VideoButton");
        journey.KeepPicture("wheel-video");
        journey.Tap("VideoButton");
        journey.WatchVideo();

        // The point has to change before the wheel is stopped again, or the spin from the video
        // would be another blank.
        draw.Point = Life;
        var lives = journey.Resolve<ILivesManager>();
        // Read after the level was lost, so that the lost life is not mixed up with the one won.
        int before = lives.NumberOfLives;
        journey.StopWheel();
        journey.ClaimPrize();
        journey.Tap("OutOfMovesGacha/CloseButton");
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        Assert.Equal(before + 1, lives.NumberOfLives);
        // The wallet keeps its own view of the balance, which must agree with the lives manager.
        Assert.Equal(before + 1, journey.Resolve<IUIWalletManager>().GetDeltaFreeBalance("life"));
    }

    [Fact]
    public void Whoever_cannot_pay_for_moves_is_led_to_the_store_and_back_to_the_offer()
    {
        // The daily question is switched on because the store's entry for it is used further down.
        using var journey = new Journey(new JourneyStart { LevelsWon = 20, Coins = 0, HasDailyTrivia = true });
        OutOfMovesViewPresenter offer = RunOutOfMoves(journey);
        ((OutOfMovesController)journey.Modals.CurrentActiveModal!).Setup(
            new OutOfMovesContentData { ListStakes = static () => [new LevelStake(LevelStakeKind.SuperDiscoBall)] });
        // With a stake to lose, closing does not end the offer. The same presenter stays, and its
        // action button is tapped next.
        journey.Tap(offer.CloseButton!);
        journey.Run(1);
        journey.Tap(offer._actionButton);
        journey.WaitForModal(ModalsType.Store);
        journey.WaitUntil(() => !offer.IsVisible(), "the offer has made way");

        // The daily question makes the store wait too.
        journey.Tap("ShowMoreButton");
        journey.ScrollTo("DailyTrivia/GoButton", "StoreModal/List");
        journey.Tap("DailyTrivia/GoButton");
        journey.WaitForModal(ModalsType.DailyTrivia);
        journey.Run(1);
        // Escape closes the daily question and uncovers the store, which must be closed as well
        // before the offer returns.
        journey.Press(Key.Escape);
        journey.Tap("StoreModal/CloseButton");
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        // The offer itself must be active again, not just the modal around it.
        Assert.True(offer._offer.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Whoever_cannot_pay_for_a_booster_is_led_to_the_store_and_back_to_the_offer()
    {
        using Journey journey = Start(coins: 0);
        journey.OpenLevel();
        // Neither callback may be heard on the way to the store and back, because the player has
        // not yet decided about the booster.
        List<string> heard = [];
        var offer = journey.Resolve<IModalsBuilder>()
            .CreateModalView<OutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        offer.SetupBooster("shovel", () => heard.Add("bought"), () => heard.Add("declined"), Stage.Good, 5, "level_hud");
        offer.ShowModal();
        journey.Tap(journey.WaitFor<OutOfMovesBoosterOfferViewPresenter>()._buyButton);
        journey.Tap("StoreModal/CloseButton");

        journey.WaitForModal(ModalsType.OutOfMovesBoosterOfferModal);
        Assert.Empty(heard);
    }

    private static Journey Start(int coins, int levelsWon = 5) => new(new JourneyStart { LevelsWon = levelsWon, Coins = coins });

    /// <summary>
    /// Loses a newly opened level and returns the offer's presenter. It lets the game run on after
    /// the modal appears, so that callers can tap its buttons at once.
    /// </summary>
    private static OutOfMovesViewPresenter RunOutOfMoves(Journey journey)
    {
        journey.OpenLevel();
        journey.Lose();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        journey.Run(3);
        return Sight.Find<OutOfMovesViewPresenter>()!;
    }

    private static void OpenWheel(Journey journey)
    {
        RunOutOfMoves(journey);
        journey.TapBanner("banner_out_of_moves_gacha");
        journey.WaitForModal(ModalsType.OutOfMovesGacha);
    }

    /// <summary>
    /// Lets the game run on briefly, then kills it without an orderly shutdown, so the next start
    /// has nothing but what was already saved.
    /// </summary>
    private static void EndProgram(Journey journey)
    {
        journey.Run(0.5);
        journey.Kill();
        journey.Start();
    }
}
