/*
 * Fills the product part of a banner from a store row and its product data. The template builders
 * choose which parts exist, and the banner views call Setup once they have found the product.
 */
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Purchases;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>The part of a banner that describes a product. Parts that a template lacks are skipped.</summary>
public sealed class IAPInfo : QzvComponent
{
    [Authored]
    internal ProductPicture _picture = new();

    [Authored]
    internal bool _loadStoreImage = true;

    [Authored]
    internal UiText? _priceText;

    [Authored]
    internal DiscountBadge? _discountBadge;

    [Authored]
    internal IAPBannerItem? _leftIAPBannerItem;

    [Authored]
    internal IAPBannerItem? _rightAPBannerItem;

    [Authored]
    internal IAPBannerItemConfig _leftItemConfig = new();

    [Authored]
    internal IAPBannerItemConfig _rightItemConfig = new();

    [Authored]
    internal UnifiedPackContentView? _unifiedPackContentView;

    public void Setup(IAPStoreMarketItemConfig config, ProductData product)
    {
        // The row goes along so that items of the Coins and Boosters types can count its rewards.
        _leftIAPBannerItem?.Apply(_leftItemConfig, config);
        _rightAPBannerItem?.Apply(_rightItemConfig, config);
        // Without a sale text the badge gets only DiscountOfId as its title; otherwise it gets
        // both, without animation.
        if (string.IsNullOrEmpty(config.SaleBadgeText))
            _discountBadge?.SetTitle(config.DiscountOfId);
        else
            _discountBadge?.SetDiscount(config.SaleBadgeText, config.DiscountOfId, animate: false);

        _priceText?.Text = product.LocalizedPriceString;
        // When this is off, the picture stays as the template built it.
        if (_loadStoreImage)
            _picture.Show(config);

        _unifiedPackContentView?.Setup(config);
    }
}
