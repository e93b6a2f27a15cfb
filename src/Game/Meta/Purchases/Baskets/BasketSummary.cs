/*
 * Fills the parts that a basket's offer and its store card have in common. The templates create
 * and assign the pieces, and Show then writes a basket and its store product into them. Show
 * overwrites each piece and remembers nothing about the basket, so it can be called again for
 * another one.
 */
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Shows a basket's picture, daily reward, period and sale mark, in both the offer and the store card.</summary>
public sealed class BasketSummary : QzvComponent
{
    [Authored]
    internal AsyncLoadableImage _picture = null!;

    [Authored]
    internal UIRewardComponent _rewardComponent = null!;

    [Authored]
    internal LocalizedTextPro _period = null!;

    [Authored]
    internal SceneObject _specialRewardHolder = null!;

    [Authored]
    internal SaleRibbon _saleRibbon = null!;

    /// <summary>One mark for each <see cref="BasketCategory"/>.</summary>
    [Authored]
    internal SceneObject[] _basketCategoryHolders = [];

    public void Show(IAPBasket basket, IAPStoreMarketItemConfig product)
    {
        _picture.Show(basket.SkinName);
        _rewardComponent.SetupReward(basket.Reward);
        _period.SetTextId("BASKET_PERIOD", [basket.DurationInDays]);
        _specialRewardHolder.SetActive(basket.HasSpecialReward);
        bool hasSale = !IapManager.IsDefaultOrNull(product) && string.IsNullOrEmpty(product.SaleBadgeText);
        _saleRibbon.SetTitle(hasSale ? product.DiscountOfId : null);
        // A mark's index is compared with the category's number: for Silver, which is 1, the
        // second mark goes on and the other two go off.
        foreach ((int category, SceneObject mark) in _basketCategoryHolders.Index())
            mark.SetActive(category == (int)basket.BasketCategory);
    }
}
