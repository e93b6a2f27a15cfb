using FBConfig;
using Tilewind.App.AsyncCommands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Links;
using Tilewind.App.Platform;
using Tilewind.App.Startup;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Content.Remote;
using Tilewind.Content.Resources;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Metrics;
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
    private AppContext? _appContext;
    private GenericResourceProvider? _genericResourceProvider;
    private AssetBundleManager? _bundleManager;
    private AccountManager? _accountManager;
    private PlayerManager? _playerManager;
    private WalletManager? _walletManager;
    private LocalizationManager? _localizationManager;
    private IPriorityLoader? _priorityLoader;
    private UserSettings? _userSettings;
    private AsyncCommandManager? _asyncCommandManager;
    private RpcCommandManager? _rpcCommandManager;

    /// <summary>The player is there: the game may refer to the account from now on.</summary>
    public void OnLoginCompleted()
    {
        _bundleManager?.CheckRemainingBundleNeedToBeDownloaded();
        Analytics.SetUserId(MultiDevice.GetUserId());
        MetricsManagerHelper.DetailedAnalytics = true;
        CrashLoggerService.InitializeUser(
            new ErrorReportingUserMainProperties(MultiDevice.GetUserId(), "", _accountManager?.Profile.Uid ?? ""));
    }

    public void OnProfileLoaded()
    {
        // Profiles hold nothing yet that the game state would change.
    }

    public void ScenePreInstantiate()
    {
        RefreshPushToken();
        _playerManager = _globalContext!.Resolve<IPlayerManager>() as PlayerManager;
        _walletManager = new WalletManager();
        if (_playerManager is not null)
        {
            _walletManager.Init(_playerManager, _globalContext.Resolve<AnalyticsPropertiesMonitor>());
            _playerManager.Init(_walletManager, _serializer!);
        }

        PlayerProfileLocal.SetupPlayerManager(_globalContext.Resolve<IPlayerManager>());
        _appContext = InitializeAppContext();
        _playerManager?.IncSessionsNumber();
        AppContextInjector.Inject(_appContext);
        PostAppContextSetup(_appContext);
        AnalyticsFeature.Start(_appContext);
        AdsFeature.Start(_appContext);
    }

    private void OnConfigLoaded(ConfigLoadedEvent message) => OnConfigLoadedAsync().Forget();

    private async Task OnConfigLoadedAsync()
    {
        IContext context = _globalContext!;
        ResolveServices(context);
        _screensManager.SetConfig(_config!, null);
        _localizationManager?.SetConfig(_config!, null);
        _localizationManager?.SubscribeToConfigUpdates();
        (context.Resolve<ILevelsOrderingManager>() as LevelsOrderingManager)?.SetupConfig(_config!);
        NotificationsFeature.Configure(context);
        await _transitionManager.InitAsync(null);
        _transitionManager.SetLocalizationManager(_localizationManager);
        _transitionManager.Load(context);
        SocialLinks.InitFromConfig(_config!);
        ReadSystemConfig();
        Analytics.SetSessionTimeout(_maxSleptTime);
        _accountManager?.SendLoginCommand(applyChangesImmediately: false, callback: null);
        _rpcCommandManager?.SendAll();

        // From now on a connection error no longer begins the game anew.
        SceneObject.Get<AppRestartOnRPCErrorDaemon>()?.Destroy();
        OnLoginCompleted();
        OnProfileLoaded();
        LoadingProcessTracker.UpdateSettings(_config!);
    }

    private void ResolveServices(IContext context)
    {
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _bundleManager = context.Resolve<IBundleManager>() as AssetBundleManager;
        _accountManager = context.Resolve<IAccountManager>() as AccountManager;
        _priorityLoader = context.Resolve<IPriorityLoader>();
        _localizationManager = context.Resolve<ILocalizationManager>() as LocalizationManager;
        _userSettings = context.Resolve<UserSettings>();
        _asyncCommandManager = context.Resolve<IAsyncCommandManager>() as AsyncCommandManager;
        _rpcCommandManager = context.Resolve<RpcCommandManager>();
    }

    private void ReadSystemConfig()
    {
        SystemConfig system = _config!.TryGetDefaultFromDictionary<SystemConfig>();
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
        FeatureServices.AddAppServices(context, _globalContext!);
        context.RegisterContext(_globalContext);
        _screensManager.AddResourceManager(context.Resolve<PromotionsResourceManager>());
        _screensManager.AddResourceManager(context.Resolve<HudIconsResourceManager>());
        return context;
    }

    private void PostAppContextSetup(AppContext context)
    {
        _bundlesBackgroundDownloader!.Setup();
        context.Resolve<AssetDownloadManager>().StartDowloadProcess();
        _asyncCommandManager!.Launch(context);
        NotificationsFeature.Start(context);
        context.Resolve<AsyncCommandGenerator>().Init(context);
        (context.Resolve<IScreensBuilder>() as ScreensBuilder)?.SetDefaultContext(context);
        (context.Resolve<IModalsBuilder>() as ModalsBuilder)?.SetDefaultContext(context);
        context.Resolve<ILivesManager>().Init();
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
