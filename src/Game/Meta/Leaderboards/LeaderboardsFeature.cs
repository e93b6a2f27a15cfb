/*
 * Wires the leaderboards and the weekly tournament into the app. The overrides register the
 * managers, the modals with their view presenters and the popup for the end of a tournament; the
 * static methods act on managers that are already registered. AddInitialManagers therefore has to
 * take effect before Start can resolve them.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Leaderboards;

/// <summary>The world, country and team leaderboards, and the weekly tournament.</summary>
internal sealed class LeaderboardsFeature : Feature
{
    /// <summary>Starts the managers and the first fetch, once the services of the running game exist.</summary>
    public static void Start(IContext appContext)
    {
        var leaderboards = appContext.Resolve<ILeaderboardManager>();
        leaderboards.Init(appContext);
        appContext.Resolve<WeeklyLeaderboardManager>().Init(appContext);
        // Comes last, so that both managers are initialised before the first scores are requested.
        leaderboards.LoadScores();
    }

    public static void Restart(IContext? globalContext)
    {
        // A null context or an unregistered manager is skipped, so a restart that comes too early
        // does nothing.
        globalContext?.Resolve<ILeaderboardManager?>(allowNull: true)?.Restart();
        globalContext?.Resolve<WeeklyLeaderboardManager?>(allowNull: true)?.Restart();
    }

    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<LeaderboardModalController, ILeaderboardViewPresenter>(ModalsType.LeaderboardModal);
        modals.RegisterView<WeeklyEventCongratsController, IWeeklyEventCongratsViewPresenter>(ModalsType.WeeklyEventCongrats);
    }

    public override void AddInitialManagers(IIncrementalContext context)
    {
        context.AddServiceToRegister<ILeaderboardManager>(new LeaderboardManager());
        context.AddServiceToRegister(new WeeklyLeaderboardManager());
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new WeeklyLeaderboardRewardsManager());
        context.AddAutoPopupHandler(
            PriorityHandlerNames.WeeklyTournamentEnd, static services => new WeeklyTournamentEndModalPriorityHandler(services));
    }
}
