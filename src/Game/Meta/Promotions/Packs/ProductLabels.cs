using System.Globalization;
using FBConfig;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Purchases;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>A product's name, price and discount, as pack modals and store tiles show them. Every part is optional.</summary>
[AuthoredRecord]
public sealed class ProductLabels
{
    private const decimal CentsPerUnit = 100;

    [Authored]
    internal LocalizedTextPro? _storeItemName;

    [Authored]
    internal UiText? _priceText;

    /// <summary>The price before the discount.</summary>
    [Authored]
    internal UiText? _discountPriceText;

    [Authored]
    internal DiscountBadge? _discountBadge;

    /// <summary>Returns the former price, cut to cents; null without a discount or a culture for the currency.</summary>
    public static string? FormatFormerPrice(decimal price, double multiplier, string isoCurrencyCode) =>
        multiplier > 1 && PromotionView.TryGetCultureInfoFromCurrencyCode(isoCurrencyCode, out CultureInfo? culture)
            ? (decimal.Truncate(price * (decimal)multiplier * CentsPerUnit) / CentsPerUnit).ToString("C", culture)
            : null;

    public void Show(IAPStoreMarketItemConfig row, ProductData product)
    {
        _priceText?.Text = product.LocalizedPriceString;
        _storeItemName?.SetTextId(row.Name ?? "");
        _discountBadge?.SetDiscount(row.SaleBadgeText, row.DiscountOfId, animate: true);
        if (_discountPriceText is null)
            return;

        string? formerPrice = FormatFormerPrice(product.LocalizedPrice, row.DiscountPriceMultiplier, product.IsoCurrencyCode);
        _discountPriceText.Text = formerPrice ?? "";
        _discountPriceText.SceneObject.SetActive(formerPrice is not null);
    }
}
