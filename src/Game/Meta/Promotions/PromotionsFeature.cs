/*
 * Wires promotions into the app: it binds the promotion modal to its view, registers the services,
 * and adds two automatic popup handlers that both work through the one PromotionManager.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content.Resources;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Promotions.Questions;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions;

/// <summary>Offers, surveys and announcements, with their side buttons and banners.</summary>
internal sealed class PromotionsFeature : Feature
{
    /// <summary>
    /// PromotionManager.ShowPromotionModal creates its modal by this same type, so the two must
    /// stay in step.
    /// </summary>
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<GenericPromoController, IGenericPromoViewPresenter>(ModalsType.GenericPromo);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new PromotionManager());
        context.AddServiceToRegister(new PromotionsResourceManager());
        context.AddServiceToRegister(new BannerManager());
        context.AddServiceToRegister<IReviewManager>(new UnavailableReviewManager());
        // The handler's constructor resolves PromotionManager, so the factory must be given a
        // context that can supply it.
        context.AddAutoPopupHandler(
            PriorityHandlerNames.PromotionHigh,
            static services => new PromotionPriorityHandler(services, PromotionAutoShowPriority.High));
        // Priorities are compared for equality, so the High handler passes over a Low promotion
        // and leaves it to this one.
        context.AddAutoPopupHandler(
            PriorityHandlerNames.PromotionLow,
            static services => new PromotionPriorityHandler(services, PromotionAutoShowPriority.Low));
    }
}
