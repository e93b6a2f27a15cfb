using Engine.Testing;
using Tilewind.Meta.Wallet;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Meta.Wallet;

public class WalletManagerTests
{
    [Fact]
    public void Coins_stay_in_the_wallet_and_everything_else_goes_to_the_inventory()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        IWalletTransactionController controller = run.Wallet.TransactionController;
        Transaction tooDear = new Transaction().Spend("regular", 1010);
        Assert.Equal(-10, controller.GetInsufficientForTransaction(tooDear)["regular"]);
        Assert.False(controller.TryToMakeTransaction(tooDear));

        Transaction reward = new Transaction().Earn("regular", 50).Earn("hard", 3).Buy("bomb", 2).Spend("hard", 1).AddTag("Gift");
        controller.MakeTransaction(reward);
        Assert.Equal(1050, run.Wallet.Balance.GetCurrencyDelta("regular"));
        Assert.Equal((2, 2), (run.Inventory.GetItemCount("hard"), run.Inventory.GetBoosterAmount("bomb")));

        // A booster is never paid by a wallet.
        Assert.False(controller.CanMakeTransaction(new Transaction().Spend("bomb", 1)));
    }

    [Fact]
    public void Counters_show_a_change_only_when_its_screen_asks_for_it()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        var display = new UIWalletManager();
        display.InitializeByContext(run.AppContext);
        List<string> shown = [];
        display.CurrenciesVisualizationStartedEvent += (amounts, _) => shown.Add(amounts.ToString());

        run.Wallet.TransactionController.MakeTransaction(new Transaction().Earn("regular", 50).AddTag("Gift"));
        run.Wallet.TransactionController.MakeTransaction(new Transaction().Earn("regular", 25).AddTag("Gift"));
        run.Wallet.TransactionController.MakeTransaction(new Transaction().Earn("regular", 5).SetIsHidden(true));
        Assert.Equal(1005, display.GetDeltaFreeBalance("regular"));
        display.VisualizeAllTransactionsWithTag("Gift");
        display.VisualizeAllTransactionsWithTag("Gift");
        Assert.Equal(1080, display.GetDeltaFreeBalance("regular"));
        Assert.Equal(["regular:75 "], shown);

        run.Lives.SpendLife(hidden: false);
        Assert.Equal(4, display.GetDeltaFreeBalance("life"));
    }
}
