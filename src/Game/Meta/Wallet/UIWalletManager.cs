using Tilewind.App.Contexts;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Wallet;

/// <summary>Lets the counters show changes at once; nothing flies.</summary>
public sealed class UIWalletManager : IUIWalletManager, IContextInitializable
{
    private IWalletManager _walletManager = null!;

    event Action<IReadOnlyCollection<(string CurrencyUid, int Amount)>> IUIWalletManager.CurrenciesScheduledToVisualizeEvent
    {
        add { }
        remove { }
    }

    public event Action<CurrencyDictionary, float>? CurrenciesVisualizationStartedEvent;

    public event Action? CurrenciesVisualizationEndedEvent;

    public void InitializeByContext(IContext context) => _walletManager = context.Resolve<IWalletManager>();

    public void TriggerTransactionsWithTag(string transactionTag) => Show(transactionTag);

    public void OverrideFlyingCurrencySourceTransform(string currencyUid, Transform? currencyFromTransform)
    {
        // Nothing flies from there.
    }

    public void SetCurrencyInstance(string currencyUid, SceneObject? instance)
    {
        if (!instance.IsAlive())
            QzvDebug.LogError(LogCat.Wallet, $"Setting currency instance as null {currencyUid}");
    }

    public void ResetCurrencyInstances()
    {
        // None is kept.
    }

    public void VisualizeAllTransactionsWithTag(
        string transactionTag,
        ISet<string>? skippedCurrencies = null,
        Action? animCallback = null)
    {
        Show(transactionTag);
        animCallback?.Invoke();
    }

    public long GetDeltaFreeBalance(string currencyUid)
    {
        CurrencyDictionary? waiting = _walletManager.TransactionsDeltaPool.GetAllDeltas().CurrenciesDelta;
        return _walletManager.Balance.GetCurrencyDelta(currencyUid) - (waiting?.GetValueOrDefault(currencyUid) ?? 0);
    }

    private void Show(string transactionTag)
    {
        ITransactionsDeltaPool pool = _walletManager.TransactionsDeltaPool;
        TransactionDelta delta = pool.GetAllDeltasWithTag(transactionTag);
        pool.RemoveDeltasWithTag(transactionTag);
        if (!delta.IsShowWalletBarIncrement || delta.CurrenciesDelta is null)
            return;

        CurrenciesVisualizationStartedEvent?.Invoke(delta.CurrenciesDelta, 0);
        CurrenciesVisualizationEndedEvent?.Invoke();
    }
}
