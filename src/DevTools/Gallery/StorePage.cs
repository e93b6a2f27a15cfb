/*
 * Shows the store modal filled from the config tables, with no game behind it. Build provides the
 * services, copies the modal's template, initialises and shows the view, and fills the categories
 * in their configured order. Select then runs once directly for the regular category and
 * afterwards whenever the view raises CategorySelected. It turns the rows of a category into store
 * items through ItemOf.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Gallery.Widgets;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Store;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Gallery;

/// <summary>The store's view with the products of its table. Baskets, promotions and the trivia need a running game.</summary>
internal static class StorePage
{
    [GalleryPage("store")]
    public static void Build(GallerySheet sheet)
    {
        IContext context = WidgetServices.Provide(sheet.Config, new GameNotificationManager(), StandIn.For<IWalletManager>());
        IDictionary<string, IAPStoreCategoryConfig> categories = sheet.Config.Get<IAPStoreCategoryConfig>()!;
        var view =
            Templates.Copy(Templates.Get("StoreModal")!, sheet.Root.Transform, active: true).Get<StoreModalViewPresenter>()!;
        view.Init(context);
        view.Show();
        view.FillCategories([.. categories.Values.OrderBy(static category => category.Order)]);
        view.CategorySelected += Select;
        // Nothing has raised the event yet, so the first category is filled by a direct call.
        Select(categories[StoreModalController.CategoryRegular]);

        void Select(IAPStoreCategoryConfig category)
        {
            IEnumerable<StoreItem?> items =
                Enumerable.Range(0, category.ItemsLength).Select(i => ItemOf(category.Items(i)!.Value));
            view.SelectCategory(category);
            // ItemOf gives null for rows that it can't turn into an item, and OfType drops those
            // nulls.
            view.FillItems(
                [.. items.OfType<StoreItem>()], itemUidToScrollTo: null, focusInstantly: false, resetCurrentItems: true);
        }

        StoreItem? ItemOf(IAPStoreItemConfig row)
        {
            // The two carousel uids are checked first, so such rows become generic items without a
            // lookup in the market table.
            if (row.ItemUid is StoreModalViewPresenter.StartCarouselUid or StoreModalViewPresenter.EndCarouselUid)
                return new GenericStoreItem(row);

            // A row without a uid is looked up under the empty string, and a uid without a market
            // entry gives null.
            return sheet.Config.Get<IAPStoreMarketItemConfig>()!.TryGetValue(row.ItemUid ?? "", out var market)
                ? new StoreIapItem(row, market, new ProductData(market, context.Resolve<ILocalizationManager>()))
                : null;
        }
    }
}
