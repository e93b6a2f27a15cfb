using Tilewind.Player;

namespace Tilewind.Meta.Wallet;

/// <summary>Keeps the totals of the player's currencies while the game runs; they go into the record before it is saved.</summary>
public sealed class WalletManager : IWalletManager
{
    private readonly List<IWalletTransactionObserver> _observerList = [];
    private TransactionsDeltaPool? _transactionsDeltaPool;

    public IWalletBalance Balance { get; private set; } = null!;

    public IWalletTransactionController TransactionController { get; private set; } = null!;

    public IWalletTypesInspector TypesInspector { get; private set; } = null!;

    public ITransactionsDeltaPool TransactionsDeltaPool => _transactionsDeltaPool!;

    public void Init(IPlayerManager playerManager)
    {
        var wallets = new WalletsAggregator(new WalletPredefiner(playerManager.Player!.Wallet));
        TypesInspector = new WalletTypesInspector(wallets);
        Balance = new WalletBalance(wallets);
        TransactionController = new WalletTransactionController(wallets, this, playerManager);

        if (_transactionsDeltaPool is not null)
            UnsubscribeToTransactions(_transactionsDeltaPool);

        _transactionsDeltaPool = new TransactionsDeltaPool();
        SubscribeToTransactions(_transactionsDeltaPool);
        if (playerManager is not IWalletTransactionObserver saver)
            return;

        UnsubscribeToTransactions(saver);
        SubscribeToTransactions(saver);
    }

    public void SubscribeToTransactions(IWalletTransactionObserver observer)
    {
        if (!_observerList.Contains(observer))
            _observerList.Add(observer);
    }

    public void UnsubscribeToTransactions(IWalletTransactionObserver observer) => _observerList.Remove(observer);

    public IReadOnlyList<IWalletTransactionObserver> GetTransactionObservers() => _observerList;

    public void Restart() => _observerList.Clear();
}
