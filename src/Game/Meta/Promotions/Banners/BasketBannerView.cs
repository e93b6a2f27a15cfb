/*
 * Extends the one-product banner with a basket that is looked up by uid at setup, shows the
 * basket's total coins, and turns a tap into a basket purchase.
 */
using System.Globalization;
using Tilewind.Meta.Purchases.Baskets;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>A banner that names the coins of a whole basket, and opens its offer.</summary>
public sealed class BasketBannerView : IAPBannerView
{
    [Authored]
    internal string _basketUid = "";

    [Authored]
    internal UiText _coinsTotalNumberText = null!;

    private IAPBasket? _basket;

    protected override void OnSetup()
    {
        base.OnSetup();
        _basket = Service<IAPBasketManager>().GetBasket(_basketUid);
        if (_basket is not null)
            _coinsTotalNumberText.Text = _basket.GetTotalCoins().ToString(CultureInfo.InvariantCulture);
    }

    protected override void ActionButtonHandler()
    {
        // Without a basket the coin text stays as built and a tap is only logged.
        if (_basket is not null)
            BannerManager.DoBasketPurchase(_basket, _storeItemUid, Banner.Promotion?.Uid);
    }
}
