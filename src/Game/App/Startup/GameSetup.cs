/*
 * Takes the start from the loaded configuration to the running game. OnConfigLoaded begins the
 * asynchronous part, which resolves the services, sets up screens, texts and transitions, sends
 * the login and binds the local player; Login waits until that part has ended. Services and Player
 * are filled on the way, so OnLoginCompleted, OnProfileLoaded and ScenePreInstantiate may run only
 * after that. ScenePreInstantiate then creates the app context, injects it and starts the features
 * that work with it.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Crashes;
using Tilewind.App.Links;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Notifications;
using Tilewind.Services.Notifications.Push;

namespace Tilewind.App.Startup;

/// <summary>Leads from the loaded configuration over the login to the running game.</summary>
internal sealed class GameSetup(AppController root, StartupServices startup)
{
    /// <summary>
    /// Both the initial value of MaxSleptSeconds and its lower bound: 300 seconds, which is five
    /// minutes.
    /// </summary>
    private const float LeastMaxSleptSeconds = 300;
    private const float SecondsPerMinute = 60;

    /// <summary>
    /// Set only after a refresh without an exception, so a failed attempt is repeated at the next
    /// request and a successful one is not.
    /// </summary>
    private bool _tokenSent;
    /// <summary>
    /// Tells LoginAsync that the handling has ended, whether it succeeded or threw.
    /// </summary>
    private bool _isConfigHandled;

    /// <summary>Null until the configuration has loaded.</summary>
    public LoadedServices? Services { get; private set; }

    /// <summary>Null until the configuration has loaded.</summary>
    public PlayerBinding? Player { get; private set; }

    /// <summary>The longest pause after which the game goes on without asking the server for news.</summary>
    public double MaxSleptSeconds { get; private set; } = LeastMaxSleptSeconds;

    public void NotificationEnablingRequestedhandler(NotificationEnablingRequested message) => RefreshPushToken();

    public void OnConfigLoaded(ConfigLoadedEvent message) => HandleConfigAsync().Forget();

    /// <summary>Logs in once the loaded configuration is handled, which happens beside the start-up commands.</summary>
    public void Login() => LoginAsync().Forget();

    public void OnLoginCompleted()
    {
        try
        {
            // Needs Services, Player and a local player; if one is null, the exception is logged
            // and thrown again below.
            IPlayer player = Services!.Accounts.LocalPlayer!;
            player.UpdateEconomy();
            Player!.Bind(player);
            IdentifyUser(Services.Accounts.Profile);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception on login callback {failure.Message} {failure.StackTrace}");
            // Passed on so that OnConfigLoadedAsync stops here and does not go on to
            // OnProfileLoaded with a player that is only partly bound.
            throw;
        }
    }

    public void OnProfileLoaded()
    {
        // Without a system configuration, 0 is passed as the highest progression level; without a
        // local player, null is passed as its data.
        SystemConfig system = startup.Config.TryGetDefaultFromDictionary<SystemConfig>();
        AccountManager accounts = Services!.Accounts;
        accounts.Profile.UpdateProfileFromGameState(
            accounts.LocalPlayer?.PlayerDO, Services.Locations, system.IsNull() ? 0 : system.MaxProgressionLevel);
    }

    public void ScenePreInstantiate()
    {
        RefreshPushToken();
        var game = new RunningGameServices(startup, Services!);
        // Services.Game is set before the injection and the starts below, so handlers that look
        // there, such as those of PlayerBinding, already find the context.
        AppContext context = Services!.Game = game.Create(root, Player!.Wallet);
        Services.Players.IncSessionsNumber();
        AppContextInjector.Inject(context);
        // The game's services start before the three features below, which receive the same
        // context.
        game.Start(context);
        AnalyticsFeature.Start(context);
        AdsFeature.Start(context);
        DeepLinksFeature.Start(context);
    }

    private static void IdentifyUser(Profile profile)
    {
        string userId = MultiDevice.GetUserId();
        Analytics.SetUserId(userId);
        CrashLoggerService.InitializeUser(new ErrorReportingUserMainProperties(
            MultiDevice.Mark(userId), profile.HighestPassedLevelId ?? "", AppController.GetBrainCloudManager()?.ProfileId ?? ""));
        // Writes a default only while the profile has no state of its own; a value set earlier
        // stays.
        if (!profile.DetailedAnalyticsStateSet)
            profile.DetailedAnalyticsEnabled = true;

        MetricsManagerHelper.DetailedAnalytics = true;
    }

    private async Task HandleConfigAsync()
    {
        try
        {
            await OnConfigLoadedAsync();
        }
        finally
        {
            // Runs after a failure too, because LoginAsync would otherwise wait without end.
            _isConfigHandled = true;
        }
    }

    private async Task OnConfigLoadedAsync()
    {
        // Comes first, since the steps below read Services. Its constructor resolves the services
        // at once, so they must be registered by now.
        Services = new LoadedServices(startup.Context);
        root._screensManager.SetConfig(startup.Config, null);
        Services.Localization.SetConfig(startup.Config, null);
        Services.Localization.SubscribeToConfigUpdates();
        (startup.Context.Resolve<ILevelsOrderingManager>() as LevelsOrderingManager)?.SetupConfig(startup.Config);
        NotificationsFeature.Configure(startup.Context);
        // From here on the method may continue in a later frame, while Login is perhaps already
        // waiting for its end.
        await root._transitionManager.InitAsync(Services.GameEvents);
        root._transitionManager.SetLocalizationManager(Services.Localization);
        root._transitionManager.Load(startup.Context);
        SocialLinks.InitFromConfig(startup.Config);
        // Has to precede the session time-out, which takes over the MaxSleptSeconds set here.
        ReadSystemConfig();
        Analytics.SetSessionTimeout(MaxSleptSeconds);
        Player = new PlayerBinding(startup, Services);
        // Subscribed before the login is sent, so that a profile update in answer to it is not
        // missed.
        Player.Subscribe();
        // The answer is not awaited and has no callback. The next steps use the local player at
        // hand, and a copy from the server arrives later through PlayerBinding.
        SendLogin();
        OnLoginCompleted();
        OnProfileLoaded();
        LoadingProcessTracker.UpdateSettings(startup.Config);
    }

    private void SendLogin()
    {
        Services!.Accounts.SendLoginCommand(applyChangesImmediately: false, callback: null);
        Services.RpcCommands.SendAll();

        // From now on, a connection error no longer restarts the game.
        root.SceneObject.Get<AppRestartOnRPCErrorDaemon>()?.Destroy();
    }

    private void ReadSystemConfig()
    {
        SystemConfig system = startup.Config.TryGetDefaultFromDictionary<SystemConfig>();
        AccountTypeExtensions.Initialize(system);
        // The configured time is in minutes: 10 gives 600 seconds, while 3 gives 180 and is raised
        // to 300. Zero, a negative number or a missing configuration leaves the value as it is.
        if (!system.IsNull() && system.BackgroundRestartTime > 0)
            MaxSleptSeconds = Math.Max(system.BackgroundRestartTime * SecondsPerMinute, LeastMaxSleptSeconds);
    }

    private async Task LoginAsync()
    {
        await Frames.Until(() => _isConfigHandled);
        startup.Context.Resolve<LoginManager>().Login();
    }

    private void RefreshPushToken()
    {
        if (AppDefinesConverter.EngineEditor || _tokenSent)
            return;

        try
        {
            startup.Context.Resolve<INotificationService>().RefreshNotificationToken();
            _tokenSent = true;
        }
        catch (Exception failure)
        {
            // Only logged, so a failed refresh does not keep ScenePreInstantiate from building the
            // game.
            EngineLog.Error($"Exception occured during Push Notification token refresh {failure.Message}", root);
        }
    }
}
