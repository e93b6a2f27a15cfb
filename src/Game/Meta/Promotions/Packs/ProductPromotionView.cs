/*
 * Sells the one product whose uid a subclass supplies. OnSetup uses the services resolved in
 * OnInitWithContextInternal, so that must run first; it looks up row and product, fills the labels
 * and lets the subclass draw the contents through ShowContent. The row is kept for
 * BuyButtonHandler, which closes the view and hands the uid to the purchase processor.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Purchases;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>The base of the modal views that sell one product. A purchase that fails brings the promotion back.</summary>
public abstract class ProductPromotionView : PromotionView, IProductSeller
{
    private const string PurchaseSource = "special_pack";

    [Authored]
    internal ProductLabels _labels = new();

    [Authored]
    internal UiButton _button = null!;

    private IapManager _iapManager = null!;
    private IapPurchaseProcessor _iapPurchaseProcessor = null!;
    /// <summary>
    /// Stays null until OnSetup finds a product; until then BuyButtonHandler logs an error and buys
    /// nothing.
    /// </summary>
    private IAPStoreMarketItemConfig? _storeItemConfig;

    public abstract string StoreItemUid { get; }

    protected override void OnInitWithContextInternal(IContext context)
    {
        _iapManager = context.Resolve<IapManager>();
        _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
    }

    protected override void OnSetup()
    {
        if (_iapManager.FindOffered(StoreItemUid) is not var (row, product))
        {
            // FindOffered has already logged what is missing, so closing is all that is left to
            // do.
            CloseButtonHandler();
            return;
        }

        _storeItemConfig = row;
        _labels.Show(row, product);
        ShowContent(row);
        _button.ReplaceOnClick(BuyButtonHandler);
    }

    /// <summary>Shows what the product holds.</summary>
    protected abstract void ShowContent(IAPStoreMarketItemConfig row);

    protected override void OnExpired() => CloseButtonHandler();

    protected void BuyButtonHandler()
    {
        // Logged before the check, so a tap counts even when there is no product to buy.
        LogTapEvent();
        if (_storeItemConfig is not { } row)
        {
            EngineLog.Error("Special pack product is missing", this);
            return;
        }

        // The view closes first, because a purchase that fails at once shows the promotion again.
        AudioProxy.PlaySound("GenericButtonTap");
        CloseButtonHandler();
        // Both callbacks run after the view has closed. The row is captured here, but Promotion is
        // read only when the purchase fails, so it must still be set then.
        _iapPurchaseProcessor.Purchase(row.Uid, new IapPurchaseParams
        {
            PurchaseSource = PurchaseSource,
            ShowMode = ShowMode.Delayed,
            PurchaseCompletedCallback = () => Analytics.LogEvent(new SaleEngagementEvent(row.Uid, row.SaleBadgeText)),
            FlowFailedCallback = () => PromotionManager.ShowPromotionModal(Promotion.Uid, showInactive: false, null).Forget(),
        });
    }
}
