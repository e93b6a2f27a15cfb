/*
 * Wires the royale into the game. AddAppServices registers one RoyaleEventManager under its
 * interface, along with a HUD asset reference and three auto-popup handlers, and RegisterModals
 * ties the main modal's type to its controller and presenter. Start later resolves that same
 * manager and sets it up, so the services have to be registered before it runs.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Royale.Buttons;
using Tilewind.Meta.Royale.Round;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Royale;

/// <summary>Registers the royale, in which players who win seven levels in a row share a prize.</summary>
internal sealed class RoyaleFeature : Feature
{
    /// <summary>
    /// The cast relies on AddAppServices registering a RoyaleEventManager; another implementation
    /// of the interface would make it throw.
    /// </summary>
    public static void Start(IContext context) => ((RoyaleEventManager)context.Resolve<IRoyaleEventManager>()).Setup();

    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<RoyaleEventMainModalController, IRoyaleEventMainModalPresenter>(ModalsType.RoyaleEventMainModal);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<IRoyaleEventManager>(new RoyaleEventManager());
        context.AddHudAssetReference(static uid => new RoyaleEventHudAssetReference(uid));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.RoyaleEventIntro, static services => new RoyaleEventIntroModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.RoyaleEvent, static services => new RoyaleEventModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.RoyaleEventRoundWon, static services => new RoyaleEventRoundWonModalPriorityHandler(services));
    }
}
