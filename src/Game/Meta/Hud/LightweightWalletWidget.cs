using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Hud;

/// <summary>A label that keeps showing the balance of one currency.</summary>
public sealed class LightweightWalletWidget : QzvComponent, IWalletTransactionObserver
{
    [Authored]
    internal string _currency = WalletCurrencies.RegularCurrency;

    [Authored]
    internal UiText _balanceText = null!;

    private IWalletManager? _walletManager;
    private ILocalizationManager? _localizationManager;

    /// <summary>The part of the store that sells the currency.</summary>
    [Authored]
    public StoreCategory StoreCategory { get; internal set; }

    public IWalletBalance? WalletBalance => _walletManager?.Balance;

    public bool IgnoreVisualTransactions => true;

    public void Init(IContext context)
    {
        _walletManager = context.Resolve<IWalletManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _walletManager.UnsubscribeToTransactions(this);
        _walletManager.SubscribeToTransactions(this);
        RefreshBalance();
    }

    public void RefreshBalance()
    {
        if (WalletBalance is not { } balance)
            return;

        _balanceText.Text = balance.GetCurrenciesDelta().TryGetValue(_currency, out long amount)
            ? RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(_currency, amount, _localizationManager)
            : "0";
    }

    public void TransactionMade(Transaction transaction) => RefreshBalance();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshBalance();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _walletManager?.UnsubscribeToTransactions(this);
    }
}
