/*
 * Fills a modal's banner carousel and carries taps on the banners to the modal's callbacks or into
 * a purchase. FillContainerWithBanners joins a built-in banner with those of active promotions and
 * remembers the container, which click analytics and RemoveEndedBanners use later.
 * DoBasketPurchase shows an offer first and then goes through DoBannerPurchase, which reports
 * start and result to the modal. The modal's callbacks are read when they are invoked, so one
 * replaced during a purchase no longer runs.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Connectivity;
using Tilewind.Levels.Boosters;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Chooses the banners under the out-of-moves and out-of-lives modals, and runs the purchases that they start.</summary>
/// <remarks>
/// A modal sets its callbacks whenever it shows, to make way for a purchase and come back after it. The banner of a promotion that
/// ends leaves an open carousel.
/// </remarks>
public class BannerManager : IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Both the key of the banner's prefab in BannersConfig and the uid in its click event, so a
    /// change here must be matched in the config. The same holds for the uid below.
    /// </summary>
    public const string GachaBannerUid = "out_of_moves_gacha";
    public const string AskForLifeBannerUid = "ask_for_lives";

    private const string PurchaseSource = "promotion_banner";

    /// <summary>The boosters whose changed counts must be reported to the level's booster bar.</summary>
    private static readonly string[] s_levelBoosters =
        [InventoryBoosters.ShovelBooster, InventoryBoosters.VerticalBooster, InventoryBoosters.HorizontalBooster];

    private PromotionManager _promotionManager = null!;
    private ISocialManager _socialManager = null!;
    private IapManager _iapManager = null!;
    private IapPurchaseProcessor _iapPurchaseProcessor = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IModalsBuilder _modalsBuilder = null!;
    /// <summary>
    /// While this is null no built-in banner is made, and a carousel holds promotions only.
    /// </summary>
    private BannersConfig? _bannersConfig;
    /// <summary>
    /// The container of the latest fill. It stays set after its modal hides, until another fill or
    /// the release.
    /// </summary>
    private IBannerContainer? _cachedBannerContainer;
    private Action? _outOfMovesGachaCallback;
    private Action? _purchaseFlowStartedCallback;
    private Action? _askForLivesCallback;
    /// <summary>
    /// One callback for each outcome: true after a completed flow, false after a failed purchase or
    /// a basket closed without buying.
    /// </summary>
    private Action<bool>? _purchaseFlowCompletedCallback;

    public virtual void InitializeByContext(IContext context)
    {
        _promotionManager = context.Resolve<PromotionManager>();
        _socialManager = context.Resolve<ISocialManager>();
        _iapManager = context.Resolve<IapManager>();
        _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _bannersConfig = context.Resolve<GenericResourceProvider>().GetPreloaded<BannersConfig>(GenericResKeys.BannersConfig);
        _promotionManager.PromotionsRefreshed += RemoveEndedBanners;
    }

    public void ReleaseByContext(IContext context)
    {
        // Must mirror the subscription in InitializeByContext, or refreshes would still reach the
        // manager after its release.
        _promotionManager.PromotionsRefreshed -= RemoveEndedBanners;
        _cachedBannerContainer = null;
        (_outOfMovesGachaCallback, _askForLivesCallback, _purchaseFlowStartedCallback, _purchaseFlowCompletedCallback) =
            (null, null, null, null);
    }

    /// <summary>Gives a carousel its built-in banner and, while the game is online, those of the active promotions.</summary>
    public virtual void FillContainerWithBanners(IBannerContainer bannerContainer)
    {
        _cachedBannerContainer = bannerContainer;
        BannerPlacement placement = bannerContainer.Placement;
        // The built-in banner needs no connection here and comes first, so it takes one of the
        // target places.
        List<Banner> banners = FindBuiltInBanner(placement) is { } builtIn ? [builtIn] : [];
        if (ConnectivityStatusManager.ConnectivityReachable)
        {
            // With a target of 5 and a built-in banner, Take leaves room for 4 promotions.
            // Filtering comes before it, so a promotion without a fitting banner uses up no place.
            // The choice follows the order of ActivePromotions; the container sorts by SortOrder
            // only afterwards, so a low SortOrder does not win a place.
            banners.AddRange(_promotionManager.ActivePromotions.Values
                .Where(promotion => HasBannerFor(promotion, placement))
                .Take(bannerContainer.TargetBannersNumber - banners.Count)
                .Select(promotion => promotion.Banner ??= MakeBanner(promotion, placement)));
        }

        bannerContainer.AddBanners(banners);
    }

    /// <param name="outOfMovesGachaCallback">Opens the prize wheel.</param>
    /// <param name="showMatch3BoardCallback">No banner uses it.</param>
    public void SetupOutOfMovesCallbacks(Action? outOfMovesGachaCallback, Action? showMatch3BoardCallback) =>
        _outOfMovesGachaCallback = outOfMovesGachaCallback;

    public void SetupAskForLivesCallback(Action? askForLivesCallback) => _askForLivesCallback = askForLivesCallback;

    /// <param name="purchaseFlowStartedCallback">Runs twice for a basket: when its offer opens, and when it is bought.</param>
    /// <param name="purchaseFlowCompletedCallback">Receives whether the purchase succeeded.</param>
    public void SetupIAPPurchaseCallback(Action? purchaseFlowStartedCallback, Action<bool>? purchaseFlowCompletedCallback) =>
        (_purchaseFlowStartedCallback, _purchaseFlowCompletedCallback) =
        (purchaseFlowStartedCallback, purchaseFlowCompletedCallback);

    /// <param name="storeItemUid">The product.</param>
    /// <param name="promotionUid">The promotion of the banner, for the purchase path.</param>
    /// <param name="iapPurchaseParams">Its callbacks run before the modal's. Its source, mode and views are not used.</param>
    public void DoBannerPurchase(string storeItemUid, string? promotionUid, IapPurchaseParams? iapPurchaseParams = null)
    {
        // Missing parameters count as default ones, so the code below needs no null checks.
        IapPurchaseParams options = iapPurchaseParams ?? new IapPurchaseParams();
        InvokePurchaseFlowStartedCallback();
        PurchasePath.Append(DauInteractions.Banners.CategoryName);
        PurchasePath.Append(promotionUid ?? "");
        // A new object leaves the caller's parameters unchanged. Joining delegates with + accepts
        // null, so without a callback in the options just the manager's own runs. OnPurchased
        // handles the bought goods, while the flow callbacks tell the modal the result.
        _iapPurchaseProcessor.Purchase(storeItemUid, new IapPurchaseParams
        {
            PurchaseSource = PurchaseSource,
            TransactionTag = options.TransactionTag,
            ShowGacha = options.ShowGacha,
            ShowGenericRewardScreen = options.ShowGenericRewardScreen,
            SkipClaim = options.SkipClaim,
            RewardViewOverride = options.RewardViewOverride,
            ShowMode = ShowMode.Immediate,
            PurchaseCompletedCallback = options.PurchaseCompletedCallback + (() => OnPurchased(storeItemUid)),
            FlowCompletedCallback = options.FlowCompletedCallback + InvokePurchaseFlowCompletedCallback,
            FlowFailedCallback = options.FlowFailedCallback + (() => OnPurchaseFailed(storeItemUid)),
        });
    }

    /// <summary>Shows a basket's offer. The grant of its product starts the basket.</summary>
    public void DoBasketPurchase(IAPBasket basket, string storeItemUid, string? promotionUid)
    {
        // Checked before the started callback, so a missing product leaves the modal as it was.
        // The price shown comes from basket.MarketItemUid but Buy purchases storeItemUid, so the
        // caller must pass two that belong together.
        if (_iapManager.GetPurchasableItemByConfigId(basket.MarketItemUid) is not { } product)
        {
            QzvDebug.LogError(LogCat.Iap, $"Couldn't find product {basket.MarketItemUid} for basket {basket.Uid}");
            return;
        }

        bool isBought = false;
        var modal = _modalsBuilder.CreateModalView<BasketController>(ModalsType.Basket)!;
        InvokePurchaseFlowStartedCallback();
        modal.SetupInfo(basket, product.LocalizedPriceString, Buy, Close);
        modal.ShowModal(ShowMode.Immediate);

        void Buy()
        {
            // Set before the modal hides, so that a Close caused by hiding reports no failure
            // while the purchase is still running.
            isBought = true;
            DoBannerPurchase(
                storeItemUid, promotionUid, new IapPurchaseParams { ShowGenericRewardScreen = false, SkipClaim = true });
            modal.Hide();
        }

        void Close()
        {
            // A dismissed offer never reaches the purchase processor, so the failure is reported
            // from here.
            if (!isBought)
                InvokePurchaseFlowFailedCallback();
        }
    }

    /// <param name="storeUid">The uid of a promotion or of a built-in banner; null or empty logs nothing.</param>
    public void LogBannerClickedAnalytics(string? storeUid)
    {
        if (string.IsNullOrEmpty(storeUid))
            return;

        // The latest fill decides the placement; before a first fill and after the release it is
        // None.
        BannerPlacement placement = _cachedBannerContainer?.Placement ?? BannerPlacement.None;
        string family = DauInteractions.TapOnBanner.GetAnalyticsName(placement) + DauInteractions.Banners.Clicked;
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Banners.CategoryName, family, storeUid, 0));
    }

    public void InvokeAskForLivesCallback()
    {
        LogBannerClickedAnalytics(AskForLifeBannerUid);
        _askForLivesCallback?.Invoke();
    }

    public void InvokeOutOfMovesGachaCallback()
    {
        LogBannerClickedAnalytics(GachaBannerUid);
        _outOfMovesGachaCallback?.Invoke();
    }

    public void InvokePurchaseFlowStartedCallback() => _purchaseFlowStartedCallback?.Invoke();

    public void InvokePurchaseFlowCompletedCallback() => _purchaseFlowCompletedCallback?.Invoke(true);

    public void InvokePurchaseFlowFailedCallback() => _purchaseFlowCompletedCallback?.Invoke(false);

    /// <summary>
    /// Refills the carousel once a promotion on it is no longer active. Built-in banners have no
    /// promotion and count as current. A newly active promotion alone causes no refill, and neither
    /// does an emptied container, since All is true for an empty list.
    /// </summary>
    private void RemoveEndedBanners()
    {
        if (_cachedBannerContainer is not { } container
            || container.Banners.All(banner => banner.Promotion is not { } promotion || _promotionManager.IsActive(promotion.Uid)))
            return;

        // Needed first, because a fill adds pages without removing the old ones. The refill may
        // bring in promotions that had no place before.
        container.Clear();
        FillContainerWithBanners(container);
    }

    /// <summary>
    /// ShouldShowBanner is tested first, as the prefab is taken to exist only once it holds. A view
    /// without specified placements fits everywhere; one that lists just OutOfLives is left out for
    /// OutOfMoves.
    /// </summary>
    private static bool HasBannerFor(Promotion promotion, BannerPlacement placement) =>
        promotion.ShouldShowBanner
        && promotion.GetBannerPrefab()!.Get<BannerView>() is { } view
        && view.ShouldBeShown()
        && (view.SpecifiedPlacements.Count == 0 || view.SpecifiedPlacements.Contains(placement));

    /// <summary>
    /// The tap does not wait for the promotion's actions to finish.
    /// </summary>
    private Banner MakeBanner(Promotion promotion, BannerPlacement placement) =>
        new(() => _promotionManager.InvokeBannerActions(promotion, placement).Forget(), promotion.GetBannerPrefab()!, promotion);

    /// <summary>
    /// OutOfLives without a team to ask falls through to null, so that carousel holds promotions
    /// only.
    /// </summary>
    private Banner? FindBuiltInBanner(BannerPlacement placement) => placement switch
    {
        BannerPlacement.OutOfMoves => MakeBuiltInBanner(GachaBannerUid, InvokeOutOfMovesGachaCallback),
        BannerPlacement.OutOfLives when CanAskTeam() => MakeBuiltInBanner(AskForLifeBannerUid, AskTeam),
        _ => null,
    };

    private Banner? MakeBuiltInBanner(string uid, Action clickAction) =>
        _bannersConfig?.GetBannerPrefab(uid) is { } template ? new Banner(clickAction, template, promotion: null) : null;

    /// <summary>
    /// Tests the connection itself, because the test in FillContainerWithBanners covers just the
    /// promotions.
    /// </summary>
    private bool CanAskTeam() =>
        ConnectivityStatusManager.ConnectivityReachable && _socialManager.IsSocialUnlocked && _socialManager.CanAskForLives();

    /// <summary>
    /// Opens the social modal before the callback, so the out-of-lives modal is told only once the
    /// other has been requested.
    /// </summary>
    private void AskTeam()
    {
        _socialManager.ShowSocialModal(onHide: null, fromTeamEvent: false);
        InvokeAskForLivesCallback();
    }

    /// <summary>
    /// Refreshes the promotions first; if that raises PromotionsRefreshed, banners that the
    /// purchase ended leave the carousel. Intersect then keeps the pack's level boosters: a pack
    /// with coins and a ShovelBooster sends one message, and a pack of coins none.
    /// </summary>
    private void OnPurchased(string storeItemUid)
    {
        _promotionManager.Refresh();
        foreach (string boosterUid in _iapManager.GetIapConfig(storeItemUid).GetPackReward().Keys.Intersect(s_levelBoosters))
        {
            // Several may wait for the next frame at once, so they can't share the pooled message.
            var message = new BoosterBoughtEvent();
            message.Set(boosterUid);
            _eventDispatcher.TriggerEventNextFrame(message);
        }
    }

    /// <summary>The player may simply have cancelled, so this is no error.</summary>
    private void OnPurchaseFailed(string storeItemUid)
    {
        QzvDebug.LogWarning(LogCat.Iap, storeItemUid + " purchase failed");
        InvokePurchaseFlowFailedCallback();
    }
}
