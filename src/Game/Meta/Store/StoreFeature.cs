using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content.Resources;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The store, promotions, banners and the prize wheel.</summary>
internal sealed class StoreFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<StoreModalController, IComingSoonModalViewPresenter>(ModalsType.Store);
        modals.RegisterView<OutOfMovesGachaController, IComingSoonModalViewPresenter>(ModalsType.OutOfMovesGacha);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new PromotionManager());
        context.AddServiceToRegister(new PromotionsResourceManager());
        context.AddServiceToRegister(new BannerManager());
        context.AddServiceToRegister(new GachaManager());
    }
}
