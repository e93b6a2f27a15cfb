/*
 * Connects the team events to the app by registering their main modals, the manager, the HUD art
 * and two auto-popup handlers. AddAppServices supplies the manager, and Start resolves it later
 * and calls Setup, so the manager must be registered and initialized by then.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.TeamEvents.Battle;
using Tilewind.Meta.TeamEvents.Buttons;
using Tilewind.Meta.TeamEvents.Coop;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.TeamEvents;

/// <summary>The two events that teams play: the co-op and the battle.</summary>
internal sealed class TeamEventsFeature : Feature
{
    /// <summary>
    /// The cast throws if another implementation of ITeamEventManager is registered.
    /// </summary>
    public static void Start(IContext context) => ((TeamEventManager)context.Resolve<ITeamEventManager>()).Setup();

    public override void RegisterModals(ModalsBuilder modals)
    {
        // Both controllers share one presenter interface, so the ModalsType alone tells the two
        // registrations apart.
        modals.RegisterView<TeamCoopMainController, ITeamCoopMainPresenter>(ModalsType.TeamCoopEventMainModal);
        modals.RegisterView<TeamVsTeamMainController, ITeamCoopMainPresenter>(ModalsType.TeamVsTeamEventMainModal);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<ITeamEventManager>(new TeamEventManager());
        context.AddHudAssetReference(static uid => new TeamEventHudAssetReference(uid));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.TeamEventIntro, static services => new TeamEventIntroModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.TeamEvent, static services => new TeamEventModalPriorityHandler(services));
    }
}
