/*
 * Writes the balance of one currency into a label and rewrites it after each wallet transaction,
 * whenever the object is enabled and when the unlimited time runs out. Init resolves the managers
 * and subscribes; all later updates go through RefreshBalance, which reads the current balance
 * afresh rather than adding up changes. A widget with a timer also swaps the balance for a
 * countdown while lives are unlimited.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Time;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud;

/// <summary>A label that keeps showing the balance of one currency.</summary>
public sealed class LightweightWalletWidget : QzvComponent, IWalletTransactionObserver
{
    [Authored]
    internal string _currency = WalletCurrencies.RegularCurrency;

    [Authored]
    internal UiText _balanceText = null!;

    /// <summary>Shown with the balance.</summary>
    [Authored]
    internal SceneObject _icon = null!;

    /// <summary>Takes the place of the balance while lives are unlimited; null for other currencies.</summary>
    [Authored]
    internal UITimerComponent? _unlimitedTime;

    /// <summary>Shown with <see cref="_unlimitedTime"/>.</summary>
    [Authored]
    internal SceneObject? _unlimitedIcon;

    private IWalletManager? _walletManager;
    private ILocalizationManager? _localizationManager;
    /// <summary>
    /// Set by Init, like the time manager. Reading them is guarded by the balance check in
    /// RefreshBalance, which fails before Init.
    /// </summary>
    private ILivesManager _livesManager = null!;
    private TimeManager _timeManager = null!;

    /// <summary>The part of the store that sells the currency.</summary>
    [Authored]
    public StoreCategory StoreCategory { get; internal set; }

    public IWalletBalance? WalletBalance => _walletManager?.Balance;

    public bool IgnoreVisualTransactions => true;

    /// <summary>
    /// Can be called again: each handler is removed before it is added, so one change never causes
    /// two refreshes.
    /// </summary>
    public void Init(IContext context)
    {
        _walletManager = context.Resolve<IWalletManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _timeManager = context.Resolve<TimeManager>();
        _unlimitedTime?.TimerExpired -= RefreshBalance;
        _unlimitedTime?.TimerExpired += RefreshBalance;
        _walletManager.UnsubscribeToTransactions(this);
        _walletManager.SubscribeToTransactions(this);
        RefreshBalance();
    }

    public void RefreshBalance()
    {
        // Enabling the object may come before Init, when there is no wallet to read yet.
        if (WalletBalance is not { } balance)
            return;

        // A currency without an entry in the balance reads as "0" instead of leaving the old text.
        _balanceText.Text = balance.GetCurrenciesDelta().TryGetValue(_currency, out long amount)
            ? RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(_currency, amount, _localizationManager)
            : "0";
        if (_unlimitedTime is not null)
            ShowUnlimited(_unlimitedTime, _livesManager.IsInfiniteLivesActive);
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

    private void ShowUnlimited(UITimerComponent time, bool isUnlimited)
    {
        _balanceText.SceneObject.SetActive(!isUnlimited);
        _icon.SetActive(!isUnlimited);
        // The icon must be authored wherever the timer is, since only the timer is checked for
        // null.
        _unlimitedIcon!.SetActive(isUnlimited);
        time.SceneObject.SetActive(isUnlimited);
        // Each refresh sets the remaining time again, so a prolonged unlimited period shows its
        // new end.
        if (isUnlimited)
            time.SetupTime(_timeManager, _livesManager.TimeTillInfiniteLivesEnd);
    }
}
