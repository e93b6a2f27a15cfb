/*
 * Sells one booster pack for coins on behalf of a caller. SetupBooster comes before showing,
 * because it stores the callbacks and picks the pack that OnShow passes to the view; it reads
 * _config, so the context must be initialized by then. The view calls back into TryToPurchase,
 * which either completes the sale, reports it and hides the modal, or opens the store. When the
 * store closes, the modal is shown again with the same setup, since the fields keep their values.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sells the smallest pack of a booster for coins.</summary>
public sealed class OutOfMovesBoosterOfferController
    : BaseModalsController<IOutOfMovesBoosterOfferViewPresenter>, IOutOfMovesBoosterOfferController
{
    /// <summary>How long the coin counter stays visible after a purchase, in seconds.</summary>
    private const float ShowCoinsWidgetTime = 4.5f;

    private const float DelayBeforeShowCoinsWidget = 2;

    private IConfig _config = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILocationManager _locationManager = null!;
    private IPlayerManager _playerManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IWalletManager _walletManager = null!;
    private int _extraMoves;
    /// <summary>
    /// Invoked only from OnCloseClickedHandler. A purchase and the way to the store call HideModal
    /// without it.
    /// </summary>
    private Action? _onCancel;
    private Action? _onPurchase;
    private Stage _paletteStage;
    private string _purchasePath = "";
    /// <summary>
    /// Null if the booster has no config row or no pack. The view then shows no item, and
    /// TryToPurchase does nothing.
    /// </summary>
    private IAPStoreVirtualItemPackDescription? _virtualItemPack;
    private IAPStoreVirtualItemPackConfig _virtualItemPacksConfig;

    /// <summary>Names what is sold, for analytics.</summary>
    private string Family => _virtualItemPacksConfig.ItemUid + (_extraMoves >= 1 ? CurrencyFlow.IGP.ExtraMoves : "");

    /// <summary>
    /// Looks up the pack at once, so a later config update does not change what this offer sells.
    /// An extraMoves below 1 means that the booster comes alone.
    /// </summary>
    public void SetupBooster(
        string boosterUid, Action? onPurchase, Action? onCancel, Stage paletteStage, int extraMoves, string purchasePath)
    {
        _onPurchase = onPurchase;
        _onCancel = onCancel;
        _paletteStage = paletteStage;
        _extraMoves = extraMoves;
        _purchasePath = purchasePath;
        FindBoosterPack(boosterUid);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _config = context.Resolve<IConfig>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _locationManager = context.Resolve<ILocationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _walletManager = context.Resolve<IWalletManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_virtualItemPacksConfig, _virtualItemPack, _paletteStage, TryToPurchase);
        View.SetupAdditionalMoves(_extraMoves);
        // The modal can be shown repeatedly, for example after the store. Removing the handler
        // first keeps it attached once, so a single tap does not cancel twice.
        View.OnCloseClicked -= OnCloseClickedHandler;
        View.OnCloseClicked += OnCloseClickedHandler;
        _eventDispatcher.ShowCoins(0);
        _eventDispatcher.ShowCoins(DelayBeforeShowCoinsWidget);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (View is not null)
            View.OnCloseClicked -= OnCloseClickedHandler;
    }

    protected override void PlayOpenningSound()
    {
        // The caller plays a suitable sound.
    }

    private void FindBoosterPack(string boosterUid)
    {
        _virtualItemPack = null;
        // If no row matches, or the config is absent, FirstOrDefault yields a default row, which
        // IsNull detects below.
        _virtualItemPacksConfig = (_config.Get<IAPStoreVirtualItemPackConfig>()?.Values ?? [])
            .FirstOrDefault(row => row.ItemUid == boosterUid);
        if (_virtualItemPacksConfig.IsNull())
        {
            QzvDebug.LogError(LogCat.General, "Missing config for: " + boosterUid);
            return;
        }

        for (int i = 0; i < _virtualItemPacksConfig.PacksFbLength; i++)
        {
            // The comparison is negated because comparing with a null amount gives false, which
            // lets the first pack in. With amounts 5, 3 and 3, the 5 is taken first, the first 3
            // replaces it, and the second 3 is passed over as not smaller.
            if (_virtualItemPacksConfig.PacksFb(i) is { } pack && !(pack.Amount >= _virtualItemPack?.Amount))
                _virtualItemPack = pack;
        }
    }

    private void TryToPurchase()
    {
        // Both a pack and a price are needed; without either the tap has no effect.
        if (_virtualItemPack is not { Price: { } price } pack)
            return;

        // The level is only recorded for analytics. Outside a level, the highest passed one stands
        // in for it.
        string level = _playerManager.CurrentLevel?.LevelUid
            ?? _locationManager.MainProgressionLocation.GetHighestPassedLevelUid();
        Transaction transaction = new Transaction()
            .Spend(price.ToAmounts())
            .Earn(_virtualItemPacksConfig.ItemUid!, pack.Amount)
            .SetAnalyticsData(CurrencyFlow.IGP.Name, Family, level)
            .AddTag(TransactionTag.OutOfMoves);
        // A refused transaction leads to the store, and neither callback runs.
        if (!_walletManager.TransactionController.TryToMakeTransaction(transaction))
        {
            ShowStore();
            return;
        }

        // The caller is told only after the transaction has succeeded, and before this modal
        // hides.
        _onPurchase?.Invoke();
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.OutOfMoves);
        _eventDispatcher.HideCoins(ShowCoinsWidgetTime);
        HideModal();
    }

    private void ShowStore()
    {
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(() => ShowModal(ShowMode.Delayed), invokeOnPurchaseFlowFinish: true);
        // The path starts with the caller's part and ends with what was on sale here, so it must
        // be set anew for each visit to the store.
        PurchasePath.Start(_purchasePath);
        PurchasePath.Append(Family);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        _eventDispatcher.HideCoins(ShowCoinsWidgetTime);
        HideModal();
    }

    private void OnCloseClickedHandler()
    {
        _eventDispatcher.HideCoins(0);
        _onCancel?.Invoke();
    }
}
