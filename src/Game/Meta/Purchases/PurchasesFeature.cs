using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Purchases;

/// <summary>Purchases, baskets and the endless treasure.</summary>
internal sealed class PurchasesFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new IapManager());
        context.AddServiceToRegister(new IAPBasketManager());
        context.AddServiceToRegister(new EndlessTreasureManager());
    }
}
