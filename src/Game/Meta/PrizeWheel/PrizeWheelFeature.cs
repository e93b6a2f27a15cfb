/*
 * Connects the prize wheels and the gift card to the app. RegisterModals pairs a modal type with
 * its controller and view interface, and the wheel controllers later open the claim modal through
 * the same types. AddAppServices supplies the GachaManager they resolve and the auto-popup handler
 * for the bonus spin.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.PrizeWheel.GiftCards;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>The two prize wheels and the gift card.</summary>
internal sealed class PrizeWheelFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<OutOfMovesGachaController, IOutOfMovesGachaViewPresenter>(ModalsType.OutOfMovesGacha);
        modals.RegisterView<StoreGachaController, IStoreGachaViewPresenter>(ModalsType.StoreGacha);
        modals.RegisterView<GachaClaimModalController, IGachaClaimModalViewPresenter>(ModalsType.GachaClaim);
        modals.RegisterView<BuddyGiftCardController, IBuddyGiftCardViewPresenter>(ModalsType.BuddyGiftCard);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // One instance serves both wheel controllers, so they grant and claim through the same
        // object.
        context.AddServiceToRegister(new GachaManager());
        context.AddAutoPopupHandler(
            PriorityHandlerNames.BonusSpin, static services => new BonusSpinModalPriorityHandler(services));
    }
}
