namespace Tilewind.Meta.Wallet;

/// <summary>Changes of the wallet that no counter has shown yet, by tag.</summary>
public interface ITransactionsDeltaPool
{
    event Action<TransactionDelta> DeltaAdded;

    /// <summary>Their sum; an empty one with the tag when there is none.</summary>
    TransactionDelta GetAllDeltasWithTag(string tag);

    TransactionDelta GetAllDeltas();

    void RemoveDeltasWithTag(string tag);
}
