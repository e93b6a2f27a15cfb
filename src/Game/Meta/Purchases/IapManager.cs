using System.Globalization;
using Engine.Devices;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Account;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events.Purchases;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Purchases;

/// <summary>Owns the products, runs one purchase at a time and grants each paid purchase exactly once.</summary>
/// <remarks>
/// The goods and the store's transaction id go into the same save, and the store gets its confirmation only when that save is
/// stored. Until then it delivers the purchase again; a delivery whose id is known is only confirmed. What a server copy that
/// replaces the player lacks is granted again; see <see cref="OwedPurchases"/>.
/// </remarks>
public sealed class IapManager(IAPImplementation store, IapRewardApplier rewardApplier)
    : IContextInitializable, IContextReleasable
{
    private const double RestoreSeconds = 5;

    private static readonly VisualOptionsContainer s_defaultVisualOptions = new(
        isShowFloatingIcons: false, isShowFlyingIcons: false, isShowWalletBarIncrement: true);

    private static readonly VisualOptionsContainer s_purchaseVisualOptions = s_defaultVisualOptions with
    {
        IsShowFlyingIcons = true,
    };

    private readonly ProductCatalog _catalog = new();
    private IPlayerManager _playerManager = null!;
    private IAccountManager? _accountManager;
    private IEventDispatcher _eventDispatcher = null!;
    private TimeManager _timeManager = null!;
    private ILocalizationManager _localization = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IScreensManager _screensManager = null!;
    private GachaManager _gachaManager = null!;
    private OnPurchaseFinished? _onPurchaseCompleted;
    private string _inProgressPurchaseId = "";
    private string _transactionTag = TransactionTag.IAP;
    private string? _purchaseSource;
    private bool _ready;

    public delegate void OnPurchaseFinished(bool success, StoreProduct product);

    public event Action<IConfig>? OnConfigUpdated;

    /// <summary>Raised within every grant, also a late one. What listeners change is saved together with the goods.</summary>
    public event Action<IAPStoreMarketItemConfig>? ProductGranted;

    public bool Ready => _ready && store.IsInitialized();

    public static bool IsDefaultOrNull(IAPStoreMarketItemConfig row) => row.IsNull() || string.IsNullOrEmpty(row.Uid);

    public void InitializeByContext(IContext context)
    {
        if (_ready)
            return;

        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        _localization = context.Resolve<ILocalizationManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _gachaManager = context.Resolve<GachaManager>();
        rewardApplier.InitializeByContext(context);
        _catalog.LoadCache();
        SetupIAPConfig(context.Resolve<IConfig>());
        Subscribe();
        store.Initialize();
        GrantOwedAsync().Forget();
    }

    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        store.Release();
        _onPurchaseCompleted = null;
    }

    public void ReInitialize() => store.Initialize();

    public bool HasPurchaseInProgress() => _inProgressPurchaseId.Length > 0;

    public bool CanPurchase(bool logError)
    {
        if (!Ready && logError)
            QzvDebug.LogError(LogCat.Iap, "Calling CanPurchase, but IAP Manager wasn't initialized yet!");

        return Ready && !HasPurchaseInProgress();
    }

    /// <summary>Returns null for an unknown uid and for a row that is not offered in the store.</summary>
    public ProductData? GetPurchasableItemByConfigId(string? uid) =>
        _catalog.FindRow(uid) is var row && !row.IsNull() ? _catalog.FindProduct(row.GetPlatformId()) : null;

    /// <summary>Returns the reported products of a category in their order, or null for an unknown category.</summary>
    public IReadOnlyList<ProductData>? GetPurchasableItems(string category) => _catalog.FindCategory(category);

    public IReadOnlyDictionary<string, IAPStoreMarketItemConfig> GetPlatformIapConfigs() => _catalog.RowsByStoreId;

    /// <summary>For an unknown uid, logs an error and returns a row that <see cref="IsDefaultOrNull"/>.</summary>
    public IAPStoreMarketItemConfig GetIapConfig(string? uid)
    {
        IAPStoreMarketItemConfig row = _catalog.FindRow(uid);
        if (IsDefaultOrNull(row))
            QzvDebug.LogError(LogCat.Iap, "IAPStoreMarketItemConfig is missing for " + uid);

        return row;
    }

    /// <summary>Opens the store's dialog. The callback comes only if the answer is <c>Success</c>.</summary>
    public StarPurchaseState InitiatePurchase(
        string id, string transactionTag, string? purchaseSource, OnPurchaseFinished? onPurchaseCompleted)
    {
        if (string.IsNullOrEmpty(purchaseSource))
            QzvDebug.LogError(LogCat.Iap, "IAP Manager InitiatePurchase was called with empty purchaseSource");

        if (!Ready)
        {
            ReportFailure(id, IAPResultEvent.FailureReasonIAPNotReady);
            QzvDebug.LogError(LogCat.Iap, "IAP Manager wasn't initialized correctly");
            return StarPurchaseState.NotInitialized;
        }

        if (HasPurchaseInProgress())
        {
            ReportFailure(id, IAPResultEvent.FailureReasonInProgressPurchase);
            QzvDebug.LogError(LogCat.Iap, "Purchase in progress " + _inProgressPurchaseId);
            return StarPurchaseState.InProgress;
        }

        (_transactionTag, _purchaseSource) = (transactionTag, purchaseSource);
        (_inProgressPurchaseId, _onPurchaseCompleted) = (id, onPurchaseCompleted);
        StarPurchaseState state = store.InitiatePurchase(id);
        if (state != StarPurchaseState.Success)
            _inProgressPurchaseId = "";

        if (state == StarPurchaseState.NoInternet)
            ReportFailure(id, IAPResultEvent.FailureReasonNoNetwork);
        else if (state == StarPurchaseState.CantStartPurchase)
            ReportFailure(id, IAPResultEvent.FailureReasonUnknown);

        return state;
    }

    /// <summary>Returns whether this call restored something. Restored purchases arrive like any other.</summary>
    public async Task<bool> RestorePurchasesAsync()
    {
        ActivityDimmer.Show();
        if (AppDefinesConverter.EngineIos && !AppDefinesConverter.EngineEditor)
        {
            var answer = new TaskCompletionSource<bool>();
            store.RestoreTransactions(restored => answer.TrySetResult(restored));
            if (await answer.Task)
                await Frames.Delay(RestoreSeconds, unscaled: true);
            else
                QzvDebug.LogError(LogCat.Iap, "Restore Failed");
        }

        ActivityDimmer.Hide();
        return AppDefinesConverter.EngineEditor;
    }

    internal static void ReportFailure(string id, string reason) =>
        Analytics.LogEvent(new IAPResultEvent(IAPResultEvent.StatusFail, id, reason));

    private static void OnInitializeFailed(string reason, string message) =>
        QzvDebug.LogErrorFormat(LogCat.Iap, "OnInitializeFailed {0} error:{1}", reason, message);

    private void Subscribe()
    {
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupIAPConfigs;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _accountManager!.ProfileUpdated += OnProfileUpdated;
        store.OnPurchaseProcessedEvent += OnPurchaseProcessed;
        store.OnPurchaseFailedEvent += OnPurchaseFailed;
        store.OnInitializedEvent += OnInitialized;
        store.OnInitializeFailedEvent += OnInitializeFailed;
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupIAPConfigs;
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        _accountManager?.ProfileUpdated -= OnProfileUpdated;
        store.OnPurchaseProcessedEvent -= OnPurchaseProcessed;
        store.OnPurchaseFailedEvent -= OnPurchaseFailed;
        store.OnInitializedEvent -= OnInitialized;
        store.OnInitializeFailedEvent -= OnInitializeFailed;
    }

    private void SetupIAPConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Contains(typeof(IAPStoreMarketItemConfig)) == false)
            return;

        SetupIAPConfig(config);
        store.Initialize();
    }

    private void SetupIAPConfig(IConfig config)
    {
        _catalog.Configure(config, _localization, store);
        OnConfigUpdated?.Invoke(config);
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        if (isReachable)
            ReInitialize();
    }

    private void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        _catalog.Report(products);
        CrashLoggerService.Log("IAP Manager Initialized");
        _ready = true;
    }

    private void OnProfileUpdated(IPlayer player) => GrantOwedAsync().Forget();

    /// <summary>Grants what was bought before a server copy took over. Analytics and the team have heard of it already.</summary>
    private async Task GrantOwedAsync()
    {
        await WaitForServices();
        bool hasGranted = false;
        PBPlayer player = _playerManager.Player!.PlayerDO;
        foreach (PBIAPRecord purchase in OwedPurchases.Of(player))
        {
            if (_catalog.FindRow(purchase.Uid) is var row && IsDefaultOrNull(row))
                continue;

            player.IAPHistory!.Remove(purchase);
            _playerManager.RecordIap(row, purchase.TransactionId);
            Reward(row, isAwaited: false);
            hasGranted = true;
        }

        if (!hasGranted)
            return;

        // The store delivers once more what it could not have confirmed while the copy waited.
        _playerManager.MarkDirty(force: true);
        store.Initialize();
    }

    private void OnPurchaseProcessed(StoreProduct product) => DeliverAsync(product).Forget();

    private async Task DeliverAsync(StoreProduct product)
    {
        await WaitForServices();

        // Another player's purchase waits until that player is back.
        if (product.Customer is { } customer && customer != MultiDevice.Mark(MultiDevice.GetUserId()))
            return;

        if (_playerManager.Player!.HasIAPTransaction(product.TransactionId))
        {
            await ConfirmWhenSavedAsync(product);
            return;
        }

        Analytics.LogEvent(new IAPNativeDialogCallBackReceivedEvent(IAPResultEvent.StatusSuccess, product.StoreId));
        bool isAwaited = product.Id == _inProgressPurchaseId;
        bool hasRow = _catalog.RowsByStoreId.TryGetValue(product.StoreId, out IAPStoreMarketItemConfig row);
        if (hasRow)
        {
            Grant(product, row, isAwaited);
            ConfirmWhenSavedAsync(product).Forget();
        }
        else
        {
            QzvDebug.LogError(LogCat.Iap, $"The purchased product {product.StoreId} has no row and stays unconfirmed");
            ReportFailure(product.StoreId, IAPResultEvent.FailureReasonConfigProblem);
        }

        if (isAwaited)
            EndPurchase(hasRow, product);

        if (!hasRow)
            return;

        IapPurchasedEvent message = _eventDispatcher.GetMessage<IapPurchasedEvent>();
        message.Set(new IapPurchaseData(product, Success: true, row.PriceUsd));
        _eventDispatcher.TriggerEvent(message);
    }

    /// <summary>With the first screen, all services that take part in a grant are up, and follow the present player.</summary>
    private Task WaitForServices() =>
        Frames.Until(() => _screensManager.GetCurrentController() is not null && _playerManager.Player is not null);

    private void Grant(StoreProduct product, IAPStoreMarketItemConfig row, bool isAwaited)
    {
        Analytics.LogIapCurrency(new IAPPurchaseEvent(
            product, row.PriceUsd, product.Price, row.Uid, product.StoreId, row.Category, amount: 1, product.CurrencyCode,
            _purchaseSource, retries: 0));
        _playerManager.RecordIap(row, product.TransactionId);
        Analytics.SetUserProperty(
            AnalyticUserProperties.LastPurchaseDate,
            _timeManager.GetCurrentDateTime().ToString("MMMM dd, yyyy", CultureInfo.InvariantCulture));
        Analytics.LogEvent(new IAPResultEvent(IAPResultEvent.StatusSuccess, product.StoreId));
        Reward(row, isAwaited);
    }

    /// <param name="row">The product.</param>
    /// <param name="isAwaited">False for a late delivery, which no flow will fly to the counters.</param>
    private void Reward(IAPStoreMarketItemConfig row, bool isAwaited)
    {
        if (isAwaited)
        {
            rewardApplier.AssignIapReward(row, s_purchaseVisualOptions, _transactionTag);
        }
        else
        {
            rewardApplier.AssignIapReward(row, s_defaultVisualOptions, TransactionTag.IAP);
            _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.IAP);
        }

        // An endless treasure leads on to its next step, not to the bonus wheel.
        if (row.Category != CurrencyFlow.IAP.EndlessTreasureConfigString)
            _gachaManager.EarnBonusSpin();

        ProductGranted?.Invoke(row);
    }

    private async Task ConfirmWhenSavedAsync(StoreProduct product)
    {
        bool isSwitchingAccounts = ServerDataSync.IsSwitchingAccounts;
        bool isStored = (await _playerManager.TryToSave(force: true)).IsStored;
        if (isSwitchingAccounts)
        {
            // The goods have gone into the game of the player who leaves. The buyer's own game gets them when it has come.
            await Frames.Until(static () => !ServerDataSync.IsSwitchingAccounts);
            await DeliverAsync(product);
        }
        else if (isStored)
        {
            store.ConfirmPendingPurchase(product);
        }
    }

    private void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason)
    {
        if (reason != PurchaseFailure.UserCancelled)
            QzvDebug.LogErrorFormat(LogCat.Iap, "Purchase failed: {0}\nReason: {1}", product.Id, reason);

        EndPurchase(success: false, product);
        Analytics.LogEvent(new IAPNativeDialogCallBackReceivedEvent(IAPResultEvent.StatusFail, product.StoreId, $"{reason}"));
        ReportFailure(product.StoreId, $"{reason}");
    }

    private void EndPurchase(bool success, StoreProduct product)
    {
        ActivityDimmer.Hide();
        OnPurchaseFinished? completed = _onPurchaseCompleted;
        (_inProgressPurchaseId, _onPurchaseCompleted) = ("", null);
        completed?.Invoke(success, product);
    }
}
