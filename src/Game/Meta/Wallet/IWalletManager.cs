using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Wallet;

/// <summary>Holds the player's money.</summary>
public interface IWalletManager
{
    IWalletBalance Balance { get; }

    IWalletTransactionController TransactionController { get; }

    IWalletTypesInspector TypesInspector { get; }

    ITransactionsDeltaPool TransactionsDeltaPool { get; }

    /// <summary>Reads the wallet of the current player, and lets the monitor follow it.</summary>
    void Init(IPlayerManager playerManager, AnalyticsPropertiesMonitor? analyticsMonitor = null);

    void SubscribeToTransactions(IWalletTransactionObserver observer);

    void UnsubscribeToTransactions(IWalletTransactionObserver observer);

    IReadOnlyList<IWalletTransactionObserver> GetTransactionObservers();

    /// <summary>Forgets all observers.</summary>
    void Restart();
}
