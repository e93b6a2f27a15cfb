/*
 * Shows the player's regular currency in the top bar and turns a tap on the plus button into the
 * store or a callback lent to the widget. Init has to run first, since a refresh reads the
 * managers it resolves. Transactions, shows and both ends of a temporary show lead to
 * RefreshBalance, which sets text, position and width together. HideBalance and ShowBalance take
 * the body away and bring it back around a counter animation.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>The coin counter, which leads to the store.</summary>
public sealed class WalletTopBarWidget : TopBarWidget, IWalletTransactionObserver
{
    [Authored]
    internal UiButton _plusButton = null!;

    [Authored]
    internal UiText _currencyNumber = null!;

    /// <summary>The balance, which makes way for the counter animation.</summary>
    [Authored]
    internal SceneObject _bodyHolder = null!;

    [Authored]
    internal NotifierWidget _storeNotifier = null!;

    /// <summary>Hidden while the widget is above the modals or its balance is hidden.</summary>
    [Authored]
    internal SceneObject[] _dynamicObjects = [];

    /// <summary>Gives the widget's horizontal place on level screens.</summary>
    [Authored]
    internal UiRect _match3ScreenRoot = null!;

    [Authored]
    internal UiRect _root = null!;

    [Authored]
    internal UiRect _resizableRect = null!;

    [Authored]
    internal float _defaultSize;

    /// <summary>The width on level screens, by the number of characters of the balance.</summary>
    [Authored]
    internal Curve _sizeByValueLength = Curve.Straight;

    [Authored]
    internal BalanceIncrementAnimation _balanceIncrementAnimation = null!;

    /// <summary>
    /// The horizontal place outside level screens; on them _match3ScreenRoot gives it.
    /// </summary>
    [Authored]
    internal float _defaultPosition;

    /// <summary>
    /// Stays null until Init, so OnDestroyed can run on a widget that was never initialised.
    /// </summary>
    private IWalletManager? _walletManager;
    private IModalsBuilder _modalsBuilder = null!;
    private GameNotificationManager _notificationManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private IUIWalletManager _uiWalletManager = null!;

    public bool IgnoreVisualTransactions => true;

    public override void Init(IContext context)
    {
        base.Init(context);
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _walletManager = context.Resolve<IWalletManager>();
        _storeNotifier.Init(_notificationManager.GetNotifierByType(NotifierType.Store));
        // Removing the widget before adding it lets Init run again without leaning on how the
        // manager treats a second subscription.
        _walletManager.UnsubscribeToTransactions(this);
        _walletManager.SubscribeToTransactions(this);
        RefreshBalance();
        _plusButton.ReplaceOnClick(OpenIAPStoreRegular);
    }

    public void TransactionMade(Transaction transaction) => RefreshBalance();

    public override void ShowBalance()
    {
        // The text is renewed while the body is still inactive, so the number from before the
        // animation does not reappear.
        RefreshBalance();
        _bodyHolder.SetActive(true);
        _dynamicObjects.Enable(true);
    }

    public override void HideBalance()
    {
        _bodyHolder.SetActive(false);
        _dynamicObjects.Enable(false);
    }

    protected override void OnShow()
    {
        RefreshBalance();
        _dynamicObjects.Enable(true);
    }

    protected override void OnTemporaryShow()
    {
        base.OnTemporaryShow();
        RefreshBalance();
        _dynamicObjects.Enable(false);
    }

    protected override void OnTemporaryHide()
    {
        base.OnTemporaryHide();
        RefreshBalance();
        // If a counter animation has hidden the body, these objects stay hidden with it until
        // ShowBalance enables both.
        _dynamicObjects.Enable(_bodyHolder.ActiveSelf);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _walletManager?.UnsubscribeToTransactions(this);
    }

    private void RefreshBalance()
    {
        bool isOnLevel = IsOnLevelScreen;
        // TopBarController hands this same figure to the counter animation, so the text and the
        // count-up agree.
        long coins = _uiWalletManager.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency);
        _currencyNumber.Text = isOnLevel
            ? coins.ToString(CultureInfo.InvariantCulture)
            : RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(
                WalletCurrencies.RegularCurrency, coins, _localizationManager);

        float x = isOnLevel ? _match3ScreenRoot.AnchoredPosition.X : _defaultPosition;
        // Needs the text set above: on a level screen 12500 coins give "12500", so the curve is
        // read at 5.
        float width = isOnLevel ? _sizeByValueLength.At(_currencyNumber.Text.Length) : _defaultSize;
        _root.AnchoredPosition = _root.AnchoredPosition with { X = x };
        _resizableRect.SizeDelta = _resizableRect.SizeDelta with { X = width };
        // The animation gets the same choice of format, so its numbers look like the text they
        // replace.
        _balanceIncrementAnimation.SetUnitPrefixFormat(!isOnLevel);
    }

    private void OpenIAPStoreRegular() =>
        TriggerClickAction(new InterruptionData { Action = OpenStore, ModalsFilter = [ModalsType.Store] });

    private void OpenStore()
    {
        // While coins land on the map the counter is temporarily shown too, but no modal lies below it.
        if (TemporaryShown && ModalsManager.IsShowingAModal(includingQueue: false))
        {
            // Without a callback the tap does nothing, because the method returns either way and
            // the store does not open over the modal.
            TemporaryCallback?.Invoke();
            return;
        }

        StoreModalController store = _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        PurchasePath.Start("wallet_hud");
        StoreModalHelper.ShowBasedOnNotifications(store, _notificationManager, StoreCategory.Regular);
        // Reached only when the store opens; a tap that went to the temporary callback is not
        // logged here.
        HudTaps.Log(
            "plus_button_regular", notifierStatus: _notificationManager.GetNotifierByType(NotifierType.Store).GetStatus());
    }
}
