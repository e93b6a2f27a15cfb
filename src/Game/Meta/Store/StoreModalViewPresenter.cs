/*
 * Draws the store from the categories and items handed to it and turns taps into events, leaving
 * it to the subscribers to act on them. The context must be initialized first, because tabs need
 * the notification manager and offers the promotion manager. Tab visibility should be set before
 * the items are filled, since the panel's height depends on it. Filling clears the old list, adds
 * the entries in order, lays them out, fits the panel and then scrolls. The carousel being filled
 * and the running scroll are shared state: the first decides where an entry goes, the second
 * blocks tab taps.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Store.Views;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Store;

/// <summary>
/// The store's tabs, balances and list. The views of the entries are pooled; those of promotions are recreated.
/// </summary>
public sealed class StoreModalViewPresenter : ModalsViewPresenter, IStoreModalViewPresenter
{
    /// <summary>The entry that stands for the offers of all running promotions.</summary>
    public const string PromotionCarouselUid = "PromotionCarousel";

    /// <summary>The entries between this one and <see cref="EndCarouselUid"/> become the pages of one carousel.</summary>
    public const string StartCarouselUid = "StartCarousel";

    public const string EndCarouselUid = "EndCarousel";

    [Authored]
    internal UiScrollView _scrollRect = null!;

    /// <summary>Gives carousels their width, which is more than that of the entries.</summary>
    [Authored]
    internal UiRect _widthReference = null!;

    [Authored]
    internal UiRect _itemsRoot = null!;

    [Authored]
    internal StoreGrid _storeGrid = null!;

    [Authored]
    internal StoreItemsFactory _itemsFactory = null!;

    [Authored]
    internal Ease _scrollToEase = Ease.InOutSine;

    [Authored]
    internal float _scrollToDuration = 0.5f;

    /// <summary>Seconds before a new list scrolls to its target.</summary>
    [Authored]
    internal float _scrollToDelay = 0.4f;

    [Authored]
    internal LocalizedTextPro? _titleText;

    /// <summary>Advertises the bonus spin, in categories that have a promotion uid.</summary>
    [Authored]
    internal SceneObject _wheelHolder = null!;

    [Authored]
    internal SceneObject _freeSpinInfoModal = null!;

    [Authored]
    internal List<LightweightWalletWidget> _walletWidgets = [];

    [Authored]
    internal IAPStoreCategoryGroupManager _categoryGroupManager = null!;

    [Authored]
    internal Transform _categoryTabContainer = null!;

    [Authored]
    internal IapCategoryView _categoryButtonPrefab = null!;

    [Authored]
    internal SceneObject _tabsHolder = null!;

    [Authored]
    internal UiRect _panel = null!;

    /// <summary>The height at which the list begins to scroll. Without tabs, a shorter list has a lower panel.</summary>
    [Authored]
    internal float _highestPanel;

    /// <summary>The panel with its tabs. Without the tabs it rises to the ribbon.</summary>
    [Authored]
    internal UiRect _body = null!;

    [Authored]
    internal float _riseWithoutTabs;

    /// <summary>
    /// Copies of promotion offers. They do not come from the factory, so RemoveItems has to destroy
    /// them itself.
    /// </summary>
    private readonly List<SceneObject> _manuallySpawnedItems = [];
    /// <summary>
    /// The tabs in use by category uid. While FillCategories runs, the count is also the index of
    /// the next child to reuse.
    /// </summary>
    private readonly Dictionary<string, IapCategoryView> _categoryTabButtons = [];
    /// <summary>
    /// Possible scroll targets by normalized uid. Pages of a carousel and promotion offers are not
    /// in here.
    /// </summary>
    private readonly Dictionary<string, SceneObject> _currentItems = [];
    private GameNotificationManager _notificationManager = null!;
    private PromotionManager _promotionManager = null!;
    /// <summary>
    /// Set between a start entry and its end entry; entries added in that time become pages instead
    /// of lying in the list.
    /// </summary>
    private IAPCarousel? _currentCarousel;
    /// <summary>
    /// Not null from the moment a scroll is scheduled, its delay included, until it ends or is
    /// stopped.
    /// </summary>
    private Tween? _scrollTweener;

    public event Action<IAPStoreCategoryConfig>? CategorySelected;

    /// <summary>
    /// Raised by the tap on an entry, before anything is paid for here.
    /// </summary>
    public event Action<StoreItem?>? ItemBought;

    public event Action<IapPromotionView>? IapPromotionBought;

    public event Action? ShowMoreRequested;

    public event Action<StoreCategory>? WalletWidgetClicked;

    public event Action? EntryOpened;

    private bool IsScrolling => _scrollTweener is not null;

    /// <summary>
    /// Reuses the container's children by position and copies the prefab when they run out. With
    /// three children and two visible categories, the first two are set up again and the third is
    /// hidden. Category uids must be unique, as Add throws on a duplicate.
    /// </summary>
    public void FillCategories(IReadOnlyList<IAPStoreCategoryConfig> categories)
    {
        _categoryTabButtons.Clear();
        _categoryGroupManager.ResetCategoryButtons();
        foreach (IAPStoreCategoryConfig category in categories.Where(static category => category.Visible))
        {
            IapCategoryView tab = _categoryTabContainer.Children.ElementAtOrDefault(_categoryTabButtons.Count)?.SceneObject
                .Get<IapCategoryView>() ?? Templates.Copy(_categoryButtonPrefab, _categoryTabContainer);
            tab.SceneObject.Name = $"{category.Uid}Tab";
            // A reused tab may have been hidden as surplus by an earlier call.
            tab.SceneObject.SetActive(true);
            tab.Init(
                category.Icon ?? "",
                Localization.getLocalizedText(category.TabName ?? ""),
                selected: false,
                _notificationManager.GetNotifierByStoreCategory(category.Uid));
            // Replaces the handler rather than adding one, so a reused tab does not also report
            // its former category.
            tab.SelectButton.ReplaceOnClick(() => OnTabClicked(category));
            _categoryGroupManager.RegisterCategoryButton(category.Uid, tab.SelectButton);
            _categoryTabButtons.Add(category.Uid, tab);
        }

        foreach (Transform surplus in _categoryTabContainer.Children.Skip(_categoryTabButtons.Count))
            surplus.SceneObject.SetActive(false);
    }

    public void SelectCategory(IAPStoreCategoryConfig category)
    {
        foreach ((string uid, IapCategoryView tab) in _categoryTabButtons)
        {
            if (uid == category.Uid)
                tab.Select();
            else
                tab.Deselect();
        }

        _categoryGroupManager.CategoryButtonPressed(category.Uid);
        _wheelHolder.SetActive(!string.IsNullOrEmpty(category.PromotionUid));
        _titleText?.SetTextId(category.Title ?? "");
    }

    /// <summary>
    /// With a reset the list returns to the top and the scroll waits for the delay. Without one the
    /// list keeps its position and the scroll starts at once. A uid that is null or not in the list
    /// causes no scroll.
    /// </summary>
    public void FillItems(IReadOnlyList<StoreItem?> items, string? itemUidToScrollTo, bool focusInstantly, bool resetCurrentItems)
    {
        if (resetCurrentItems)
            ResetCurrentItems();
        else
            RemoveItems();

        foreach (StoreItem? item in items)
            AddItem(item);

        // The layout must be done before the next steps, which read the height of the list and the
        // position of the target.
        _storeGrid.Refresh();
        FitPanel();
        if (itemUidToScrollTo is not null && _currentItems.TryGetValue(itemUidToScrollTo, out SceneObject? target))
            ScrollToItem((UiRect)target.Transform, focusInstantly, resetCurrentItems ? _scrollToDelay : 0);
    }

    public void SetupTabsVisibility(bool shouldTabsBeVisible)
    {
        _tabsHolder.SetActive(shouldTabsBeVisible);
        _body.AnchoredPosition = new Vector2(0, shouldTabsBeVisible ? 0 : _riseWithoutTabs);
    }

    /// <summary>
    /// Clearing the field matters as much as stopping the tween, because IsScrolling looks at the
    /// field and would keep the tabs blocked.
    /// </summary>
    public void StopScrollingToItem()
    {
        _scrollTweener?.Stop();
        _scrollTweener = null;
    }

    /// <summary>Shows or hides the note on the bonus spin.</summary>
    public void ToggleFreeSpinInfo() => _freeSpinInfoModal.SetActive(!_freeSpinInfoModal.ActiveSelf);

    protected override void OnContextInitialized(IContext context)
    {
        _notificationManager = context.Resolve<GameNotificationManager>();
        _promotionManager = context.Resolve<PromotionManager>();
        foreach (LightweightWalletWidget widget in _walletWidgets)
        {
            widget.Init(context);
            // The category is read from the widget at the time of the tap.
            widget.SceneObject.Get<UiButton>().ReplaceOnClick(() => WalletWidgetClicked?.Invoke(widget.StoreCategory));
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        _freeSpinInfoModal.SetActive(false);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Hiding can coincide with destruction, and then the list must not be touched any more.
        if (this.IsAlive())
            ResetCurrentItems();
    }

    /// <summary>With tabs, the panel keeps its height, so that it does not jump from one to the next.</summary>
    private void FitPanel()
    {
        // The part of the panel around the scroll view. With a margin of 72 and a limit of 1416, a
        // list of 900 gives a panel of 972, while a list of 1500 stays at 1416 and scrolls.
        float margin = _panel.Size.Y - _scrollRect.View.Size.Y;
        float height = _tabsHolder.ActiveSelf ? _highestPanel : Math.Min(_highestPanel, _itemsRoot.Size.Y + margin);
        _panel.SizeDelta = _panel.SizeDelta with { Y = height };
    }

    /// <summary>
    /// Only reports the choice; the tab changes its look when SelectCategory is called. Taps during
    /// a scroll are dropped, so the list is not replaced under it.
    /// </summary>
    private void OnTabClicked(IAPStoreCategoryConfig category)
    {
        if (IsScrolling)
            return;

        CategorySelected?.Invoke(category);
        AudioProxy.PlaySound("GenericButtonTap");
    }

    private void AddItem(StoreItem? item)
    {
        switch (item)
        {
            case null:
                EngineLog.Error("Store item is null", this);
                break;
            case { Uid: PromotionCarouselUid }:
                AddPromotions(item);
                break;
            case { Uid: EndCarouselUid }:
                // Pages are shown once they have all been added. An end entry without an open
                // carousel does nothing.
                _currentCarousel?.FinishSetup();
                _currentCarousel = null;
                break;
            default:
                AddEntry(item);
                break;
        }
    }

    private void AddEntry(StoreItem item)
    {
        if (CreateView(item) is not { } view)
            return;

        // This comes before the check for a start entry, so that the carousel itself lands in the
        // list and not among its own pages.
        if (_currentCarousel is not null)
            _currentCarousel.AddChild(view);
        else
            _currentItems[StoreShelves.Normalize(item.Uid)] = view;

        if (item.Uid == StartCarouselUid)
        {
            // If the prefab has no carousel this stays null, and the entries that follow lie in
            // the list as usual.
            _currentCarousel = SetupCarousel(view, item);
            return;
        }

        view.Get<IClosableStoreAction>()?.SetupStoreCloseAction(() => EntryOpened?.Invoke());
        if (view.Get<IStoreItemView>() is { } entry)
            InitItemView(entry, item);
    }

    /// <summary>
    /// Returns null after logging when the prefab is unnamed or cannot be created; the caller then
    /// skips the entry and the rest of the list still appears.
    /// </summary>
    private SceneObject? CreateView(StoreItem item)
    {
        if (string.IsNullOrEmpty(item.Prefab))
        {
            EngineLog.Error("Store item have no prefab assigned. itemUid=" + item.Uid, this);
            return null;
        }

        if (_itemsFactory.Create(item.Prefab) is not { } view)
        {
            EngineLog.Error($"Couldn't create instance from prefab {item.Prefab}, uid={item.Uid}", this);
            return null;
        }

        view.Name = item.Uid;
        view.Transform.SetParent(_itemsRoot, keepWorldPlace: false);
        return view;
    }

    private IAPCarousel? SetupCarousel(SceneObject view, StoreItem item)
    {
        IAPCarousel? carousel = view.Get<IAPCarousel>();
        if (carousel is null)
            EngineLog.Error($"Couldn't get IAPCarousel from prefab: {item.Prefab}, uid={item.Uid}", this);

        carousel?.Setup(_widthReference, _itemsRoot);
        return carousel;
    }

    /// <summary>
    /// Chooses the event by the types of both item and view. A GenericStoreItem asks for more
    /// items, but only from a GenericStoreItemView; in another view its tap is not subscribed here.
    /// </summary>
    private void InitItemView(IStoreItemView view, StoreItem item)
    {
        view.SetStoreItem(item);
        // A pooled view may still carry the handler from its last use. Without removing both, one
        // tap could buy twice or raise the wrong event.
        view.OnClick -= OnItemClicked;
        view.OnClick -= OnShowMoreClicked;
        if (item is not GenericStoreItem)
            view.OnClick += OnItemClicked;
        else if (view is GenericStoreItemView)
            view.OnClick += OnShowMoreClicked;
    }

    private void OnItemClicked(StoreItem? item) => ItemBought?.Invoke(item);

    private void OnShowMoreClicked(StoreItem? item) => ShowMoreRequested?.Invoke();

    /// <summary>A single offer lies in the list itself; several share a carousel.</summary>
    private void AddPromotions(StoreItem item)
    {
        IReadOnlyList<Promotion> promotions = _promotionManager.GetActivePromotionsWithIap();
        // This carousel stays local, so it does not affect where later entries of the list go.
        IAPCarousel? carousel = promotions.Count > 1 && CreateView(item) is { } view ? SetupCarousel(view, item) : null;
        // Promotions without a view template are left out. The sort is stable, so equal sort
        // orders keep the order of the promotion manager.
        var offers = (
            from promotion in promotions
            let template = promotion.GetIapPrefab()?.Get<IapPromotionView>()
            where template is not null
            orderby template.SortOrder
            select (promotion, template)).ToList();

        foreach ((Promotion promotion, IapPromotionView template) in offers)
        {
            // The copy starts in the list; with a carousel, AddChild then moves it into a page.
            IapPromotionView offer = Templates.Copy(template, _itemsRoot, active: true);
            offer.Setup(promotion, () => IapPromotionBought?.Invoke(offer));
            _manuallySpawnedItems.Add(offer.SceneObject);
            carousel?.AddChild(offer.SceneObject);
        }

        carousel?.FinishSetup();
    }

    private void RemoveItems()
    {
        _itemsFactory.ReleaseAll();
        // Skips offers that have already been destroyed, for example together with a parent.
        foreach (SceneObject offer in _manuallySpawnedItems.Where(static offer => offer.IsAlive()))
        {
            offer.SetActive(false);
            offer.Destroy();
        }

        _manuallySpawnedItems.Clear();
        _currentItems.Clear();
        // Drops a carousel whose end entry never came, so that it cannot swallow the entries of
        // the next list.
        _currentCarousel = null;
    }

    /// <summary>
    /// Also stops the scroll and any leftover movement, which would otherwise carry the new list
    /// away from the top.
    /// </summary>
    private void ResetCurrentItems()
    {
        RemoveItems();
        StopScrollingToItem();
        _itemsRoot.AnchoredPosition = Vector2.Zero;
        _scrollRect.StopMovement();
    }

    /// <summary>Brings the entry's upper edge to the top, as far as the list reaches. A list that fits its view stays.</summary>
    private void ScrollToItem(UiRect item, bool instantly, float delaySeconds)
    {
        StopScrollingToItem();
        float hiddenHeight = _itemsRoot.Size.Y - _scrollRect.View.Size.Y;
        if (hiddenHeight <= 0)
            return;

        // One is the top and zero the bottom. Half the height is subtracted because the position
        // is that of the entry's middle. With 1656 hidden, an entry at -1000 that is 344 high has
        // its upper edge at 828, which gives 0.5. An edge beyond the hidden height is clamped to
        // the bottom.
        float position = 1 - Math.Clamp((MathF.Abs(item.AnchoredPosition.Y) - (item.Size.Y / 2)) / hiddenHeight, 0, 1);
        if (instantly)
        {
            _scrollRect.VerticalPosition = position;
            return;
        }

        _scrollTweener = Tweens
            .Value(_scrollRect.VerticalPosition, position, _scrollToDuration, next => _scrollRect.VerticalPosition = next, this)
            .WithEase(_scrollToEase)
            .After(delaySeconds)
            .Unscaled()
            .WhenDone(() => _scrollTweener = null);
    }
}
