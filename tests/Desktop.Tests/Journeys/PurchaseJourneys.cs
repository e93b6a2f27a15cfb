/*
 * Buys through the store sheet of a running game and checks that a purchase is granted exactly
 * once, even if the program ends midway, and that baskets and the treasure chain keep their
 * progress. Start gives a journey with 100 coins, Act runs a scripted action without waiting for
 * it, and the tests then wait for what appears on the screen. A paid purchase stays in a file of
 * pending purchases until it is confirmed, and WaitForConfirmation waits for the pending list to
 * run empty.
 */
using Engine.Devices;
using Engine.Loop;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Player.Saving;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class PurchaseJourneys
{
    private const string Coins = "com.kitewren.qp.regular.coins1";
    private const string Basket = "com.kitewren.qp.basket.bronze";
    private const int StartCoins = 100;

    /// <summary>
    /// Names how far a purchase has come when the program is killed. The test produces two of these
    /// states by hand: a directory in the way of the save file, and an earlier copy of the pending
    /// file put back.
    /// </summary>
    public enum Moment
    {
        Paid,
        GrantedButRefusedByTheDisk,
        SavedButUnconfirmed,
        Confirmed,
    }

    [Fact]
    public void Bought_coins_reach_the_counter_and_a_cancelled_or_failed_purchase_changes_nothing()
    {
        using Journey journey = Start();
        journey.AllowError("PaymentDeclined");
        // Neither refusal may leave a trace: the coins stay at 100, and the history counted
        // further down holds just the later purchases.
        foreach (string refusal in new[] { "CancelButton", "FailButton" })
        {
            Act(journey, "purchase_item", "store_item_uid", Coins);
            journey.Tap("StoreSheet/" + refusal);
            journey.WaitFor("IAP_FAILED_DESC");
            journey.KeepPicture("purchase-failed");
            journey.Tap("Failed/Button");
            journey.Run(1);
        }

        Assert.Equal(StartCoins, journey.Coins);
        for (int purchase = 1; purchase <= 2; purchase++)
        {
            Act(journey, "purchase_item", "store_item_uid", Coins);
            journey.WaitFor<StoreSheet>();
            journey.KeepPicture("store-sheet");
            journey.Tap("StoreSheet/BuyButton");
            journey.WaitFor("IAP_SUCCESS_DESC");
            journey.KeepPicture("purchase-success");
            journey.Tap("Success/Button");
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
            journey.KeepPicture("purchase-reward");
            journey.ClosePopups();
            journey.WaitForCoinCounter(StartCoins + (1000 * purchase));
            Assert.Equal(purchase, journey.Player.PlayerDO.IAPHistory!.Count);
            Assert.Equal(purchase, journey.Resolve<GachaManager>().BonusSpinCount);
        }
    }

    [Theory]
    [InlineData(Moment.Paid)]
    [InlineData(Moment.GrantedButRefusedByTheDisk)]
    [InlineData(Moment.SavedButUnconfirmed)]
    [InlineData(Moment.Confirmed)]
    public void A_purchase_is_granted_once_whenever_the_program_ends(Moment end)
    {
        using Journey journey = Start();
        string file = Path.Combine(journey.DataFolder, EngineIAPImplementation.PendingPurchasesFile);
        // A directory is created under this name below, so the game cannot write its new save
        // there and the grant stays off the disk.
        string obstacle = LocalGameSave.GetTempFilename() + ".new";
        if (end == Moment.GrantedButRefusedByTheDisk)
        {
            journey.AllowError("Error saving game");
            journey.AllowError("Game_Temp.bin");
            Directory.CreateDirectory(obstacle);
        }

        Act(journey, "purchase_item", "store_item_uid", Basket);
        journey.Tap("StoreSheet/BuyButton");
        journey.WaitUntil(() => File.Exists(file), "the purchase is paid");
        // Copied while the purchase is paid but not granted, so that it can be put back later as
        // if the confirmation had been lost.
        byte[] unconfirmed = File.ReadAllBytes(file);
        Assert.Equal(StartCoins, journey.Coins);
        if (end == Moment.GrantedButRefusedByTheDisk)
        {
            journey.WaitUntil(() => journey.Coins == StartCoins + 500, "the purchase is granted");
            journey.Run(1);
            // A grant that could not be saved must stay pending; otherwise the coins would be lost
            // when the program ends.
            Assert.Single(AppStore.Current.Pending);
        }
        else if (end != Moment.Paid)
        {
            WaitForConfirmation(journey);
        }

        journey.Kill();
        if (Directory.Exists(obstacle))
            Directory.Delete(obstacle);

        // Written after the kill, so that the running game cannot overwrite it. The next start
        // finds a purchase that is already in the save and must not grant it again.
        if (end == Moment.SavedButUnconfirmed)
            File.WriteAllBytes(file, unconfirmed);

        // The first start settles what was left pending; the second shows that nothing is granted
        // twice. Each must reach 600 coins with one purchase in the history.
        for (int start = 0; start < 2; start++)
        {
            journey.Start();
            WaitForConfirmation(journey);
            journey.WaitForCoinCounter(StartCoins + 500);
            Assert.Single(journey.Player.PlayerDO.IAPHistory!);
            Assert.Equal(BasketState.ReadyToClaim, journey.Resolve<IAPBasketManager>().GetBasket("basket_bronze")!.State);
            journey.Kill();
        }
    }

    [Fact]
    public void A_damaged_store_file_is_set_aside()
    {
        using Journey journey = Start();
        string file = Path.Combine(journey.DataFolder, EngineIAPImplementation.PendingPurchasesFile);
        journey.AllowError("set aside");
        journey.Quit();
        // The file is damaged between quitting and starting. The unfinished JSON must be kept
        // under a new name and the store must still become ready.
        journey.Start(() => File.WriteAllText(file, "[{"));

        Assert.Equal("[{", File.ReadAllText(file + ".damaged"));
        Assert.True(journey.Resolve<IapManager>().Ready);
    }

    [Fact]
    public void A_basket_pays_once_a_day()
    {
        using Journey journey = Start();
        var baskets = journey.Resolve<IAPBasketManager>();
        IAPBasket basket = baskets.GetBasket("basket_bronze")!;
        Act(journey, "open_basket", "basketUid", basket.Uid);
        journey.WaitForModal(ModalsType.Basket);
        journey.KeepPicture("basket-offer");
        journey.Tap("BasketModal/BuyButton");
        journey.Tap("StoreSheet/BuyButton");
        journey.Tap("SuccessBasket/Button");
        journey.Tap("StoreGacha/CloseButton");
        journey.WaitForModal(ModalsType.Store);
        journey.ClosePopups();

        // The purchase pays 500 and each day 600, so the sums on top of the starting coins are
        // 1100 and 1700.
        foreach ((string day, int coins) in new[] { ("1st day of 7", 1100), ("2nd day of 7", 1700) })
        {
            baskets.ClaimBasket(basket, static () => { });
            Assert.Equal(day, journey.Read("BasketModal/Day"));
            Assert.Equal("600", journey.Read("Single/Daily/Amount"));
            journey.KeepPicture("basket-reward");
            journey.Tap("BasketModal/CollectButton");
            journey.WaitForCoinCounter(StartCoins + coins);
            Assert.Equal(BasketState.Claimed, basket.State);
            // Goes one second past the remaining time, so that the next claim is due.
            journey.MoveClock(TimeSpan.FromSeconds(basket.GetRemainingTime() + 1));
            journey.ClosePopups();
        }
    }

    [Fact]
    public void The_chain_moves_on_with_each_item_although_the_program_ends_in_a_chest()
    {
        using Journey journey = Start();
        Act(journey, "open_treasure", "uid", "default");
        journey.WaitForModal(ModalsType.EndlessTreasure);
        journey.KeepPicture("treasure");
        journey.TakeTreasure();
        journey.WaitForCoinCounter(StartCoins + 100);
        journey.Run(2);
        journey.KeepPicture("treasure-moved");
        journey.TakeTreasure();
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.KeepPicture("treasure-chest");

        // The program restarts while the reward of the chest is still on the screen, yet the step
        // must already count as claimed.
        journey.Restart();
        journey.ClosePopups();
        var treasures = journey.Resolve<EndlessTreasureManager>();
        Assert.Equal("treasure_02", treasures.GetLastClaimed("default"));
        Act(journey, "open_treasure", "uid", "default");
        journey.TakeTreasure();
        journey.Tap("StoreSheet/BuyButton");
        journey.Tap("Success/Button");
        journey.WaitForModal(ModalsType.EndlessTreasure);
        journey.WaitForCoinCounter(StartCoins + 1600);
        Assert.Equal("treasure_03", treasures.GetLastClaimed("default"));
    }

    private static Journey Start()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 5, Coins = StartCoins });
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Nothing is awaited here because of Forget, so callers have to wait for or tap what the
    /// action opens.
    /// </summary>
    private static void Act(Journey journey, string action, string key, string value) => journey
        .Resolve<SimpleActionController>()
        .ExecuteActionAsync(action, new Dictionary<string, string> { [key] = value })
        .Forget();

    private static void WaitForConfirmation(Journey journey) =>
        journey.WaitUntil(static () => AppStore.Current.Pending.Count == 0, "the purchase is confirmed");
}
