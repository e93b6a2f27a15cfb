/*
 * Builds the first services and the list of commands that bring the game up. PrepareStart creates
 * the serializer, configuration, loader and command manager, registers them in a global context,
 * and then queues the start-up commands in order. One of the last commands calls
 * OnLoadingCommandsCompleted, which starts the login. The login in turn waits until the loaded
 * configuration has been handled, so the two may finish in either order.
 */
using Tilewind.App.Commands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Startup;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Content.Assets;
using Tilewind.Content.Bundles;
using Tilewind.Core.Bus;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Player.Login;
using Tilewind.Player.Login.Identity;
using Tilewind.Ui.Themes;

namespace Tilewind.App;

// Creating the objects that the start-up commands need.
public sealed partial class AppController
{
    /// <summary>
    /// This field and the ones below stay null until PrepareStart runs. Code that uses them with a
    /// null-forgiving operator relies on that call having happened.
    /// </summary>
    private Config.Config? _config;
    private ConfigsLoader? _configsLoader;
    private ProgressCommandsManager? _loadingCommands;
    private ProtobufSerializer? _serializer;
    private IEventDispatcher? _eventDispatcher;
    private IncrementalContext? _globalContext;
    private BundlesBackgroundDownloaderManager? _bundlesBackgroundDownloader;
    private BundlesConfigUpdater? _bundlesConfigUpdater;
    private IThemeManager? _themeManager;
    private AssetsManager? _assetsManager;

    /// <summary>
    /// The order matters: CreateGlobalContext registers the serializer, configuration, loader and
    /// command manager without checking them for null, so all four must be assigned before it is
    /// called.
    /// </summary>
    private void PrepareStart()
    {
        _serializer = new ProtobufSerializer();
        _config = new Config.Config();
        _configsLoader = new ConfigsLoader(_config, AllResolvers);
        _loadingCommands = SceneObject.GetOrAdd<ProgressCommandsManager>();
        _globalContext = CreateGlobalContext();
        // The command manager is itself a service in the context, so it can receive the context
        // only after that has been built.
        _loadingCommands.Init(_globalContext);
        _transitionManager.SetDefaultCurtain(_curtain);
        // CreateStartupCommands is an iterator, so each command is constructed just before it is
        // added. The order of its yield statements is the order in the queue.
        foreach (CommandBase command in CreateStartupCommands())
            _loadingCommands.AddCommand(command);
    }

    /// <summary>Creates the context with the services that the start-up commands need. The commands add all others.</summary>
    private IncrementalContext CreateGlobalContext()
    {
        _eventDispatcher = new MessageDispatcher();
        _bundlesBackgroundDownloader = new BundlesBackgroundDownloaderManager();
        _bundlesConfigUpdater = new BundlesConfigUpdater();
        _themeManager = new ThemeManager(_bundlesBackgroundDownloader);
        var timeManager = new TimeManager();
        var messenger = new GameMessenger();
        // The bus needs its messenger before the RPC service subscribes through it further down.
        GameMessengerBus.Init(messenger);

        var context = new IncrementalContext();
        context.AddServiceToRegister(_popupManager);
        context.AddServiceToRegister(_serializer!);
        // The controller registers itself under several interfaces, so services can ask for a
        // single ability, such as opening an address or restarting, without depending on the whole
        // class.
        context.AddServiceToRegister<IUrlOpener>(this);
        context.AddServiceToRegister<IConfig>(_config!);
        context.AddServiceToRegister<IConfigsLoader>(_configsLoader!);
        context.AddServiceToRegister<ICoroutineExecutor>(this);
        context.AddServiceToRegister<IRestartable>(this);
        context.AddServiceToRegister<IEngineContainer>(this);
        context.AddServiceToRegister<IUpdateDispatcher>(this);
        context.AddServiceToRegister<IPlayerLoginDataReciever>(this);
        context.AddServiceToRegister(_eventDispatcher);
        context.AddServiceToRegister<IAssetsManagerReceiver>(this);
        context.AddServiceToRegister(_loadingCommands!);
        context.AddServiceToRegister(new ErrorMonitor());
        context.AddServiceToRegister(_themeManager);
        context.AddServiceToRegister(_bundlesConfigUpdater);
        // One instance is registered twice, under ITimeController and under its own type, so both
        // lookups share the same time state.
        context.AddServiceToRegister<ITimeController>(timeManager);
        context.AddServiceToRegister(timeManager);
        context.AddServiceToRegister<IGameMessenger>(messenger);
        RPCService rpcService = SceneObject.GetOrAdd<RPCService>();
        context.AddServiceToRegister<IRPCService>(rpcService);
        context.AddServiceToRegister<IRpcComm>(new RpcComm());
        GameMessengerBus.Subscribe<RpcServiceMessage>(rpcService);
        context.AddServiceToRegister<ISignInManager>(new FirebaseSignInManager(new IdentityClient()));
        // Comes after the registrations above, so that the context takes them in together.
        context.RegisterContext();
        return context;
    }

    /// <summary>
    /// The order is a contract between the commands, because later ones may resolve services that
    /// earlier ones added. Move one only after checking what it resolves and what it registers.
    /// </summary>
    private IEnumerable<CommandBase> CreateStartupCommands()
    {
        yield return new SocialAuthInitializerCommand();
        yield return new LoadVitalConfigsCommand(_configsLoader!);
        yield return Batch(
            new InitialAssetBundleCommand(),
            new LoadPriorityManagersCommand(_transitionManager, _screensManager, _modalsManager));
        yield return Batch(new RegisterModalsCommand(), new RegisterScreensCommand(_loadingScreenViewPresenter));
        yield return new LoadPriorityResourcesCommand();
        yield return new ShowLoadingScreenCommand();
        yield return new AttConsentCommand();
        yield return new RegisterAnalyticsCommand();
        // Both arguments are callbacks into this class. OnConfigLoaded is handed over here, long
        // before the command that follows the bundle configuration merge.
        yield return new BootstrapCommand(NotificationEnablingRequestedhandler, OnConfigLoaded);
        yield return new SetupRpcCommand();
        yield return new StartConfigLoaderCommand();
        yield return new SetupUserRelatedCommand();
        yield return new WaitForConfigWillBeLoaded();
        yield return new StartupManagersCommand();
        // The two debug commands are queued only when logging is enabled, so nothing after this
        // block may depend on what they set up.
        if (AppDefinesConverter.QzvLog)
        {
            yield return new LoadDebugConsoleCommand();
            yield return new LoadDebugManagersCommand();
        }

        yield return new InitialManagersCommand();
        yield return new LoadStartupObjectsCommand();
        yield return new RegisterNotificationsCommand();
        yield return new RegisterGlobalContextCommand();
        yield return new MergeBundleConfigsCommand();
        yield return new ExecuteOnConfigLoadedCommand();
        // Audio setup is placed in a sequence behind the generic resources, while the theme and
        // the bundle clean-up are batched beside that sequence.
        yield return Batch(
            Sequence(new LoadGenericResourcesCommand(), new AudioSetupCommand()),
            new InitThemeManagerCommand(),
            new BundleCleanupCommand());
        yield return new PostLandingScreenCommand();
        // Starts the login without waiting for it, so the queue moves on to the screen change
        // while the login may still be pending.
        yield return new CustomActionCommand(OnLoadingCommandsCompleted);
        yield return new WaitingForChangeScreenCommand();
    }

    /// <summary>
    /// Copies the commands out of the span, which is valid only during the call, into a new tracked
    /// batch. Called without arguments it returns an empty batch.
    /// </summary>
    private static CommandsBatch Batch(params ReadOnlySpan<CommandBase> commands)
    {
        var batch = new CommandsBatch(track: true);
        foreach (CommandBase command in commands)
            batch.AddCommand(command);

        return batch;
    }

    /// <summary>
    /// The counterpart of Batch for commands that depend on the order of their arguments.
    /// </summary>
    private static CommandsSequence Sequence(params ReadOnlySpan<CommandBase> commands)
    {
        var sequence = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        foreach (CommandBase command in commands)
            sequence.AddCommand(command);

        return sequence;
    }

    /// <summary>
    /// The task is not awaited, since the command that calls this expects a plain action.
    /// </summary>
    private void OnLoadingCommandsCompleted() => LoginAsync().Forget();

    /// <summary>
    /// The handler of the loaded configuration runs beside the start-up commands, and the local login builds on it.
    /// </summary>
    private async Task LoginAsync()
    {
        // If the configuration has been handled already, there is nothing left to wait for.
        // Otherwise the login is held back until the flag turns true.
        await Frames.Until(() => _isConfigHandled);
        _globalContext!.Resolve<LoginManager>().Login();
    }
}
