/*
 * Connects the races to the app: services, HUD asset, automatic popups and the three standings
 * modals. One manager instance is registered under two interfaces, so the game and the reminders
 * see the same races. Start later resolves that instance to set it up, which requires
 * AddAppServices to have registered it first.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Standings;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Races;

/// <summary>The plain race, the streak race and the rush.</summary>
internal sealed class RacesFeature : Feature
{
    /// <summary>
    /// Setup is called on the concrete class, so the cast fails if anything other than a
    /// RaceEventManager is registered under the interface.
    /// </summary>
    public static void Start(IContext context) => ((RaceEventManager)context.Resolve<IRaceEventManager>()).Setup();

    public override void RegisterModals(ModalsBuilder modals)
    {
        // The three modals share one presenter interface and differ in controller and modal type.
        modals.RegisterView<RaceEventModalController, IRaceCompetitionModalViewPresenter>(ModalsType.RaceEventCompetition);
        modals.RegisterView<FoodCarnivalModalController, IRaceCompetitionModalViewPresenter>(ModalsType.FoodEventCompetition);
        modals.RegisterView<DiscoRushModalController, IRaceCompetitionModalViewPresenter>(ModalsType.DiscoEventCompetition);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        var races = new RaceEventManager();
        context.AddServiceToRegister<IRaceEventManager>(races);
        context.AddServiceToRegister<IRaceReminderSource>(races);
        context.AddHudAssetReference(static uid => new UnifiedRaceEventHudAssetReference(uid));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.RaceEventIntro, static services => new RaceEventIntroModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.RaceEvent, static services => new RaceEventModalPriorityHandler(services));
    }
}
