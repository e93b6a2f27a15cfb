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
}
