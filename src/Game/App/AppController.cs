/*
 * Acts as the entry point of the running game and as a static access point to its main services.
 * OnCreated prepares process-wide settings and publishes the instance; OnStarted then builds the
 * start-up, setup, pause and restart helpers and starts the command queue. After that the frame
 * callbacks drive subscribers through events and send RPC batches at intervals. Most public
 * methods forward to a helper, so they depend on how far the start-up has come. OnDestroyed undoes
 * the subscriptions and withdraws the instance.
 */
using System.Collections;
using System.Globalization;
using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Audio;
using Tilewind.App.Commands;
using Tilewind.App.Logging;
using Tilewind.App.Performance;
using Tilewind.App.Startup;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config.Resolvers;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Core;
using Tilewind.Core.Components;
using Tilewind.Core.Culling;
using Tilewind.Core.Serialization;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.Analytics.Recording;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.App;

/// <summary>
/// The root of the game. It begins the start-up, updates the services that are not components, and restarts the game.
/// </summary>
public sealed class AppController
    : QzvComponent,
        ICoroutineExecutor,
        IRestartable,
        IPlayerLoginDataReciever,
        IUrlOpener,
        IEngineContainer,
        IAssetsManagerReceiver,
        IUpdateDispatcher
{
    /// <summary>
    /// Names the stored counter. Changing it would make the count start afresh for existing
    /// players.
    /// </summary>
    private const string SessionCountKey = "user/sessionCount";

    /// <summary>The number of frames between updates of the RPC batches and bundle loads.</summary>
    private const int RpcFramesInterval = 15;

    /// <summary>
    /// Set in OnCreated and cleared in OnDestroyed. The static getters go through it and return
    /// null while it is empty.
    /// </summary>
    private static readonly ProcessValue<AppController?> s_instance = new(null);
    /// <summary>
    /// Limits the error in TickPriorityLoader to one report per restart, which would otherwise
    /// repeat at each interval.
    /// </summary>
    private static readonly ProcessValue<bool> s_tickPlayerErrorReported = new(false);

    /// <summary>
    /// The authored fields are filled from outside this class, and the null-forgiving initialisers
    /// only quiet the compiler. OnStarted uses several of them without a check.
    /// </summary>
    [Authored]
    internal ScreensManager _screensManager = null!;

    [Authored]
    internal ModalsManager _modalsManager = null!;

    [Authored]
    internal TransitionManager _transitionManager = null!;

    /// <summary>
    /// Unlike the other authored fields this one may be absent, and null is then passed on as the
    /// default curtain.
    /// </summary>
    [Authored]
    internal AnimatorShowable? _curtain;

    [Authored]
    internal LoadingViewPresenter _loadingScreenViewPresenter = null!;

    [Authored]
    internal PopupManager _popupManager = null!;

    [Authored]
    internal FPSTracker _fpsTracker = null!;

    // Null until the first frame.
    private StartupServices? _startup;
    /// <summary>
    /// The helpers are created together in OnStarted. Until then pauses and restarts are ignored,
    /// while the login and profile callbacks below would fail.
    /// </summary>
    private GameSetup? _setup;
    private AppPauses? _pauses;
    private GameRestart? _restart;
    /// <summary>
    /// The frame of the last RPC update, which starts at zero.
    /// </summary>
    private int _lastRpcFrameSend;

    /// <summary>
    /// Lets services that are not components take part in the frame loop, through
    /// IUpdateDispatcher. Subscribers must detach themselves, because this class does not clear the
    /// list.
    /// </summary>
    public event Action? OnUpdate;

    public event Action? OnFixedUpdate;

    public event Action? OnLateUpdate;

    /// <summary>The tables that are read before anything else.</summary>
    public static IReadOnlyList<IConfigResolver> AllResolvers => StartupConfigs.AllResolvers;

    /// <summary>
    /// Assigned in OnCreated, because its constructor needs the session count.
    /// </summary>
    internal ScreenRecorder ScreenRecorder { get; private set; } = null!;

    /// <summary>Null until the configuration has loaded.</summary>
    internal WalletManager? Wallet => _setup?.Player?.Wallet;

    public static IReadOnlyList<IConfigResolver> GetConfigTypesToLoad() => AllResolvers;

    /// <summary>Null when no game runs.</summary>
    public static BrainCloudManager? GetBrainCloudManager() => s_instance.Value?.SceneObject.Get<BrainCloudManager>();

    /// <summary>Null until the configuration has loaded.</summary>
    public static AccountManager? GetAccountManager() => s_instance.Value?._setup?.Services?.Accounts;

    /// <summary>Null until the configuration has loaded. It is set up with the services of the running game.</summary>
    public static GameEventManager? GetGameEventManager() => s_instance.Value?._setup?.Services?.GameEvents;

    /// <summary>Null until the account begins to load.</summary>
    public static ILeaderboardManager? GetLeaderboardManager() =>
        s_instance.Value?._startup?.Context.Resolve<ILeaderboardManager?>(allowNull: true);

    /// <summary>Null until the player has logged in.</summary>
    public static ITeamEventManager? GetTeamEventManager() =>
        s_instance.Value?._setup?.Services?.Game?.Resolve<ITeamEventManager>();

    /// <summary>Null until the player has logged in.</summary>
    public static LocalNotificationsScheduler? GetLocalNotificationsScheduler() =>
        s_instance.Value?._setup?.Services?.Game?.Resolve<LocalNotificationsScheduler>();

    /// <summary>True when no game runs.</summary>
    public static bool IsDestroyed() => s_instance.Value is null;

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    /// <summary>
    /// Null and empty addresses are ignored without a message.
    /// </summary>
    public void OpenUrl(string? url)
    {
        if (!string.IsNullOrEmpty(url))
            OtherPrograms.Open(url);
    }

    /// <summary>
    /// An implementation other than AssetsManager is stored as null, because of the cast.
    /// </summary>
    public void SetAssetManager(IAssetsManager assetsManager) => _startup!.Assets = assetsManager as AssetsManager;

    /// <summary>
    /// Valid only after OnStarted, as are the two methods below.
    /// </summary>
    public void OnLoginCompleted() => _setup!.OnLoginCompleted();

    public void OnProfileLoaded() => _setup!.OnProfileLoaded();

    public void ScenePreInstantiate() => _setup!.ScenePreInstantiate();

    /// <summary>
    /// Does nothing before OnStarted, when there is no run to restart yet.
    /// </summary>
    public void Restart(bool logout) => _restart?.Run(logout);

    protected override void OnCreated()
    {
        // Files and requests must not depend on the player's regional settings.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        // These defaults cover threads that have not set a culture of their own. With the
        // invariant culture, 1.5 is written with a point whatever the region.
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        MessagePackBootstrap.Init();
        MemoryAdviceApi.Initialize();
        MetricsManagerHelper.InitializeTechKpiManagers();
        LoadingProcessTracker.Reset();
        // Counts this launch: a stored 4 becomes 5. It is saved at once, so a later crash does not
        // lose the count, and the recorder receives the same number.
        int sessionCount = Preferences.GetInt(SessionCountKey) + 1;
        Preferences.Set(SessionCountKey, sessionCount);
        Preferences.Save();
        ScreenRecorder = new ScreenRecorder(sessionCount);
        ScreenRecorder.SetRecordingMode();

        s_instance.Value = this;
        MemoryAdviceApi.RegisterMemoryStateWarn(MemoryTracker.OnLowMemory);
        // Each handler added here is removed in OnDestroyed; otherwise the event would keep a
        // destroyed controller alive and go on calling it.
        AppEvents.Paused.Add(OnApplicationPause);
        AppEvents.Quitting.Add(OnApplicationQuit);
        QzvDebug.Initialize();
        CustomScreen.Init();
        LogStep(LoadingProcessTracker.CommandNameAppControllerAwake);
    }

    protected override void OnStarted()
    {
        _fpsTracker.StartRecording();
        PerformanceMetricsManager.SetupFpsTracker();
        // The construction order follows the dependencies: the setup needs the start-up services,
        // and the pause and restart helpers need both.
        _startup = new StartupServices(this, _popupManager);
        _setup = new GameSetup(this, _startup);
        _pauses = new AppPauses(_startup, _setup);
        _restart = new GameRestart(this, _startup, _setup);
        _transitionManager.SetDefaultCurtain(_curtain);
        // All commands are queued before Start is called below, so the queue is complete when it
        // begins.
        foreach (CommandBase command in new StartupSequence(this, _startup, _setup).CreateCommands())
            _startup.LoadingCommands.AddCommand(command);

        LogStep(LoadingProcessTracker.CommandNameAppControllerStart);
        _startup.LoadingCommands.Start();
    }

    protected override void OnFrame() => OnUpdate?.Invoke();

    protected override void OnFixedStep() => OnFixedUpdate?.Invoke();

    protected override void OnLateFrame()
    {
        int frame = GameLoop.Current.Frame;
        // With the last update at frame 0, frame 15 is skipped because 15 is not greater than 15,
        // and frame 16 sends. The next update comes at frame 32 at the earliest.
        if (frame - _lastRpcFrameSend > RpcFramesInterval)
        {
            _lastRpcFrameSend = frame;
            // Until the services have loaded, these calls are skipped, but the frame is still
            // recorded, so the interval keeps running.
            _setup?.Services?.RpcCommands.SendAll();
            _setup?.Services?.RpcCommands.HandleStashedCommands();
            TickPriorityLoader();
        }

        // Raised each frame, outside the interval check, and after any RPC update of the same
        // frame.
        OnLateUpdate?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AppEvents.Paused.Remove(OnApplicationPause);
        AppEvents.Quitting.Remove(OnApplicationQuit);
        // Detaches the player's bindings, which would otherwise outlive this component.
        _setup?.Player?.Unsubscribe();
        (_startup?.Events as IDisposable)?.Dispose();
        // During a restart a new controller may already have taken the slot, and clearing it then
        // would make the running game look destroyed.
        if (ReferenceEquals(s_instance.Value, this))
            s_instance.Value = null;
    }

    private static void LogStep(string step) =>
        LoadingProcessTracker.LogStep(step, LoadingProcessTracker.ScreenNameMain, LoadingProcessTracker.ScreenNameSplash);

    private void OnApplicationPause(bool pause) => _pauses?.OnApplicationPause(pause);

    /// <summary>
    /// The order matters: players are told about the background while the contexts still exist, and
    /// the database is flushed after the release so that late changes are included.
    /// </summary>
    private void OnApplicationQuit()
    {
        AudioProxy.StopMusicImmediately();
        _setup?.Services?.Players.SendAppToBackground();
        _startup?.Context.Releaser.ReleaseContext();
        _setup?.Services?.Game?.Releaser.ReleaseContext();
        DbManager.Flush();
        LastingFiles.Retry();
    }

    /// <summary>
    /// The loader is left alone while a restart resets it. The first blocked tick of a restart
    /// reports an error and later ones stay silent.
    /// </summary>
    private void TickPriorityLoader()
    {
        if (_restart?.IsRunning != true)
        {
            // Rearms the report, so that the next restart can log its own error.
            s_tickPlayerErrorReported.Value = false;
            _setup?.Services?.PriorityLoader.Tick();
        }
        else if (!s_tickPlayerErrorReported.Value)
        {
            s_tickPlayerErrorReported.Value = true;
            QzvDebug.LogError(LogCat.General, "Trying to Tick PriorityLoader while Game is restarting");
        }
    }
}
