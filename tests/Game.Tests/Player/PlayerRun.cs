using Engine.Scene;
using Engine.Testing;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Content.Bundles;
using Tilewind.Core.Bus;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Haptics;
using Tilewind.Services.Settings;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Player;

/// <summary>The player services of one run of the game. The next run on the same stage loads what this one saved.</summary>
public sealed class PlayerRun : IUpdateDispatcher, IPlayerLoginDataReciever, IDisposable
{
    /// <summary>
    /// Steps the stage while it loads, so frames have already passed when a test gets the run.
    /// </summary>
    public PlayerRun(TestStage stage)
    {
        // Tests calculate with these numbers: five lives, 1800 seconds for each, and skill steps
        // of 0.25 after three ends in a row. Changing one changes what they must expect.
        Context.AddServiceToRegister<IConfig>(ConfigTables.Of(
            ConfigTables.Table<DefaultNamesConfig, DefaultNamesConfigT>(
                new DefaultNamesConfigT { Uid = "default", FirstWord = ["Sunny"], SecondWord = ["Otter"] }),
            ConfigTables.Table<LivesConfig, LivesConfigT>(
                new LivesConfigT { Uid = "default", MaxLives = 5, LifeRefillDurationInSeconds = 1800 }),
            ConfigTables.Table<PlayerSkillConfig, PlayerSkillConfigT>(
                new PlayerSkillConfigT
                {
                    Uid = "default",
                    WinRateThreshold = 90,
                    WinSkillStep = 0.25f,
                    LoseSkillStep = 0.25f,
                    NotNearWinThreshold = 3,
                    NotNearLossThreshold = 3,
                    WinWhenAimToLoseThreshold = 3,
                    LoseWhenAimToWinThreshold = 3,
                    WinValueForNearLoss = 0.5f,
                    WinSkillModifierCap = [-0.25f, 1],
                    LoseSkillModifierCap = [-1, 0.25f],
                })));
        Context.AddServiceToRegister<IEventDispatcher>(Dispatcher);
        // The run is its own update source, so services that subscribe hear only from Update
        // below.
        Context.AddServiceToRegister<IUpdateDispatcher>(this);
        Context.AddServiceToRegister<IPlayerLoginDataReciever>(this);
        Context.AddServiceToRegister<IBundleManager>(new FakeBundles());
        Context.AddServiceToRegister(new SceneObject("Server").Add<BrainCloudManager>());
        Context.AddServiceToRegister<IGameMessenger>(new GameMessenger());
        Context.AddServiceToRegister(StandIn.For<IScreensManager>());
        Context.AddServiceToRegister(new ProtobufSerializer());
        Context.AddServiceToRegister(new TimeManager());
        Context.AddServiceToRegister<IAccountManager>(Accounts);
        Context.AddServiceToRegister<IPlayerManager>(Players);
        // Has to come before RegisterContext, so that these services are present when the context
        // is registered and the account starts.
        AddWhatTheAccountNeeds();
        Context.RegisterContext();
        Task loading = Accounts.Init(Context);
        // Loading goes on only while the stage steps; a failed or endless load ends here instead
        // of in a test's own checks.
        Assert.True(stage.StepUntil(() => loading.IsCompletedSuccessfully));

        // The wallet takes the player manager and the player manager takes the wallet, so both
        // objects exist first and are joined here, after the account has loaded.
        Wallet.Init(Players);
        Players.Init(Wallet, new ProtobufSerializer());
        AppContext.AddServiceToRegister<IWalletManager>(Wallet);
        AppContext.AddServiceToRegister<IUIWalletManager>(StandIn.For<IUIWalletManager>());
        AppContext.AddServiceToRegister<ILivesManager>(Lives);
        AppContext.AddServiceToRegister<IBoosterManager>(Boosters);
        // Comes last, with Context handed over for the services registered earlier. Lives.Init is
        // not called, so a test that counts lives calls it itself.
        AppContext.RegisterContext(Context);
    }

    public event Action? OnUpdate;

    /// <summary>
    /// Handlers are accepted and dropped: a run raises no fixed or late updates.
    /// </summary>
    event Action IUpdateDispatcher.OnFixedUpdate
    {
        add { }
        remove { }
    }

    event Action IUpdateDispatcher.OnLateUpdate
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Holds what has to exist before the login; AppContext holds what comes after it.
    /// </summary>
    public IncrementalContext Context { get; } = new();

    /// <summary>The services that exist once the player has logged in.</summary>
    public EngineContext AppContext { get; } = new();

    public MessageDispatcher Dispatcher { get; } = new();

    public AccountManager Accounts { get; } = new();

    public PlayerManager Players { get; } = new();

    public WalletManager Wallet { get; } = new();

    public LivesManager Lives { get; } = new();

    public BoostersManager Boosters { get; } = new();

    /// <summary>
    /// Not null once the constructor has finished. It is read from the player manager each time, so
    /// it follows a change of player.
    /// </summary>
    public IInventory Inventory => Players.PlayerInventory!;

    /// <summary>
    /// Raises the one update event. Stepping the stage does not do this, so a test that depends on
    /// an update must call it.
    /// </summary>
    public void Update() => OnUpdate?.Invoke();

    public void Dispose()
    {
        // The services are released while the dispatcher still exists, so they can unsubscribe
        // from it.
        AppContext.Releaser.ReleaseContext();
        Dispatcher.Dispose();
    }

    /// <summary>
    /// The account reports its progress to the run, which has no screens to open; the constructor
    /// waits for the loading task instead.
    /// </summary>
    void IPlayerLoginDataReciever.OnLoginCompleted()
    {
    }

    void IPlayerLoginDataReciever.OnProfileLoaded()
    {
    }

    void IPlayerLoginDataReciever.ScenePreInstantiate()
    {
    }

    /// <summary>No backend answers, and nobody is signed in.</summary>
    private void AddWhatTheAccountNeeds()
    {
        Context.AddServiceToRegister(StandIn.For<ISignInManager>());
        Context.AddServiceToRegister(StandIn.For<IConfigsLoader>());
        Context.AddServiceToRegister(StandIn.For<IRestartable>());
        Context.AddServiceToRegister(StandIn.For<IRpcComm>());
        Context.AddServiceToRegister(StandIn.For<IModalsBuilder>());
        Context.AddServiceToRegister(StandIn.For<ILocalizationManager>());
        Context.AddServiceToRegister<ILocationManager>(new LocationManager());
        Context.AddServiceToRegister(StandIn.For<ILeaderboardManager>());
        Context.AddServiceToRegister(new UserSettings(StandIn.For<IVibrationsWrapper>()));
        Context.AddServiceToRegister(new SceneObject("Commands").Add<ScreenCommandManager>());
        Context.AddServiceToRegister(new GenericModalFactory());
        Context.AddServiceToRegister(new WeeklyLeaderboardManager());
        Context.AddServiceToRegister(new DeepLinkExecutionManager());
        Context.AddServiceToRegister(new DailyTriviaServerDataHandler());
    }
}
