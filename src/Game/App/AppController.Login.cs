using FBConfig;
using Tilewind.App.AsyncCommands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Links;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.App.Startup;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Content.Remote;
using Tilewind.Content.Resources;
using Tilewind.Core.Time;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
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
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Notifications;
using Tilewind.Services.Notifications.Push;
using Tilewind.Services.Settings;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.App;

// From the loaded configuration to the running game.
public sealed partial class AppController
{
    private const float LeastMaxSleptSeconds = 300;
    private const float SecondsPerMinute = 60;

    private double _maxSleptTime = LeastMaxSleptSeconds;
    private bool _tokenSent;
    private bool _isConfigHandled;
    private bool _loginCompleted;
    private AppContext? _appContext;
    private GenericResourceProvider? _genericResourceProvider;
    private AssetBundleManager? _bundleManager;
    private AccountManager? _accountManager;
    private PlayerManager? _playerManager;
    private LocationManager? _locationManager;
    internal WalletManager? _walletManager;
    private LocalizationManager? _localizationManager;
    private IPriorityLoader? _priorityLoader;
    private GameEventManager? _gameEventManager;
    private UserSettings? _userSettings;
    private AsyncCommandManager? _asyncCommandManager;
    private RpcCommandManager? _rpcCommandManager;

    public void OnLoginCompleted()
    {
        try
        {
            IPlayer player = _accountManager!.LocalPlayer!;
            player.UpdateEconomy();
            PreAppContextSetup(player);
            IdentifyUser(_accountManager.Profile);
            _loginCompleted = true;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception on login callback {failure.Message} {failure.StackTrace}");
            throw;
        }
    }

    public void OnProfileLoaded()
    {
        SystemConfig system = _config!.TryGetDefaultFromDictionary<SystemConfig>();
        _accountManager?.Profile.UpdateProfileFromGameState(
            _accountManager.LocalPlayer?.PlayerDO, _locationManager!, system.IsNull() ? 0 : system.MaxProgressionLevel);
    }

    public void ScenePreInstantiate()
    {
        RefreshPushToken();
        _appContext = InitializeAppContext();
        _playerManager?.IncSessionsNumber();
        AppContextInjector.Inject(_appContext);
        PostAppContextSetup(_appContext);
        AnalyticsFeature.Start(_appContext);
        AdsFeature.Start(_appContext);
        DeepLinksFeature.Start(_appContext);
    }

    private static void IdentifyUser(Profile profile)
    {
        string userId = MultiDevice.GetUserId();
        Analytics.SetUserId(userId);
        CrashLoggerService.InitializeUser(new ErrorReportingUserMainProperties(
            userId, profile.HighestPassedLevelId ?? "", GetBrainCloudManager()?.ProfileId ?? ""));
        if (!profile.DetailedAnalyticsStateSet)
            profile.DetailedAnalyticsEnabled = true;

        MetricsManagerHelper.DetailedAnalytics = true;
    }

    private void OnConfigLoaded(ConfigLoadedEvent message) => HandleConfigAsync().Forget();

    private async Task HandleConfigAsync()
    {
        try
        {
            await OnConfigLoadedAsync();
        }
        finally
        {
            _isConfigHandled = true;
        }
    }

    private async Task OnConfigLoadedAsync()
    {
        IContext context = _globalContext!;
        ResolveServices(context);
        _screensManager.SetConfig(_config!, null);
        _localizationManager?.SetConfig(_config!, null);
        _localizationManager?.SubscribeToConfigUpdates();
        (context.Resolve<ILevelsOrderingManager>() as LevelsOrderingManager)?.SetupConfig(_config!);
        NotificationsFeature.Configure(context);
        _gameEventManager = new GameEventManager();
        await _transitionManager.InitAsync(_gameEventManager);
        _transitionManager.SetLocalizationManager(_localizationManager);
        _transitionManager.Load(context);
        SocialLinks.InitFromConfig(_config!);
        ReadSystemConfig();
        Analytics.SetSessionTimeout(_maxSleptTime);
        SubscribeToAccount();
        OnLoginSend();
        OnLoginCompleted();
        OnProfileLoaded();
        LoadingProcessTracker.UpdateSettings(_config!);
    }

    private void OnLoginSend()
    {
        _accountManager?.SendLoginCommand(applyChangesImmediately: false, callback: null);
        _rpcCommandManager?.SendAll();
        _walletManager = new WalletManager();

        // From now on, a connection error no longer restarts the game.
        SceneObject.Get<AppRestartOnRPCErrorDaemon>()?.Destroy();
    }

    /// <summary>
    /// Binds the services that keep a part of the player. It runs again when a server copy has replaced the player.
    /// </summary>
    private void PreAppContextSetup(IPlayer player)
    {
        IContext context = _globalContext!;
        _locationManager!.Init(_localizationManager!, _config!, context.Resolve<ILevelsOrderingManager>(), _playerManager!);
        _walletManager!.Init(_playerManager!, context.Resolve<AnalyticsPropertiesMonitor>());
        _playerManager!.Init(_walletManager, _serializer!);
        context.Resolve<TimeManager>().InstallDate = player.PlayerDO.InstallDate;
        _bundleManager?.CheckRemainingBundleNeedToBeDownloaded();
        PlayerProfileLocal.SetupPlayerManager(_playerManager);
    }

    private void ResolveServices(IContext context)
    {
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _bundleManager = context.Resolve<IBundleManager>() as AssetBundleManager;
        _accountManager = context.Resolve<IAccountManager>() as AccountManager;
        _playerManager = context.Resolve<IPlayerManager>() as PlayerManager;
        _locationManager = context.Resolve<ILocationManager>() as LocationManager;
        _priorityLoader = context.Resolve<IPriorityLoader>();
        _localizationManager = context.Resolve<ILocalizationManager>() as LocalizationManager;
        _userSettings = context.Resolve<UserSettings>();
        _asyncCommandManager = context.Resolve<IAsyncCommandManager>() as AsyncCommandManager;
        _rpcCommandManager = context.Resolve<RpcCommandManager>();
    }

    private void ReadSystemConfig()
    {
        SystemConfig system = _config!.TryGetDefaultFromDictionary<SystemConfig>();
        AccountTypeExtensions.Initialize(system);
        if (!system.IsNull() && system.BackgroundRestartTime > 0)
            _maxSleptTime = Math.Max(system.BackgroundRestartTime * SecondsPerMinute, LeastMaxSleptSeconds);
    }

    private AppContext InitializeAppContext()
    {
        var context = new AppContext();
        context.AddServiceToRegister(_bundlesBackgroundDownloader!);
        context.AddServiceToRegister(_screenRecorder!);
        context.AddServiceToRegister<IExternalLinksOpener>(
            new ExternalLinksOpener(this, _accountManager!, _globalContext!.Resolve<IPlayerManager>()));
        context.AddServiceToRegister<IWalletManager>(_walletManager!);
        context.AddServiceToRegister(new FlagsLoader(_assetsManager!));
        FeatureServices.AddAppServices(context, _globalContext!);
        context.RegisterContext(_globalContext);
        _screensManager.AddResourceManager(context.Resolve<PromotionsResourceManager>());
        _screensManager.AddResourceManager(context.Resolve<HudIconsResourceManager>());
        return context;
    }

    private void PostAppContextSetup(AppContext context)
    {
        GameEventsFeature.Start(context);
        RacesFeature.Start(context);
        RoyaleFeature.Start(context);
        TeamEventsFeature.Start(context);
        _bundlesBackgroundDownloader!.Setup();
        _userSettings!.Setup(_config!, context.Resolve<ILockManager>(), _locationManager);
        LeaderboardsFeature.Start(context);
        context.Resolve<AssetDownloadManager>().StartDowloadProcess();
        _asyncCommandManager!.Launch(context);
        context.Resolve<IHelpDeskManager>().Init(context);
        NotificationsFeature.Start(context);
        var tutorials = context.Resolve<ITutorialPlaybackController>();
        context.Resolve<GenericHudManager>().Init(context, tutorials);
        var scenes = context.Resolve<IEpisodicScenesManager>();
        scenes.Setup();
        context.Resolve<IDailyTasksManager>().Setup();
        context.Resolve<ChallengeTriviaManager>().Setup();
        (context.Resolve<IModalsManager>() as ModalsManager)?.ProvideOtherManagers(tutorials, scenes);
        context.Resolve<AsyncCommandGenerator>().Init(context);
        (context.Resolve<IScreensBuilder>() as ScreensBuilder)?.SetDefaultContext(context);
        (context.Resolve<IModalsBuilder>() as ModalsBuilder)?.SetDefaultContext(context);
        context.Resolve<ILivesManager>().Init();
        _themeManager!.Setup(context.Resolve<ILockManager>(), _gameEventManager!);
        tutorials.StartTutorial();
    }

    private void NotificationEnablingRequestedhandler(NotificationEnablingRequested message) => RefreshPushToken();

    private void RefreshPushToken()
    {
        if (AppDefinesConverter.EngineEditor || _tokenSent)
            return;

        try
        {
            _globalContext!.Resolve<INotificationService>().RefreshNotificationToken();
            _tokenSent = true;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Exception occured during Push Notification token refresh {failure.Message}", this);
        }
    }
}
