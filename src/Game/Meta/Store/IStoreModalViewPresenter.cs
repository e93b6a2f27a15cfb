using FBConfig;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Store.Items;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Store;

/// <summary>Shows the store's tabs and the entries of one category.</summary>
public interface IStoreModalViewPresenter : IModalsViewPresenter
{
    event Action<IAPStoreCategoryConfig>? CategorySelected;

    event Action<StoreItem?>? ItemBought;

    event Action<IapPromotionView>? IapPromotionBought;

    event Action? ShowMoreRequested;

    event Action<StoreCategory>? WalletWidgetClicked;

    /// <summary>An entry is about to open a modal of its own, after which it shows the store again.</summary>
    event Action? EntryOpened;

    void FillCategories(IReadOnlyList<IAPStoreCategoryConfig> categories);

    void SelectCategory(IAPStoreCategoryConfig category);

    /// <param name="items">The entries from top to bottom.</param>
    /// <param name="itemUidToScrollTo">A normalised uid, or null. Entries inside a carousel can't be scrolled to.</param>
    /// <param name="focusInstantly">Jumps to that entry instead of scrolling.</param>
    /// <param name="resetCurrentItems">The list belongs to another category than the one before.</param>
    void FillItems(IReadOnlyList<StoreItem?> items, string? itemUidToScrollTo, bool focusInstantly, bool resetCurrentItems);

    void SetupTabsVisibility(bool shouldTabsBeVisible);

    void StopScrollingToItem();
}
