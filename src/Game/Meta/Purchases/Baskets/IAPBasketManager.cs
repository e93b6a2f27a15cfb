/*
 * Owns the list of baskets and runs their two flows, buying and claiming. BuyBasket shows the
 * offer and hands the purchase to IapPurchaseProcessor, but the basket itself starts in
 * StartBasketOf, when IapManager reports the product as granted. ClaimBasket writes the claim and
 * pays the wallet before it shows anything, and Present does the visible part afterwards. Both
 * flows share the basket modal and lead to the store unless the caller chooses otherwise. Purchase
 * and claim times live in the player's save, so RefreshAll has to follow a change to them for the
 * states and the badge to match.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Sells the baskets, pays their daily rewards and counts the claimable ones for the store's badge.</summary>
public sealed class IAPBasketManager : IContextInitializable, IContextReleasable
{
    private const string PurchaseStep = "basket";

    private readonly Random _random = new(RandomSeeds.Next());
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    /// <summary>
    /// Null until InitializeByContext has run, which lets ReleaseByContext be called earlier
    /// without effect.
    /// </summary>
    private IapManager? _iapManager;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager _modalsManager = null!;
    private IapPurchaseProcessor _iapPurchaseProcessor = null!;
    private GameNotificationManager _notificationManager = null!;
    private List<IAPBasket> _orderedBaskets = [];

    /// <summary>Raised after a daily reward was collected.</summary>
    public event Action<IAPBasket>? BasketClaimed;

    private BasketController Modal => _modalsBuilder.CreateModalView<BasketController>(ModalsType.Basket)!;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
        _iapManager = context.Resolve<IapManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        var config = context.Resolve<IConfig>();
        if (config.Get<IAPBasketConfig>() is not { } rows)
        {
            QzvDebug.LogError(LogCat.Iap, "IAPBasketConfig  is null, baskets will not be available");
            return;
        }

        // A repeated initialisation would otherwise leave the old baskets listening for config
        // updates and handle each grant twice. On a first run the list is empty and there is no
        // handler to remove.
        ReleaseByContext(context);
        _orderedBaskets =
        [
            .. rows.Keys.Select(uid => new IAPBasket(config, uid, _playerManager, _timeManager))
                .OrderBy(static basket => basket.Order),
        ];
        _iapManager.ProductGranted += StartBasketOf;
    }

    public void ReleaseByContext(IContext context)
    {
        _iapManager?.ProductGranted -= StartBasketOf;
        _orderedBaskets.ForEach(static basket => basket.Release());
    }

    public IReadOnlyList<IAPBasket> GetBaskets() => _orderedBaskets;

    /// <summary>Logs an error and returns null for an unknown uid.</summary>
    public IAPBasket? GetBasket(string? uid)
    {
        IAPBasket? found = _orderedBaskets.Find(basket => basket.Uid == uid);
        if (found is null)
            QzvDebug.LogError(LogCat.Iap, "Couldn't find basket " + uid);

        return found;
    }

    /// <summary>
    /// Recomputes each state before counting, because the badge depends on the current day. One
    /// ready, one claimed and one unbought basket give a count of 1.
    /// </summary>
    public void RefreshAll()
    {
        _orderedBaskets.ForEach(static basket => basket.RefreshState());
        _notificationManager.GetBasketNotifier().SetNotifier(
            _orderedBaskets.Count(static basket => basket.State == BasketState.ReadyToClaim), BaseNotifier.NoReward);
    }

    /// <summary>Opens the basket's offer.</summary>
    /// <param name="showStoreOnHide">Opens the store if the player declines.</param>
    public void BuyBasket(IAPBasket basket, bool showStoreOnHide, ShowMode showMode)
    {
        if (!Expect(basket, BasketState.NotPurchased))
            return;

        if (_iapManager!.GetPurchasableItemByConfigId(basket.MarketItemUid) is not { } product)
        {
            QzvDebug.LogError(LogCat.Iap, $"Couldn't find product {basket.MarketItemUid} for basket {basket.Uid}");
            return;
        }

        // Tells a declined offer from an accepted one when the modal closes.
        bool isPurchaseStarted = false;
        Modal.SetupInfo(basket, product.LocalizedPriceString, Buy, Close);
        Modal.ShowModal(showMode);

        void Buy()
        {
            // Set before the modal is hidden, so that Close does not open the store as if the
            // player had declined. After a purchase attempt the callbacks in Purchase open it.
            isPurchaseStarted = true;
            Purchase(basket, product);
            Modal.Hide();
        }

        void Close()
        {
            if (showStoreOnHide && !isPurchaseStarted)
                OpenStoreModal();
        }
    }

    /// <summary>Books today's reward and shows it. Neither midnight nor a closed window costs the player that day.</summary>
    /// <param name="onClose">Runs afterwards; null opens the store.</param>
    public void ClaimBasket(IAPBasket basket, Action? onClose)
    {
        RefreshAll();
        // A wrong state is logged by Expect, while a basket modal already showing or queued drops
        // the claim silently. Nothing has been booked at this point, so the reward stays
        // claimable.
        if (!Expect(basket, BasketState.ReadyToClaim) || _modalsManager.IsShowingOrQueued(ModalsType.Basket))
            return;

        // A new dictionary, so that adding the extra below does not change the one the basket
        // returned. A missing reward becomes an empty one.
        Dictionary<string, int> earned = new(basket.Reward ?? []);
        KeyValuePair<string, int>? special = null;
        if (basket.RandomizedReward is { Count: > 0 } extras)
        {
            // Next returns an index from 0 to Count - 1, so each entry is equally likely.
            KeyValuePair<string, int> extra = extras.ElementAt(_random.Next(extras.Count));
            // Adds to an amount of the same kind or starts from 0: 100 coins a day and an extra of
            // 50 coins earn 150, while an extra of another kind gets its own entry.
            earned[extra.Key] = earned.GetValueOrDefault(extra.Key) + extra.Value;
            special = extra;
        }

        Transaction transaction = new Transaction { IsBlockingModalsDisplay = false }
            .AddTag(TransactionTag.Basket)
            .SetAnalyticsData(CurrencyFlow.VipBasket.Name, basket.Uid, $"day_{basket.GetNumberOfPassedDays()}")
            .Earn(earned);
        // The claim and the payment are both made before the save is marked dirty, so one forced
        // save covers them. Moving them into Present would make the reward depend on the modal
        // being closed.
        RegisterAsClaimed(basket.Uid);
        _walletManager.TransactionController.MakeTransaction(transaction);
        _playerManager.MarkDirty(force: true);
        // The extra is passed separately only for display; its amount is already part of the
        // transaction.
        Modal.SetupReward(basket, special, () => Present(basket, onClose));
        Modal.ShowModal(ShowMode.Delayed);
    }

    /// <summary>
    /// Changes only the saved times. The basket's State stays as it was until a refresh, which is
    /// why the callers run RefreshAll next.
    /// </summary>
    public void RegisterAsPurchased(string uid)
    {
        PBBasketData saved = _playerManager.Player!.BasketData;
        saved.LastPurchaseTimestamp![uid] = _timeManager.CurrentTimeStamp();

        // The first reward is due at once, even if the basket before this one has paid today.
        saved.LastClaimTimestamp!.Remove(uid);
    }

    /// <summary>
    /// Stores the exact time, not a day index; IAPBasket reduces it to a day when it refreshes its
    /// state.
    /// </summary>
    public void RegisterAsClaimed(string uid) =>
        _playerManager.Player!.BasketData.LastClaimTimestamp![uid] = _timeManager.CurrentTimeStamp();

    /// <summary>Starts a basket that the back office granted. Returns false if it is unknown or runs already.</summary>
    public bool ActivateBasketFromBackend(string uid)
    {
        if (GetBasket(uid) is not { } basket)
        {
            QzvDebug.LogError(LogCat.General, "VIP Basket Backoffice activation failed. Couldnt find basketUid " + uid);
            return false;
        }

        basket.RefreshState();
        // Starting a running basket again would overwrite its purchase time and restart its
        // period. A basket claimed on its last day already counts as NotPurchased and may start.
        if (basket.State != BasketState.NotPurchased)
            return false;

        RegisterAsPurchased(uid);
        RefreshAll();
        return true;
    }

    /// <summary>
    /// Refreshes before comparing, so that an action is judged by the current day and not by the
    /// state last drawn.
    /// </summary>
    private static bool Expect(IAPBasket basket, BasketState state)
    {
        basket.RefreshState();
        if (basket.State != state)
            QzvDebug.LogError(LogCat.Iap, $"Expected {state} state of {basket.Uid}");

        return basket.State == state;
    }

    /// <summary>
    /// Success and failure both end in the store. Neither callback starts the basket: that waits
    /// for ProductGranted, so a grant arriving outside this flow starts its basket too.
    /// </summary>
    private void Purchase(IAPBasket basket, ProductData product) =>
        _iapPurchaseProcessor.Purchase(basket.MarketItemUid, new IapPurchaseParams
        {
            PurchaseSource = PurchaseStep,
            ShowGenericRewardScreen = false,
            PurchaseSuccessViewPrefab = Templates.Get(SuccessBasketTemplate.Name),
            FlowCompletedCallback = OpenStoreModal,
            FlowFailedCallback = () =>
            {
                QzvDebug.LogWarning(LogCat.Iap, $"Couldn't purchase product {product.ID} for basket {basket.Uid}");
                OpenStoreModal();
            },
        });

    private void StartBasketOf(IAPStoreMarketItemConfig product)
    {
        // Grants arrive for other products as well, and those that match no basket are ignored.
        if (_orderedBaskets.Find(basket => basket.MarketItemUid == product.Uid) is not { } bought)
            return;

        RegisterAsPurchased(bought.Uid);
        RefreshAll();
    }

    private void Present(IAPBasket basket, Action? onClose)
    {
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Basket);
        AudioProxy.PlaySound("CollectReward");
        // Comes before the event, so that subscribers find the states and the badge up to date.
        RefreshAll();
        BasketClaimed?.Invoke(basket);
        (onClose ?? OpenStoreModal)();
    }

    /// <summary>
    /// Extends the purchase path first, so that a purchase made from this store visit is recorded
    /// as coming through a basket.
    /// </summary>
    private void OpenStoreModal()
    {
        PurchasePath.Append(PurchaseStep);
        _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!.Show(StoreCategory.Featured, ShowMode.Delayed);
    }
}
