/*
 * Offers an empty list of baskets and does nothing when asked to buy one.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases;

/// <summary>Knows no basket offer.</summary>
public sealed class IAPBasketManager
{
    public IReadOnlyList<IAPBasket> OrderedBaskets => [];

    public void BuyBasket(IAPBasket basket, bool showStoreOnHide, ShowMode showMode)
    {
    }
}
