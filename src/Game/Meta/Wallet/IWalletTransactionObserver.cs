namespace Tilewind.Meta.Wallet;

/// <summary>Is notified of every transaction.</summary>
public interface IWalletTransactionObserver
{
    /// <summary>Whether to skip transactions that are only shown and change nothing.</summary>
    bool IgnoreVisualTransactions { get; }

    void TransactionMade(Transaction transaction);
}
