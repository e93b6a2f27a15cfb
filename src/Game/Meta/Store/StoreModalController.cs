using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Store.Items;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Store;

/// <summary>Decides what the store shows, and where the player goes after a purchase or the close button.</summary>
/// <remarks>
/// The store opens compact, and extends on a tap on a tab or on the show-more entry, or for a scroll target. The rows tell the
/// two apart by their predicates. Hiding resets all of that. The caller's actions last while a purchase, a basket or the daily
/// trivia hides the store and comes back to it. When promotions begin or end, the open category is filled again.
/// </remarks>
public sealed class StoreModalController : BaseModalsController<IStoreModalViewPresenter>
{
    public const string CategoryRegular = "regular";

    private IScreensManager _screensManager = null!;
    private IModalsManager _modalsManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IapManager? _iapManager;
    private PromotionManager _promotionManager = null!;
    private StoreShelves _shelves = null!;

    /// <summary>The uids of the promotions that the open category was filled for.</summary>
    private HashSet<string> _shownPromotions = [];

    private IAPStoreCategoryConfig? _currentCategory;
    private Action? _closeAction;
    private Action? _purchaseFlowFinishedCallback;
    private StoreCategory _categoryToOpen;
    private string? _itemUidToScroll;
    private bool _extendButtonClickedThisSession;
    private bool _focusInstantly;
    private bool _isBottomBarVisible;
    private bool _isShopExtended;

    /// <summary>The store has made way for something that comes back to it.</summary>
    private bool _comesBack;

    public bool IsShopExtended
    {
        get => _isShopExtended;
        set
        {
            if (value == _isShopExtended)
                return;

            _shelves.Invalidate();
            _isShopExtended = value;
            ShowExtendedStoreIapEvent message = _eventDispatcher.GetMessage<ShowExtendedStoreIapEvent>();
            message.Set(value);
            _eventDispatcher.TriggerEvent(message);
        }
    }

    /// <summary>Opens a category, or the regular one if that category has nothing to show.</summary>
    public void Show(StoreCategory categoryToOpen, ShowMode showMode)
    {
        _shelves.Invalidate();
        SetCategoryToOpen(categoryToOpen);
        ShowModal(showMode, playHaptic: false);
    }

    /// <summary>Opens the extended store at an entry.</summary>
    /// <param name="itemUid">Compared without regard to case. An unknown one opens the store as usual.</param>
    /// <param name="focusInstantly">Jumps to the entry instead of scrolling.</param>
    /// <param name="showMode">Whether the store waits for other modals.</param>
    public void Show(string itemUid, bool focusInstantly, ShowMode showMode)
    {
        _focusInstantly = focusInstantly;
        SetItemToScrollTo(itemUid);
        Show(_categoryToOpen, showMode);
    }

    public void SetItemToScrollTo(string itemUidToScroll)
    {
        string uid = StoreShelves.Normalize(itemUidToScroll);
        IsShopExtended = true;
        _shelves.Invalidate();
        if (_shelves.FindCategoryOf(uid) is not { } categoryUid)
            return;

        _categoryToOpen = Enum.TryParse(categoryUid, ignoreCase: true, out StoreCategory known) ? known : StoreCategory.Regular;
        _itemUidToScroll = uid;
    }

    /// <param name="closeAction">Runs once, when the player presses the close button.</param>
    /// <param name="invokeOnPurchaseFlowFinish">
    /// Runs it also at the end of a purchase flow, instead of reopening the store.
    /// </param>
    public void SetupOnCloseAction(Action? closeAction, bool invokeOnPurchaseFlowFinish) =>
        (_closeAction, _purchaseFlowFinishedCallback) = (closeAction, invokeOnPurchaseFlowFinish ? closeAction : null);

    public void SelectCategory(string categoryUid)
    {
        if (_shelves.FindCategory(categoryUid) is { } category)
            Select(category, extended: false);
    }

    public void SelectRegularCategory() => SelectCategory(CategoryRegular);

    public override void DisposeContext()
    {
        base.DisposeContext();
        _iapManager?.OnConfigUpdated -= SetupConfigs;
        ForgetCaller();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _iapManager = context.Resolve<IapManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _promotionManager = context.Resolve<PromotionManager>();
        _shelves = new StoreShelves(context);
        SetupConfigs(context.Resolve<IConfig>());
        _iapManager.OnConfigUpdated -= SetupConfigs;
        _iapManager.OnConfigUpdated += SetupConfigs;
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("OpenWallet");

    protected override void OnShow()
    {
        _comesBack = false;
        UnsubscribeFromView();
        View!.CategorySelected += OnCategorySelected;
        View.ItemBought += OnItemBought;
        View.IapPromotionBought += OnIapPromotionBought;
        View.ShowMoreRequested += OnShowMoreRequested;
        View.WalletWidgetClicked += OnWalletWidgetClicked;
        View.EntryOpened += MakeWay;

        base.OnShow();
        View.FillCategories(_shelves.Categories);
        _eventDispatcher.SetCounterVisible(TopBarController.Widgets.Lives | TopBarController.Widgets.Coins, isVisible: false);
        SelectCategory(UidOf(_categoryToOpen));
        _promotionManager.PromotionsRefreshed -= FollowPromotions;
        _promotionManager.PromotionsRefreshed += FollowPromotions;
    }

    protected override void OnHide()
    {
        _promotionManager.PromotionsRefreshed -= FollowPromotions;
        UnsubscribeFromView();
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<OnStoreHidden>());
        (_categoryToOpen, _itemUidToScroll) = (StoreCategory.Regular, null);
        IsShopExtended = false;
        (_currentCategory, _isBottomBarVisible) = (null, false);
        if (!_comesBack)
            ForgetCaller();

        base.OnHide();
    }

    protected override void OnCloseButtonClicked()
    {
        Action? closeAction = _closeAction;
        base.OnCloseButtonClicked();
        closeAction?.Invoke();
    }

    private static string UidOf(StoreCategory category) => category.ToString().ToLowerInvariant();

    private void SetupConfigs(IConfig config) => _shelves.SetupConfigs(config);

    private void ForgetCaller() => _closeAction = _purchaseFlowFinishedCallback = null;

    private void UnsubscribeFromView()
    {
        if (View is null)
            return;

        View.CategorySelected -= OnCategorySelected;
        View.ItemBought -= OnItemBought;
        View.IapPromotionBought -= OnIapPromotionBought;
        View.ShowMoreRequested -= OnShowMoreRequested;
        View.WalletWidgetClicked -= OnWalletWidgetClicked;
        View.EntryOpened -= MakeWay;
    }

    private void SetCategoryToOpen(StoreCategory category) =>
        _categoryToOpen = _itemUidToScroll is not null || _shelves.IsStocked(UidOf(category)) ? category : StoreCategory.Regular;

    private void Select(IAPStoreCategoryConfig category, bool extended)
    {
        string? scrollTarget = _itemUidToScroll;
        bool isAnotherCategory = _currentCategory?.Uid != category.Uid;
        _currentCategory = category;
        RefreshExtendedState(extended);
        _itemUidToScroll = null;
        _shownPromotions = [.. _promotionManager.ActivePromotions.Keys];
        View!.SelectCategory(category);
        View.FillItems(_shelves.GetItems(category.Uid), scrollTarget, _focusInstantly, isAnotherCategory);
    }

    private void RefreshExtendedState(bool forceShowExtended)
    {
        bool isOnMap = _screensManager.IsOnMap;
        IsShopExtended = forceShowExtended || _itemUidToScroll is not null || (isOnMap && _extendButtonClickedThisSession);
        _isBottomBarVisible |= (isOnMap && IsShopExtended) || _currentCategory is { Uid: not CategoryRegular };
        View!.SetupTabsVisibility(_isBottomBarVisible);
    }

    private void FollowPromotions()
    {
        if (_currentCategory is not { } category || _shownPromotions.SetEquals(_promotionManager.ActivePromotions.Keys))
            return;

        _shelves.Invalidate();
        Select(category, extended: IsShopExtended);
    }

    private void OnCategorySelected(IAPStoreCategoryConfig category) => Select(category, extended: true);

    private void OnShowMoreRequested()
    {
        _extendButtonClickedThisSession = true;
        if (_currentCategory is { } category)
            Select(category, extended: true);
    }

    private void OnWalletWidgetClicked(StoreCategory category)
    {
        View!.StopScrollingToItem();
        SetCategoryToOpen(category);
        SelectCategory(UidOf(_categoryToOpen));
    }

    private void OnItemBought(StoreItem? item)
    {
        if (item is null)
            QzvDebug.LogError(LogCat.Iap, "buyable item == null");
        else
            Buy(item.Purchase);
    }

    private void OnIapPromotionBought(IapPromotionView promotion) => Buy(promotion.Purchase);

    private void Buy(Action<Action, Action> purchase)
    {
        // The store hides first, because a purchase that is refused at once shows it again.
        MakeWay();
        purchase(OnPurchaseFlowFinished, OnPurchaseFlowFinished);
    }

    private void MakeWay()
    {
        _comesBack = true;
        Hide();
    }

    private void OnPurchaseFlowFinished()
    {
        if (_purchaseFlowFinishedCallback is not { } finished)
        {
            // A store that a link drops does not come back, and the next one has another caller.
            if (_modalsManager.IsHidingAll)
                ForgetCaller();

            Show(_categoryToOpen, ShowMode.Delayed);
            return;
        }

        ForgetCaller();
        finished();
    }
}
