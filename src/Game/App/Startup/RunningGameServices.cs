/*
 * Builds the context of the running game in two steps. Create collects the services, registers
 * them with the start-up context passed along, and gives the screens manager two resource
 * managers. Start then takes that same context and sets its managers going one after another, so
 * it must follow Create. Both draw on the objects made at start-up and on those loaded for the
 * player.
 */
using Tilewind.App.AsyncCommands;
using Tilewind.App.Links;
using Tilewind.Content.Remote;
using Tilewind.Content.Resources;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Notifications;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Creates the services of the running game after the login, and starts them in their order.</summary>
internal sealed class RunningGameServices(StartupServices startup, LoadedServices services)
{
    public AppContext Create(AppController root, WalletManager wallet)
    {
        var context = new AppContext();
        context.AddServiceToRegister(startup.BundlesDownloader);
        context.AddServiceToRegister(root.ScreenRecorder);
        context.AddServiceToRegister<IExternalLinksOpener>(
            new ExternalLinksOpener(root, services.Accounts, services.Players));
        context.AddServiceToRegister<IWalletManager>(wallet);
        // Assets is null until a start-up command has set it, so Create may only run after that.
        context.AddServiceToRegister(new FlagsLoader(startup.Assets!));
        FeatureServices.AddAppServices(context, startup.Context);
        context.RegisterContext(startup.Context);
        // Both resource managers are resolved from the new context, so these lines have to follow
        // RegisterContext.
        root._screensManager.AddResourceManager(context.Resolve<PromotionsResourceManager>());
        root._screensManager.AddResourceManager(context.Resolve<HudIconsResourceManager>());
        return context;
    }

    public void Start(AppContext context)
    {
        GameEventsFeature.Start(context);
        RacesFeature.Start(context);
        RoyaleFeature.Start(context);
        TeamEventsFeature.Start(context);
        startup.BundlesDownloader.Setup();
        // The user settings were registered during the start, but they need the lock manager,
        // which is resolved from the context given here.
        services.UserSettings.Setup(startup.Config, context.Resolve<ILockManager>(), services.Locations);
        LeaderboardsFeature.Start(context);
        context.Resolve<AssetDownloadManager>().StartDowloadProcess();
        services.AsyncCommands.Launch(context);
        context.Resolve<IHelpDeskManager>().Init(context);
        NotificationsFeature.Start(context);
        // Kept in a variable because the HUD and the modals manager receive the same controller
        // before it starts at the end.
        var tutorials = context.Resolve<ITutorialPlaybackController>();
        context.Resolve<GenericHudManager>().Init(context, tutorials);
        var scenes = context.Resolve<IEpisodicScenesManager>();
        scenes.Setup();
        context.Resolve<IDailyTasksManager>().Setup();
        context.Resolve<ChallengeTriviaManager>().Setup();
        (context.Resolve<IModalsManager>() as ModalsManager)?.ProvideOtherManagers(tutorials, scenes);
        // The generator is a component of the root scene object, registered by BackendFeature;
        // only here does it get the game's context.
        context.Resolve<AsyncCommandGenerator>().Init(context);
        (context.Resolve<IScreensBuilder>() as ScreensBuilder)?.SetDefaultContext(context);
        (context.Resolve<IModalsBuilder>() as ModalsBuilder)?.SetDefaultContext(context);
        context.Resolve<ILivesManager>().Init();
        startup.Themes.Setup(context.Resolve<ILockManager>(), services.GameEvents);
        // Comes last, so the tutorial begins when the managers above have been set up.
        tutorials.StartTutorial();
    }
}
