/*
 * Connects timed events to the app by registering their modal, resource manager, services and
 * automatic popups. AddAppServices publishes the manager that the app controller already holds,
 * and Start later resolves it and calls Setup, so the registration has to come first. Start casts
 * the service to GameEventManager, so registering another implementation of the interface would
 * make it throw.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Meta.GameEvents.Popups;
using Tilewind.Meta.GameEvents.Resources;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Registers the services and modals of timed events.</summary>
internal sealed class GameEventsFeature : Feature
{
    /// <summary>Builds the events, once the services of the running game exist.</summary>
    public static void Start(IContext context) => ((GameEventManager)context.Resolve<IGameEventManager>()).Setup();

    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<EndOfContentIntroModalController, IEventIntroModalViewPresenter>(ModalsType.EndOfContentIntroModal);

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        // One instance serves both as the registered service and as an entry in the screen
        // resources, so both users see the same object.
        var resources = new GameEventResourceManager();
        context.AddServiceToRegister<IGameEventResourceManager>(resources);
        screenResources.Add(resources);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // The root has made it, because the transitions need it before the other services exist.
        GameEventManager manager = AppController.GetGameEventManager()!;
        // Registers the existing object rather than a new one, so that code which got it from the
        // controller and code which resolves it share the same events.
        context.AddServiceToRegister<IGameEventManager>(manager);
        // Can be built without arguments because it resolves the event manager and the daily login
        // manager later, in InitializeByContext.
        context.AddServiceToRegister<IEventReminderSource>(new GameEventReminderSource());
        context.AddHudAssetReference(static name => new UnifiedCompetitionEventHudAssetReference(name));
        // The three popup handlers are passed as factories that take the services as an argument,
        // so none is built on this line; each is registered under its own priority name.
        context.AddAutoPopupHandler(
            PriorityHandlerNames.GameEventIntro, static services => new GameEventIntroModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.GameEventQualification,
            static services => new GameEventQualificationModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.GameEventEnd, static services => new GameEventEndModalPriorityHandler(services));
    }
}
