using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Timed events.</summary>
internal sealed class GameEventsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<EndOfContentIntroModalController, IComingSoonModalViewPresenter>(ModalsType.EndOfContentIntroModal);

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister<IGameEventResourceManager>(new GameEventResourceManager());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<IGameEventManager>(new GameEventManager());
}
