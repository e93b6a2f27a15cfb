/*
 * Carries a transaction through to the wallets, the inventory and the observers. MakeTransaction
 * splits the balance by wallet, applies the parts, lets WalletDoctor check the result and only
 * then notifies, so observers see the new totals. TryToMakeTransaction is the entry that first
 * checks whether the player can pay.
 */
using Tilewind.Player;

namespace Tilewind.Meta.Wallet;

/// <summary>Applies transactions to the wallets and the inventory, then notifies the observers.</summary>
public sealed class WalletTransactionController : IWalletTransactionController
{
    private readonly IWalletManager _walletManager;
    private readonly WalletDoctor _walletDoctor;
    private readonly IPlayerManager _playerManager;

    public WalletTransactionController(
        IWalletsAggregator walletsAggregator,
        IWalletManager walletManager,
        IPlayerManager playerManager)
    {
        _walletManager = walletManager;
        _playerManager = playerManager;
        _walletDoctor = new WalletDoctor(walletsAggregator);
    }

    /// <summary>
    /// Applies the transaction without asking whether the balance suffices; callers that need that
    /// check use TryToMakeTransaction.
    /// </summary>
    public void MakeTransaction(Transaction transaction)
    {
        IReadOnlyDictionary<IWallet, Balance> parts =
            _walletManager.TypesInspector.SplitBalanceByWallets(transaction.Balance, out Balance? notForWalletBalance);
        foreach ((IWallet wallet, Balance part) in parts)
            wallet.Balance += part;

        if (notForWalletBalance is not null)
            ChangeInventory(notForWalletBalance);

        _walletDoctor.AssessBalances(transaction);
        NotifyObservers(transaction, onlyVisual: false);
    }

    /// <summary>
    /// Changes no wallet or inventory. Observers that ignore visual transactions are left out,
    /// while the delta pool takes part.
    /// </summary>
    public void MakeOnlyVisualTransaction(Transaction transaction) => NotifyObservers(transaction, onlyVisual: true);

    public bool CanMakeTransaction(Transaction transaction) => GetInsufficientForTransaction(transaction).Count == 0;

    public bool TryToMakeTransaction(Transaction transaction)
    {
        if (!CanMakeTransaction(transaction))
            return false;

        MakeTransaction(transaction);
        return true;
    }

    /// <summary>
    /// Adds the transaction to the current totals and keeps the shortfalls in currencies it spends.
    /// With life at -1 and 10 regular, spending 5 regular gives an empty result, and spending 15
    /// reports regular.
    /// </summary>
    public CurrencyDictionary GetInsufficientForTransaction(Transaction transaction)
    {
        Balance after = _walletManager.Balance.GetBalance() + transaction.Balance;
        var missing = new CurrencyDictionary();
        foreach ((string uid, long amount) in after.GetInsufficient())
        {
            // An earlier overdraft is no reason to refuse a transaction in other currencies.
            if (transaction.Balance.SpentDictionary.ContainsKey(uid))
                missing[uid] = amount;
        }

        return missing;
    }

    private void ChangeInventory(Balance balance)
    {
        IInventory? inventory = _playerManager.PlayerInventory;
        inventory?.AddBoostersAndItems(balance.EarnedDictionary);
        inventory?.AddBoostersAndItems(balance.BoughtDictionary);
        // Subtracting from an empty dictionary negates the amounts, so 3 spent items are added to
        // the inventory as -3.
        inventory?.AddBoostersAndItems(new CurrencyDictionary() - balance.SpentDictionary);
    }

    private void NotifyObservers(Transaction transaction, bool onlyVisual)
    {
        foreach (IWalletTransactionObserver observer in _walletManager.GetTransactionObservers())
        {
            // Skips observers that have been destroyed but are still subscribed.
            if (observer.IsAlive() && !(onlyVisual && observer.IgnoreVisualTransactions))
                observer.TransactionMade(transaction);
        }
    }
}
