/*
 * Fills the parts of a product's view from a StoreItem and reports taps with that item.
 * SetStoreItem is the way in: it initializes the view, keeps the item and passes its values to the
 * setters, which skip parts the template lacks. Views are reused, so most setters also have to
 * clear what the previous item left behind.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Store.Views;

/// <summary>Shows a product. Every part is optional; a template has those that it needs.</summary>
public abstract class BaseStoreItemView : ContextedUiBehaviour, IStoreItemView
{
    [Authored]
    internal UiButton[] _buttons = [];

    [Authored]
    internal LocalizedTextPro? _title;

    [Authored]
    internal LocalizedTextPro? _description;

    [Authored]
    internal UiText? _priceText;

    [Authored]
    internal AsyncLoadableImage? _icon;

    [Authored]
    internal AsyncLoadablePrefab? _iconPrefab;

    [Authored]
    internal DiscountBadge? _discountBadge;

    [Authored]
    internal SaleRibbon? _saleRibbon;

    [Authored]
    internal SceneObject? _lockedRoot;

    [Authored]
    internal SceneObject? _unlockedRoot;

    [Authored]
    internal UIRewardComponent? _rewardComponent;

    public event Action<StoreItem?>? OnClick;

    /// <summary>
    /// Null until the first SetStoreItem; a tap before that would report null.
    /// </summary>
    protected StoreItem? StoreItem { get; private set; }

    protected CurrencyIconsLoader CurrencyIconsLoader { get; private set; } = null!;

    /// <summary>
    /// An override should call this first, since it resolves the icon loader and stores the item
    /// that taps report.
    /// </summary>
    public virtual void SetStoreItem(StoreItem item)
    {
        LazyInit();
        StoreItem = item;
        SetName(item.Name);
        SetDescription(item.Description);
        SetPrice(item.LocalizedPrice);
        // A prefab wins over a sprite when the item names both.
        if (string.IsNullOrEmpty(item.IconPrefab))
            SetIcon(item.Icon);
        else
            SetIconPrefab(item.IconPrefab);

        SetDiscount(item.SaleNumber, item.SaleTitle);
        SetRibbon(item.SaleRibbonTitle);
        SetRewardComponent(item.RewardDictionary);
        LockItem(item.ShouldBeDisabled);
    }

    public void SetName(string? textId) => SetText(_title, textId);

    public void SetDescription(string? textId) => SetText(_description, textId);

    public void SetPrice(string price) => _priceText?.Text = price;

    /// <summary>
    /// Hides the prefab first, as the previous item may have used one. An empty name leaves the
    /// view without any icon.
    /// </summary>
    public void SetIcon(string? spriteName)
    {
        _iconPrefab?.Hide();
        if (string.IsNullOrEmpty(spriteName))
            _icon?.Hide();
        else
            _icon?.Show(spriteName);
    }

    public void SetIconPrefab(string templateName)
    {
        _icon?.Hide();
        _iconPrefab?.Show(templateName);
    }

    public void SetDiscount(string? number, string? textId) => _discountBadge?.SetDiscount(number, textId, animate: false);

    public void SetRibbon(string? textId) => _saleRibbon?.SetTitle(textId);

    public void SetRewardComponent(IReadOnlyDictionary<string, long>? reward) => _rewardComponent?.SetupReward(reward);

    /// <summary>
    /// Swaps the two roots and also disables the buttons, so a locked item cannot be tapped even
    /// where a template has neither root.
    /// </summary>
    public void LockItem(bool isLocked)
    {
        _unlockedRoot?.SetActive(!isLocked);
        _lockedRoot?.SetActive(isLocked);
        Array.ForEach(_buttons, button => button.Interactable = !isLocked);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        CurrencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        // Reads the property at the time of the tap, so a single registration serves whatever item
        // is set later.
        _buttons.ReplaceOnClick(() => OnClick?.Invoke(StoreItem));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnClick = null;
    }

    /// <summary>
    /// An empty id leaves the label as it is, which lets a template keep its own fixed text.
    /// </summary>
    private static void SetText(LocalizedTextPro? label, string? textId)
    {
        if (!string.IsNullOrEmpty(textId))
            label?.SetTextId(textId);
    }
}
