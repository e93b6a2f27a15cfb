/*
 * Turns prices and rewards into wallet transactions. Pay, EarnCoins and Earn all end in Book,
 * which labels the transaction, makes it and then has it shown. CanPay only asks the transaction
 * controller and books nothing; Pay does not repeat that check, so callers ask first.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Books and shows what the player earns and spends on the team screen.</summary>
internal sealed class TeamWallet(IContext context)
{
    public const string Category = "social";

    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();

    public bool CanPay(Dictionary<string, long> price) =>
        _walletManager.TransactionController.CanMakeTransaction(new Transaction().Spend(price));

    public void Pay(Dictionary<string, long> price, string family) => Book(new Transaction().Spend(price), family, "", null);

    public void EarnCoins(int coins, string family, string item) =>
        Earn(new Dictionary<string, int> { [WalletCurrencies.RegularCurrency] = coins }, family, item);

    /// <param name="onShown">Runs when the reward has reached the counters.</param>
    public void Earn(Dictionary<string, int> reward, string family, string item, Action? onShown = null) =>
        Book(new Transaction().Earn(reward), family, item, onShown);

    private void Book(Transaction transaction, string family, string item, Action? onShown)
    {
        // The tag is how the display call below picks out this transaction, so it has to be
        // attached before that call.
        transaction.SetAnalyticsData(Category, family, item).AddTag(TransactionTag.Teams);
        _walletManager.TransactionController.MakeTransaction(transaction);
        context.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.Teams, animCallback: onShown);
    }
}
