namespace Tilewind.Meta.Wallet;

/// <summary>Hears of every transaction.</summary>
public interface IWalletTransactionObserver
{
    /// <summary>Leaves out transactions that change nothing and are only shown.</summary>
    bool IgnoreVisualTransactions { get; }

    void TransactionMade(Transaction transaction);
}
