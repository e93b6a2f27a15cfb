using FBConfig;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the card packs, wild cards and tokens that the player gains.</summary>
public sealed class CollectionCardTaskProgressTracker : TaskProgressTracker, IWalletTransactionObserver
{
    public override string TaskType => "CollectionCard";

    public bool IgnoreVisualTransactions => true;

    private IWalletManager Wallet => field ??= Context.Resolve<IWalletManager>();

    /// <summary>Before the collection opens, packs are rare and the player does not know them.</summary>
    public override bool CheckIfTaskIsCompletable(DailyTasksConfig taskConfig) =>
        !Context.Resolve<ILockManager>().IsLocked("collection", LockItemType.Collection);

    public void TransactionMade(Transaction transaction)
    {
        var collection = Context.Resolve<ICollectionManager>();
        foreach ((string uid, long amount) in transaction.Balance.GetCurrenciesDelta())
        {
            if (amount > 0 && collection.IsCollectionReward(uid))
                AddProgress((int)amount);
        }
    }

    protected override void StartListening() => Wallet.SubscribeToTransactions(this);

    protected override void StopListening() => Wallet.UnsubscribeToTransactions(this);
}
