/*
 * Connects the collection event, the sweepstakes and the daily login to the game's modal and
 * service registries. RegisterModals ties a controller and a view presenter interface to each
 * modal type, while AddAppServices supplies the manager, the HUD asset and the popup handler of
 * the daily login. The class holds no state; each override only fills the builder or context that
 * it is given.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.GameEvents.Collecting.Modal;
using Tilewind.Meta.GameEvents.DailyLogin;
using Tilewind.Meta.GameEvents.Sweepstakes.Email;
using Tilewind.Meta.GameEvents.Sweepstakes.EventModal;
using Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;
using Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>The collection event, the sweepstakes, and its login calendar.</summary>
internal sealed class MilestoneEventsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<DailyCollectGameEventModalController, IDailyCollectGameEventViewPresenter>(
            ModalsType.DailyCollectInfo);
        modals.RegisterView<SweepstakesGameEventModalController, ISweepstakesGameEventViewPresenter>(
            ModalsType.SweepstakesEventModal);
        modals.RegisterView<SweepstakesMilestoneModalController, ISweepstakesMilestoneViewPresenter>(
            ModalsType.SweepstakesMilestoneModal);
        modals.RegisterView<SweepstakesMilestoneRewardController, ISweepstakesMilestoneRewardViewPresenter>(
            ModalsType.SweepstakesMilestoneRewardModal);
        modals.RegisterView<SweepstakesEmailModalController, ISweepstakesEmailViewPresenter>(ModalsType.SweepstakesEmailModal);
        modals.RegisterView<SweepstakesEmailSubmittedModalController, ISweepstakesEmailSubmittedViewPresenter>(
            ModalsType.SweepstakesSubmitModal);
        modals.RegisterView<DailyLoginModalController, IDailyLoginViewPresenter>(ModalsType.DailyLoginModal);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new DailyLoginManager());
        // The context gets a factory rather than an instance, and passes in the name when it calls
        // it.
        context.AddHudAssetReference(static name => new DailyLoginHudAssetReference(name));
        // The handler takes its services from the factory's argument; the static lambda cannot
        // capture the context of this method.
        context.AddAutoPopupHandler(
            PriorityHandlerNames.DailyLogin, static services => new DailyLoginModalPriorityHandler(services));
    }
}
