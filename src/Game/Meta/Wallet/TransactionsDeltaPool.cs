/*
 * Observes transactions and groups their visible deltas by tag in a dictionary. Queries merge one
 * group or all of them into a new delta and leave the pool as it was, so a caller that shows a
 * group must also remove it. Until then UIWalletManager subtracts the group from the balance it
 * reports.
 */
using Tilewind.App.Logging;

namespace Tilewind.Meta.Wallet;

/// <summary>Keeps every change that is to be seen until a screen shows its tag.</summary>
public sealed class TransactionsDeltaPool : ITransactionsDeltaPool, IWalletTransactionObserver
{
    private readonly Dictionary<string, List<TransactionDelta>> _pool = [];

    public event Action<TransactionDelta>? DeltaAdded;

    public bool IgnoreVisualTransactions => false;

    public void TransactionMade(Transaction transaction)
    {
        TransactionDelta delta = transaction.ToDelta();
        if (delta.IsHidden)
            return;

        // An untagged delta is logged but still stored under the empty key, so GetAllDeltas counts
        // it.
        string tag = delta.Tag ?? "";
        if (tag.Length == 0)
            QzvDebug.LogError(LogCat.Wallet, "Transaction tag is empty, that should not be the case for non hidden trasactions");

        if (!_pool.TryGetValue(tag, out List<TransactionDelta>? deltas))
            _pool[tag] = deltas = [];

        deltas.Add(delta);
        // Raised after storing, so a handler that queries the pool already finds the delta.
        DeltaAdded?.Invoke(delta);
    }

    public TransactionDelta GetAllDeltasWithTag(string tag) =>
        _pool.TryGetValue(tag, out List<TransactionDelta>? deltas) ? Sum(deltas) : new TransactionDelta(tag);

    public TransactionDelta GetAllDeltas() => Sum(_pool.Values.Select(Sum));

    public void RemoveDeltasWithTag(string tag) => _pool.Remove(tag);

    private static TransactionDelta Sum(IEnumerable<TransactionDelta> deltas)
    {
        var sum = new TransactionDelta();
        foreach (TransactionDelta delta in deltas)
            sum.AddOther(delta);

        return sum;
    }
}
