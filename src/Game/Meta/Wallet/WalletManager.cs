/*
 * Builds the wallet services around the player's saved wallet and keeps the list of transaction
 * observers. Init has to run before the properties are used, since they are null until then.
 * WalletTransactionController reads the observer list through this class for every notification.
 */
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Wallet;

/// <summary>Keeps the totals of the player's currencies while the game runs. They go into the record before a save.</summary>
public sealed class WalletManager : IWalletManager
{
    private readonly List<IWalletTransactionObserver> _observerList = [];
    private List<IWalletTransactionObserver> _ownObservers = [];
    private TransactionsDeltaPool? _transactionsDeltaPool;

    public IWalletBalance Balance { get; private set; } = null!;

    public IWalletTransactionController TransactionController { get; private set; } = null!;

    public IWalletTypesInspector TypesInspector { get; private set; } = null!;

    public ITransactionsDeltaPool TransactionsDeltaPool => _transactionsDeltaPool!;

    /// <summary>
    /// Needs a loaded player. A further call builds new wallets and an empty delta pool, so amounts
    /// still waiting to be shown are dropped.
    /// </summary>
    public void Init(IPlayerManager playerManager, AnalyticsPropertiesMonitor? analyticsMonitor = null)
    {
        var wallets = new WalletsAggregator(new WalletPredefiner(playerManager.Player!.Wallet));
        TypesInspector = new WalletTypesInspector(wallets);
        Balance = new WalletBalance(wallets);
        TransactionController = new WalletTransactionController(wallets, this, playerManager);
        _transactionsDeltaPool = new TransactionsDeltaPool();
        analyticsMonitor?.Init(this);
        // Null if the player manager does not observe transactions; ReplaceOwnObservers filters
        // out null entries.
        var saver = playerManager as IWalletTransactionObserver;
        ReplaceOwnObservers([new AnalyticsWalletMonitor(), _transactionsDeltaPool, saver, analyticsMonitor]);
    }

    public void SubscribeToTransactions(IWalletTransactionObserver observer)
    {
        if (!_observerList.Contains(observer))
            _observerList.Add(observer);
    }

    public void UnsubscribeToTransactions(IWalletTransactionObserver observer) => _observerList.Remove(observer);

    /// <summary>
    /// Returns the live list, which is enumerated during a notification, so observers must not
    /// subscribe or unsubscribe inside TransactionMade.
    /// </summary>
    public IReadOnlyList<IWalletTransactionObserver> GetTransactionObservers() => _observerList;

    /// <summary>
    /// Removes the built-in observers as well; the next Init subscribes new ones.
    /// </summary>
    public void Restart() => _observerList.Clear();

    /// <summary>Replaces the built-in observers, which are notified in this order and before all others.</summary>
    private void ReplaceOwnObservers(IEnumerable<IWalletTransactionObserver?> observers)
    {
        _ownObservers.ForEach(UnsubscribeToTransactions);
        _ownObservers = [.. observers.OfType<IWalletTransactionObserver>()];
        _ownObservers.ForEach(SubscribeToTransactions);
    }
}
