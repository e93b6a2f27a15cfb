/*
 * Plugs purchases into the app by tying each modal type to its controller and view presenter, and
 * by adding the services to the app context. The services find one another through that context,
 * not through constructors.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases;

/// <summary>Purchases, baskets and the endless treasure.</summary>
internal sealed class PurchasesFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<IapPurchaseModalController, IIapPurchaseViewPresenter>(ModalsType.IapPurchase);
        modals.RegisterView<BasketController, IBasketViewPresenter>(ModalsType.Basket);
        modals.RegisterView<EndlessTreasureController, IEndlessTreasureViewPresenter>(ModalsType.EndlessTreasure);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // EndlessTreasureManager resolves this manager when it initializes, to look up products
        // and to hear of granted ones.
        context.AddServiceToRegister(new IapManager(new EngineIAPImplementation(), new IapRewardApplier()));
        context.AddServiceToRegister(new IapPurchaseProcessor());
        context.AddServiceToRegister(new IAPBasketManager());
        context.AddServiceToRegister(new EndlessTreasureManager());
    }
}
