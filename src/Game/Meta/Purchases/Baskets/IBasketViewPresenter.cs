using Tilewind.Ui.Views;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>The two faces of the basket modal: the offer and the day's reward.</summary>
public interface IBasketViewPresenter : IViewPresenter
{
    void SetupInfo(IAPBasket basket, string price, Action? iapBuyCallback);

    void SetupReward(IAPBasket basket, KeyValuePair<string, int>? specialReward);
}
