namespace Tilewind.Meta.Wallet;

/// <summary>Changes of the wallet that no counter has shown yet, by tag.</summary>
public interface ITransactionsDeltaPool
{
    event Action<TransactionDelta> DeltaAdded;

    /// <summary>Returns the sum of the deltas with the tag, or an empty delta if there are none.</summary>
    TransactionDelta GetAllDeltasWithTag(string tag);

    TransactionDelta GetAllDeltas();

    void RemoveDeltasWithTag(string tag);
}
