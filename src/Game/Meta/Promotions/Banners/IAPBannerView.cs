/*
 * Sells the product named by its authored uid, and serves as the base for the basket banner.
 * OnSetup finds the offered store row and product and fills the title, the info and the timer from
 * them; a tap starts the purchase by uid.
 */
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Purchases;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>A banner that sells one product.</summary>
public class IAPBannerView : BannerView, IProductSeller
{
    /// <summary>Leaves out the view that confirms the purchase.</summary>
    [Authored]
    internal bool _skipClaimModal;

    [Authored]
    internal string _storeItemUid = "";

    [Authored]
    internal IAPInfo _iapInfo = null!;

    [Authored]
    internal TimerPromotionView? _timer;

    private string _titleLocalizationUid = "";

    public string StoreItemUid => _storeItemUid;

    protected override string TitleLocalizationUid => _titleLocalizationUid;

    public override bool ShouldBeShown() => Service<IapManager>().Ready;

    protected override void OnSetup()
    {
        // With no offer the title stays empty, so the base hides its holder, and the info and
        // timer keep their built state.
        if (Service<IapManager>().FindOffered(_storeItemUid, seller: this) is not var (row, product))
            return;

        // The base Setup reads the title only after OnSetup, so setting it here is early enough.
        _titleLocalizationUid = row.Name ?? "";
        _iapInfo.Setup(row, product);
        _timer?.Setup(Banner.Promotion);
    }

    protected override void ActionButtonHandler() => BannerManager.DoBannerPurchase(
        _storeItemUid, Banner.Promotion?.Uid, new IapPurchaseParams { SkipClaim = _skipClaimModal });
}
