using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Store;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>A banner that opens the store at the product of a sale.</summary>
public sealed class DiscountSaleBanner : BannerView, IProductSeller
{
    [Authored]
    internal string _titleLocalizationUid = "";

    [Authored]
    internal string _storeUidToFocus = "";

    [Authored]
    internal TimerPromotionView? _timer;

    public string StoreItemUid => _storeUidToFocus;

    protected override string TitleLocalizationUid => _titleLocalizationUid;

    public override bool ShouldBeShown() => Service<IapManager>().Ready;

    protected override void OnSetup() => _timer?.Setup(Banner.Promotion);

    protected override void ActionButtonHandler()
    {
        // The banner's modal makes way and returns. Otherwise the store would queue behind it after a purchase, and open
        // again once the player plays on.
        var store = Service<IModalsBuilder>().CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(BannerManager.InvokePurchaseFlowCompletedCallback, invokeOnPurchaseFlowFinish: true);
        store.Show(_storeUidToFocus, focusInstantly: true, ShowMode.Immediate);
        BannerManager.InvokePurchaseFlowStartedCallback();
    }
}
