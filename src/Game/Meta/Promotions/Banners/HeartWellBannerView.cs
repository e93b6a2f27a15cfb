/*
 * Sells one fixed product, the heart well, whose uid is a constant and not an authored field.
 * ShouldBeShown requires the store to be ready and the product to be found; OnSetup then fills in
 * the price and the title.
 */
using Tilewind.Meta.Purchases;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Sells the upgrade that raises the maximum of lives for good.</summary>
public sealed class HeartWellBannerView : BannerView, IProductSeller
{
    public const string HeartWellStoreItemUid = "com.kitewren.qp.others.heartwell";

    [Authored]
    internal UiText _priceText = null!;

    /// <summary>
    /// Filled by OnSetup and read right after it by the base Setup, which hides the title holder
    /// while this is empty.
    /// </summary>
    private string _titleLocalizationUid = "";

    public string StoreItemUid => HeartWellStoreItemUid;

    protected override string TitleLocalizationUid => _titleLocalizationUid;

    public override bool ShouldBeShown() => Service<IapManager>().Ready && FindProduct() is not null;

    protected override void OnSetup()
    {
        if (FindProduct() is not { } product)
        {
            // The product can be gone between the check on the template and this setup, so the
            // banner hides itself.
            SceneObject.SetActive(false);
            return;
        }

        _priceText.Text = product.LocalizedPriceString;
        _titleLocalizationUid = Service<IapManager>().GetIapConfig(HeartWellStoreItemUid).Name ?? "";
    }

    protected override void ActionButtonHandler() => BannerManager.DoBannerPurchase(
        HeartWellStoreItemUid,
        Banner.Promotion?.Uid,
        new IapPurchaseParams { ShowGenericRewardScreen = false, SkipClaim = true });

    /// <summary>
    /// Logs on each failed lookup, so both the check and the setup can report the same missing
    /// product.
    /// </summary>
    private static ProductData? FindProduct()
    {
        ProductData? product = Service<IapManager>().GetPurchasableItemByConfigId(HeartWellStoreItemUid);
        if (product is null)
            EngineLog.Error($"Heart well: {HeartWellStoreItemUid} is not initialized");

        return product;
    }
}
