/*
 * Holds the objects that exist before the first start-up command and puts them into one
 * incremental context. The constructor creates what depends on other members, then CreateContext
 * registers everything, and last the command runner receives the finished context. Commands extend
 * that context later, and RunningGameServices passes it on when it registers the context of the
 * running game.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Content.Assets;
using Tilewind.Content.Bundles;
using Tilewind.Core.Bus;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Player.Login;
using Tilewind.Player.Login.Identity;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Themes;

namespace Tilewind.App.Startup;

/// <summary>Creates the services that the start-up commands need. The commands add all others to the same context.</summary>
internal sealed class StartupServices
{
    /// <summary>
    /// Property initialisers run before this body, so Config and BundlesDownloader can be used at
    /// once. The other properties are set here in a fixed order: CreateContext registers
    /// ConfigsLoader, Themes and LoadingCommands, which would still be null if it ran earlier.
    /// </summary>
    public StartupServices(AppController root, PopupManager popups)
    {
        ConfigsLoader = new ConfigsLoader(Config, StartupConfigs.AllResolvers);
        Themes = new ThemeManager(BundlesDownloader);
        LoadingCommands = root.SceneObject.GetOrAdd<ProgressCommandsManager>();
        Context = CreateContext(root, popups);
        // The runner is itself a service in the context, so it can get the context only after that
        // has been built.
        LoadingCommands.Init(Context);
    }

    public ProtobufSerializer Serializer { get; } = new();

    public Config.Config Config { get; } = new();

    public ConfigsLoader ConfigsLoader { get; }

    public IEventDispatcher Events { get; } = new MessageDispatcher();

    public BundlesBackgroundDownloaderManager BundlesDownloader { get; } = new();

    public BundlesConfigUpdater BundlesConfigUpdater { get; } = new();

    public IThemeManager Themes { get; }

    /// <summary>Runs the commands.</summary>
    public ProgressCommandsManager LoadingCommands { get; }

    public IncrementalContext Context { get; }

    /// <summary>Null until a command has created it.</summary>
    public AssetsManager? Assets { get; set; }

    private IncrementalContext CreateContext(AppController root, PopupManager popups)
    {
        var timeManager = new TimeManager();
        var messenger = new GameMessenger();
        // The bus needs its messenger before the subscription further down.
        GameMessengerBus.Init(messenger);

        var context = new IncrementalContext();
        context.AddServiceToRegister(popups);
        context.AddServiceToRegister(Serializer);
        // The root object serves under several interfaces; each needs its own registration, and
        // all of them lead to the same instance.
        context.AddServiceToRegister<IUrlOpener>(root);
        context.AddServiceToRegister<IConfig>(Config);
        context.AddServiceToRegister<IConfigsLoader>(ConfigsLoader);
        context.AddServiceToRegister<ICoroutineExecutor>(root);
        context.AddServiceToRegister<IRestartable>(root);
        context.AddServiceToRegister<IEngineContainer>(root);
        context.AddServiceToRegister<IUpdateDispatcher>(root);
        context.AddServiceToRegister<IPlayerLoginDataReciever>(root);
        // The type argument is inferred from the property, so this registers IEventDispatcher and
        // not MessageDispatcher. Themes likewise goes in as IThemeManager.
        context.AddServiceToRegister(Events);
        context.AddServiceToRegister<IAssetsManagerReceiver>(root);
        context.AddServiceToRegister(LoadingCommands);
        context.AddServiceToRegister(new ErrorMonitor());
        context.AddServiceToRegister(Themes);
        context.AddServiceToRegister(BundlesConfigUpdater);
        // One TimeManager is registered under both its interface and its class, so users of either
        // share the same time.
        context.AddServiceToRegister<ITimeController>(timeManager);
        context.AddServiceToRegister(timeManager);
        context.AddServiceToRegister<IGameMessenger>(messenger);
        // A component of the root scene object, reused if it is already attached.
        RPCService rpcService = root.SceneObject.GetOrAdd<RPCService>();
        context.AddServiceToRegister<IRPCService>(rpcService);
        context.AddServiceToRegister<IRpcComm>(new RpcComm());
        GameMessengerBus.Subscribe<RpcServiceMessage>(rpcService);
        context.AddServiceToRegister<ISignInManager>(new FirebaseSignInManager(new IdentityClient()));
        // Closes the first round of registrations; later commands add services and call
        // RegisterContext again.
        context.RegisterContext();
        return context;
    }
}
