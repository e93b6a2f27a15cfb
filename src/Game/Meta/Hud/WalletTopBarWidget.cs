/*
 * Shows the coin balance in the top bar and opens the store on request. Enabling the widget writes
 * the balance at once, while the wallet's event counts up or down to it from the number last
 * shown. Both paths write through ShowCoins, which keeps _shownCoins equal to the number on
 * screen.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud;

/// <summary>The player's coins.</summary>
public sealed class WalletTopBarWidget : ContextedUiBehaviour
{
    private const double CountSeconds = 0.6;

    [Authored]
    internal UiText _currencyNumber = null!;

    private IModalsBuilder _modalsBuilder = null!;
    private IUIWalletManager? _uiWalletManager;
    /// <summary>
    /// The number last written to the text, from which the next count starts.
    /// </summary>
    private long _shownCoins;

    public void OpenStore()
    {
        var store = _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(closeAction: null, invokeOnPurchaseFlowFinish: false);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        // A scene without a player has no coins to show.
        _uiWalletManager = context.Resolve<IUIWalletManager?>(allowNull: true);
        // Without a wallet manager the widget stays unsubscribed, and OnEnabled leaves the text
        // alone.
        if (_uiWalletManager is null)
            return;

        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _uiWalletManager.CurrenciesVisualizationEndedEvent += CountToBalance;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        base.UnInitWithContextInternal(context);
        if (_uiWalletManager is { } manager)
            manager.CurrenciesVisualizationEndedEvent -= CountToBalance;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // This also catches up with changes that CountToBalance skipped while the widget was
        // inactive.
        if (_uiWalletManager is { } manager)
            ShowCoins(manager.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency));
    }

    private void CountToBalance()
    {
        long from = _shownCoins;
        // The manager cannot be null here, because only its own event leads to this method.
        long to = _uiWalletManager!.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency);
        // The start is held in a local, since ShowCoins overwrites _shownCoins at each step. From
        // 100 to 250, a share of 0.5 shows 100 + 75 = 175, and a share of 1 shows exactly 250.
        if (ActiveAndEnabled && from != to)
            Tweens.Value(0, 1, CountSeconds, share => ShowCoins(from + (long)((to - from) * share)), this);
    }

    private void ShowCoins(long coins)
    {
        _shownCoins = coins;
        _currencyNumber.Text = RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(
            WalletCurrencies.RegularCurrency, coins, localization: null);
    }
}
