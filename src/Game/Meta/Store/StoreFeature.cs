using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content.Resources;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Store;

/// <summary>The store, promotions and banners.</summary>
internal sealed class StoreFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<StoreModalController, IStoreModalViewPresenter>(ModalsType.Store);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new PromotionManager());
        context.AddServiceToRegister(new PromotionsResourceManager());
        context.AddServiceToRegister(new BannerManager());
    }
}
