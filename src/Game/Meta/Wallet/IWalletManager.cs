using Tilewind.Player;

namespace Tilewind.Meta.Wallet;

/// <summary>Holds the player's money.</summary>
public interface IWalletManager
{
    IWalletBalance Balance { get; }

    IWalletTransactionController TransactionController { get; }

    IWalletTypesInspector TypesInspector { get; }

    ITransactionsDeltaPool TransactionsDeltaPool { get; }

    /// <summary>Reads the wallet of the current player.</summary>
    void Init(IPlayerManager playerManager);

    void SubscribeToTransactions(IWalletTransactionObserver observer);

    void UnsubscribeToTransactions(IWalletTransactionObserver observer);

    IReadOnlyList<IWalletTransactionObserver> GetTransactionObservers();

    /// <summary>Forgets all observers.</summary>
    void Restart();
}
