using Tilewind.App.AsyncCommands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Cities;
using Tilewind.Content.Images;
using Tilewind.Content.Levels;
using Tilewind.Content.Locations;
using Tilewind.Content.Remote;
using Tilewind.Content.Resources;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Races;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Meta.Store;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Services.Ads;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Notifications;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Popups;

namespace Tilewind.App.Startup;

/// <summary>Which class stands behind the services of each feature, in the order in which the start makes them.</summary>
internal static class FeatureServices
{
    /// <summary>As soon as there is configuration.</summary>
    public static void AddStartupManagers(IIncrementalContext context, BrainCloudManager brainCloudManager)
    {
        context.AddServiceToRegister<IDeepLinkNotifier>(new DeepLinkManager());
        context.AddServiceToRegister(brainCloudManager);
        context.AddServiceToRegister<ILevelsOrderingManager>(new LevelsOrderingManager());
        context.RegisterContext();
    }

    /// <summary>The player and everything that speaks to the servers.</summary>
    public static void AddInitialManagers(IIncrementalContext context)
    {
        SceneObject root = context.Resolve<IEngineContainer>().SceneObject;
        context.AddServiceToRegister<IAsyncCommandManager>(root.Get<AsyncCommandManager>()!);
        context.AddServiceToRegister(root.Get<AsyncCommandGenerator>()!);
        context.AddServiceToRegister<IAccountManager>(new AccountManager());
        context.AddServiceToRegister<ILeaderboardManager>(new LeaderboardManager());
        context.AddServiceToRegister(new LocationBundleManager());
        context.AddServiceToRegister(new LoginManager());
        context.AddServiceToRegister<INotificationManager>(new NotificationManager());
        context.AddServiceToRegister<IPlayerManager>(new PlayerManager());
        context.RegisterContext();
    }

    /// <summary>What loads the content of screens; those given back are asked at every change of the screen, in this order.</summary>
    public static IReadOnlyList<ISpecializedResourceManager> AddResourceManagers(IIncrementalContext context)
    {
        SceneObject root = context.Resolve<IEngineContainer>().SceneObject;
        AssetDownloadManager downloads = root.Get<AssetDownloadManager>()!;
        RemoteAssetLoader.Instance.SetAssetDownloadManager(downloads);
        var episodes = new EpisodeResourceManager();
        context.AddServiceToRegister(episodes);
        var mainProgression = new MainProgressionResourceManager();
        context.AddServiceToRegister<IMainProgressionResourceManager>(mainProgression);
        context.AddServiceToRegister<IGameEventResourceManager>(new GameEventResourceManager());
        context.AddServiceToRegister<ICityAssetsProvider>(new CityAssetProviderWrapper());
        context.AddServiceToRegister(new CurrencyIconsLoader(context.Resolve<IAssetsManager>()));
        context.AddServiceToRegister(new ImageContentCacheSystem());
        context.AddServiceToRegister(root.GetOrAdd<ImageContentLoadSystem>());
        context.AddServiceToRegister(new SpawnerSettingsManager());
        context.AddServiceToRegister<ILevelLoader>(new M3LLoader());
        context.AddServiceToRegister<IMatch3ResourceHelper>(new Match3ResourceHelper(editorMode: false));
        context.AddServiceToRegister<IInputManager>(new InputManager());
        context.AddServiceToRegister(new PlayerSaveGameMonitor());
        context.AddServiceToRegister(new InboxManager(context.Resolve<IEventDispatcher>()));
        context.AddServiceToRegister(downloads);
        context.RegisterContext();
        return [episodes, mainProgression];
    }

    /// <summary>The services of the running game, which exist once the player has logged in.</summary>
    public static void AddAppServices(AppContext context, IContext globalContext)
    {
        LocationManager locations = CreateLocationManager(globalContext);
        context.AddServiceToRegister(CreatePlayerComEventsManager(globalContext));
        context.AddServiceToRegister<ILocationManager>(locations);
        context.AddServiceToRegister<ILockManager>(CreateLockManager(globalContext, locations));
        context.AddServiceToRegister(new Match3LockListener());
        context.AddServiceToRegister<ILevelByFlowProvider>(new LevelByFlowProvider());
        context.AddServiceToRegister(new GenericHudManager());
        context.AddServiceToRegister(new AutoPopupManager());
        context.AddServiceToRegister(new DeepLinkExecutionManager());
        context.AddServiceToRegister(new PromotionManager());
        context.AddServiceToRegister(new PromotionsResourceManager());
        context.AddServiceToRegister(new HudIconsResourceManager());
        context.AddServiceToRegister<IOverlayDialogManager>(new OverlayDialogManager(globalContext.Resolve<PopupManager>()));
        AddEconomy(context);
        AddEvents(context);
        AddLevels(context);
    }

    private static void AddEvents(AppContext context)
    {
        context.AddServiceToRegister<IGameEventManager>(new GameEventManager());
        context.AddServiceToRegister<IRaceEventManager>(new RaceEventManager());
        context.AddServiceToRegister<IRoyaleEventManager>(new RoyaleEventManager());
        context.AddServiceToRegister<ITeamEventManager>(new TeamEventManager());
        context.AddServiceToRegister(new WeeklyLeaderboardManager());
        context.AddServiceToRegister(new ChallengeTriviaManager());
        context.AddServiceToRegister<ISocialManager>(new SocialManager());
        context.AddServiceToRegister(new BannerManager());
        context.AddServiceToRegister(new GachaManager());
        context.AddServiceToRegister(new VideoAdManager());
    }

    private static void AddLevels(AppContext context)
    {
        context.AddServiceToRegister<ITutorialPlaybackController>(new TutorialPlaybackController());
        context.AddServiceToRegister(new FlowController());
        context.AddServiceToRegister(new SimpleActionController());
        context.AddServiceToRegister(new LevelNarrativeController());
        context.AddServiceToRegister<IEpisodeTaskManager>(new EpisodeTaskManager());
        context.AddServiceToRegister(new LevelStarter());
        context.AddServiceToRegister(new DebugLevelStarter());
        context.AddServiceToRegister(new SideMapLevelStarter());
    }

    private static void AddEconomy(AppContext context)
    {
        context.AddServiceToRegister<IUIWalletManager>(new UIWalletManager());
        context.AddServiceToRegister<ILivesManager>(new LivesManager());
        context.AddServiceToRegister<IBoosterManager>(new BoostersManager());
        context.AddServiceToRegister(new SdbManager());
        context.AddServiceToRegister<IButlerGiftManager>(new ButlerGiftManager());
    }

    private static LockManager CreateLockManager(IContext context, ILocationManager locations)
    {
        var config = context.Resolve<IConfig>();
        var texts = new LockReasonTextManager(
            context.Resolve<ILocalizationManager>(), config, context.Resolve<ILevelsOrderingManager>());
        return new LockManager(config, new LockEvaluationManager(locations), texts);
    }

    private static LocationManager CreateLocationManager(IContext context)
    {
        var manager = new LocationManager();
        manager.Init(
            context.Resolve<ILocalizationManager>(),
            context.Resolve<IConfig>(),
            context.Resolve<ILevelsOrderingManager>(),
            context.Resolve<IPlayerManager>());
        return manager;
    }

    /// <summary>Everything but invitations to matches goes to the inbox.</summary>
    private static PlayerComEventsManager CreatePlayerComEventsManager(IContext context)
    {
        var manager = new PlayerComEventsManager();
        manager.AddEventHandler(PlayerComEventType.Invite, new FriendshipRequestedEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.FriendshipAccepted, new FriendshipAcceptedEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.LifeReceived, new ReceiveGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.GiftReceived, new ReceiveGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.GiftRequest, new RequestGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.BuddyGiftReceived, new ReceiveBuddyGiftEventHandler(context));
        return manager;
    }
}
