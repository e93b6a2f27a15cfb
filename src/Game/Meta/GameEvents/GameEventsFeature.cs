using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Timed events, leaderboards and the weekly tournament.</summary>
internal sealed class GameEventsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<EndOfContentIntroModalController, IComingSoonModalViewPresenter>(ModalsType.EndOfContentIntroModal);

    public override void AddInitialManagers(IIncrementalContext context)
    {
        context.AddServiceToRegister<ILeaderboardManager>(new LeaderboardManager());
        context.AddServiceToRegister(new WeeklyLeaderboardManager());
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister<IGameEventResourceManager>(new GameEventResourceManager());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<IGameEventManager>(new GameEventManager());
}
