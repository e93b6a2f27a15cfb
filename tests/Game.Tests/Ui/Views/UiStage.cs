/*
 * Sets up the game's main scene with its own screen and modal managers, and with fakes for assets,
 * bundles, texts and events. The constructor registers the services in one context, makes that the
 * root context and only then joins the managers through the blocker. A test next registers its
 * kinds with Modal or Screen, and may call UseTransitions to get more than the curtain. The stage
 * also serves as the restart and haptics service, so Restarts and Haptics show what was asked of
 * it. Dispose passes on to the TestStage.
 */
using Engine.Loop;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Content.Resources;
using Tilewind.Core.Ticks;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Haptics;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Tests.Meta;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui.Views;

/// <summary>The managers of screens and modals in the scene of the game, with test screens and modals.</summary>
internal sealed class UiStage : IRestartable, IVibrationsWrapper, IDisposable
{
    private readonly FakeGameEvents _events = new();

    /// <summary>
    /// Property initializers run before this body, so Stage, Context and both builders exist before
    /// the scene is copied.
    /// </summary>
    public UiStage()
    {
        SceneObject scene = Templates.Copy(Templates.Get("MainScene")!);
        Screens = scene.GetInChildren<ScreensManager>()!;
        Modals = scene.GetInChildren<ModalsManager>()!;
        var commands = scene.Add<ScreenCommandManager>();
        // Nothing has been registered in the context yet, so Init must not need a service from it.
        commands.Init(Context);

        Context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        Context.AddServiceToRegister<IThemeManager>(new ThemeManager(new BundlesBackgroundDownloaderManager()));
        Context.AddServiceToRegister<IGameEventResourceManager>(_events.Resources);
        Context.AddServiceToRegister<IConfig>(ConfigTables.Of(ConfigTables.Table<ScreenConfig, ScreenConfigT>(
            new ScreenConfigT
            {
                Uid = "LevelScreen",
                Transition = "DefaultTransition",
                TransitionPrefab = "Transition_Generic",
            })));
        // One object serves both bundle interfaces, so they see the same state.
        FakeBundles bundles = new();
        Context.AddServiceToRegister<IAssetsManager>(new FakeAssets());
        Context.AddServiceToRegister<IBundleManager>(bundles);
        Context.AddServiceToRegister<IBundleInfoProvider>(bundles);
        Context.AddServiceToRegister<IResourceCacheHandle>(new ResourceCache(new FakeAssets()));
        Context.AddServiceToRegister<IViewsResources>(new TestViewsResources());
        Context.AddServiceToRegister<ILocalizationManager>(new PlainTexts());
        Context.AddServiceToRegister(new GenericResourceProvider());
        Context.AddServiceToRegister(new ErrorMonitor());
        Context.AddServiceToRegister<ITickSystem>(new UpdateTickSystem());
        Context.AddServiceToRegister<IRestartable>(this);
        Context.AddServiceToRegister<IVibrationsWrapper>(this);
        Context.AddServiceToRegister<ICoroutineExecutor>(Screens);
        Context.AddServiceToRegister(commands);
        Context.AddServiceToRegister<IScreensBuilder>(ScreensBuilder);
        Context.AddServiceToRegister<IModalsBuilder>(ModalsBuilder);
        Context.AddServiceToRegister<IScreensManager>(Screens);
        Context.AddServiceToRegister<IModalsManager>(Modals);
        // The order matters here: the services are added first, then the context is completed,
        // then it becomes the root from which UI parts get their services, and the blocker and the
        // modals manager are joined last.
        Context.RegisterContext();
        ContextedUiBehaviour.SetupRootContext(Context);
        Blocker = new GenericModalsBlocker(Screens);
        Modals.Init(Screens, Blocker);
    }

    public TestStage Stage { get; } = new();

    public IncrementalContext Context { get; } = new();

    public ScreensManager Screens { get; }

    public ModalsManager Modals { get; }

    public ScreensBuilder ScreensBuilder { get; } = new();

    public ModalsBuilder ModalsBuilder { get; } = new();

    public GenericModalsBlocker Blocker { get; }

    public int Restarts { get; private set; }

    public bool Enabled => true;

    /// <summary>The haptic impacts, in order.</summary>
    public List<ImpactPreset> Haptics { get; } = [];

    public void Restart(bool logout) => Restarts++;

    /// <summary>
    /// Enabled stays true whatever is passed, so haptics are recorded throughout a test.
    /// </summary>
    public void SetEnabled(bool value)
    {
    }

    public void PlayHaptic(ImpactPreset type, bool allowMultiple) => Haptics.Add(type);

    /// <summary>
    /// Adds one entry whatever the count is: a sequence of 3 impacts leaves one item in Haptics,
    /// not 3.
    /// </summary>
    public void PlayHapticSequence(ImpactPreset type, int count, float duration) => Haptics.Add(type);

    /// <summary>Registers the modal with a template of its own.</summary>
    public TestModal<TKind> Modal<TKind>(ModalsType type, bool hasTemplate = true)
    {
        // The name must match what TestViewsResources returns for the same type. With hasTemplate
        // false nothing is added under that name, which lets a test try a modal without a
        // template.
        if (hasTemplate)
            BuilderRegistry.AddTemplate($"Test{type}", static ui => TestModalView.Build(ui));

        ModalsBuilder.RegisterView<TestModal<TKind>, IModalsViewPresenter>(type);
        return ModalsBuilder.CreateModalView<TestModal<TKind>>(type)!;
    }

    /// <summary>
    /// Only registers the screen and its template; unlike Modal, it creates no controller and
    /// returns nothing.
    /// </summary>
    public void Screen<TKind>(ScreenType type)
    {
        BuilderRegistry.AddTemplate($"Test{type}", static ui => ui.Screen<TestScreenView>(static (_, _) => { }));
        ScreensBuilder.RegisterView<TestScreen<TKind>, IScreensViewPresenter>(type);
    }

    /// <summary>Lets a transition cover the way to the level; until then there is only the curtain.</summary>
    public TransitionManager UseTransitions()
    {
        // Takes the manager that the scene already holds. Context, curtain and InitAsync come
        // before Load, and five frames pass after each of the last two, because InitAsync is not
        // awaited. LevelScreen is the only screen with a config row here.
        TransitionManager transitions = Screens._transitionManager;
        transitions.InitializeByContext(Context);
        transitions.SetDefaultCurtain(Screens.Curtain);
        transitions.InitAsync(_events.Manager).Forget();
        Stage.Step(5);
        transitions.Load(Context);
        Stage.Step(5);
        return transitions;
    }

    public void Dispose() => Stage.Dispose();

    private sealed class TestViewsResources : IViewsResources
    {
        public string? GetPrefabName(ScreenType type) => $"Test{type}";

        public string? GetPrefabName(ModalsType type) => $"Test{type}";
    }
}
