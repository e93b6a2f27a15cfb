using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Shows the player's coins above a modal for as long as that asks for it.</summary>
public sealed class WalletTopBarWidget : ContextedUiBehaviour
{
    private const double CountSeconds = 0.6;

    [Authored]
    internal SceneObject _bodyHolder = null!;

    [Authored]
    internal UiText _currencyNumber = null!;

    private IEventDispatcher? _eventDispatcher;
    private IModalsBuilder _modalsBuilder = null!;
    private IScreensManager _screensManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private long _shownCoins;
    private Tween? _pendingChange;

    public void OpenStore()
    {
        var store = _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(closeAction: null, invokeOnPurchaseFlowFinish: false);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LazyInit();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        // A scene without a player has no coins to show.
        if (context.Resolve<IUIWalletManager?>(allowNull: true) is not { } uiWalletManager)
            return;

        _uiWalletManager = uiWalletManager;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _screensManager = context.Resolve<IScreensManager>();
        _eventDispatcher.AddListener<TopBarController.ChangeTemporaryVisibilityEvent>(ChangeTemporaryVisibility);
        _screensManager.NextScreenPreShown += OnNextScreen;
        _uiWalletManager.CurrenciesVisualizationEndedEvent += CountToBalance;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        base.UnInitWithContextInternal(context);
        if (_eventDispatcher is null)
            return;

        _eventDispatcher.RemoveListener<TopBarController.ChangeTemporaryVisibilityEvent>(ChangeTemporaryVisibility);
        _screensManager.NextScreenPreShown -= OnNextScreen;
        _uiWalletManager.CurrenciesVisualizationEndedEvent -= CountToBalance;
    }

    private void ChangeTemporaryVisibility(TopBarController.ChangeTemporaryVisibilityEvent message)
    {
        if (!message.Widgets.HasFlag(TopBarController.Widgets.Coins))
            return;

        // Whatever waits happens now, so that changes keep their order.
        _pendingChange?.Finish();
        bool isVisible = message.Visible;
        _pendingChange = Tweens.Delay(message.Delay, () => SetCoinsVisible(isVisible), this);
    }

    private void SetCoinsVisible(bool isVisible)
    {
        if (isVisible && !_bodyHolder.ActiveSelf)
            ShowCoins(_uiWalletManager.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency));

        _bodyHolder.SetActive(isVisible);
    }

    private void CountToBalance()
    {
        long from = _shownCoins;
        long to = _uiWalletManager.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency);
        if (_bodyHolder.ActiveInHierarchy && from != to)
            Tweens.Value(0, 1, CountSeconds, share => ShowCoins(from + (long)((to - from) * share)), this);
    }

    private void ShowCoins(long coins)
    {
        _shownCoins = coins;
        _currencyNumber.Text = coins.ToCurrencyPrefix();
    }

    private void OnNextScreen(ScreenType screen, IScreensController? controller)
    {
        _pendingChange?.Stop();
        _bodyHolder.SetActive(false);
    }
}
