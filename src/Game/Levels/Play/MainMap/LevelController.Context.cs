/*
 * Connects a main-map level to the services around it. Init lets the base class set up, takes the
 * managers from the previous context and only then announces the camera and the new context.
 * AggregateProxyDependencies copies the scene's references, which RegisterSpecificServices needs
 * when it creates the event managers and hands them to the level's context. OnContextInitialized
 * then prepares the menu button, the title and the helpers that need the finished context. Play,
 * menu and ending all rely on the fields that are filled here.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Debug;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Play.MainMap;

// Creating the services around the board of a main-map level.
public partial class LevelController
{
    /// <summary>
    /// Holds the canvas scaler's reference resolution from before the level; ShowOnScreen later
    /// overwrites the scaler's own value with that of the popups.
    /// </summary>
    private Vector2 _referenceResolutionOnOpen;

    public override void Init(IContext previousContext)
    {
        // Set before the base class starts its setup, so that the setup already runs with it.
        M3Debug.Disabled = true;
        base.Init(previousContext);
        _walletManager = previousContext.Resolve<IWalletManager>();
        _currencyIconsLoader = previousContext.Resolve<CurrencyIconsLoader>();
        _popupManager = previousContext.Resolve<PopupManager>();
        _levelNarrativeController = previousContext.Resolve<LevelNarrativeController>();
        _royaleEventManager = previousContext.Resolve<IRoyaleEventManager>();
        _gameEventManager = previousContext.Resolve<IGameEventManager>();
        WeeklyLeaderboardManager = previousContext.Resolve<WeeklyLeaderboardManager>();
        ButlerGiftManager = previousContext.Resolve<IButlerGiftManager>();
        _screensManager = previousContext.Resolve<IScreensManager>();
        _lockManager = previousContext.Resolve<ILockManager>();
        _episodeTaskManager = previousContext.Resolve<IEpisodeTaskManager>();
        _levelStarter = previousContext.Resolve<LevelStarter>();
        // The announcements come last because listeners may act at once: by now the managers above
        // are set, and Context and LevelCamera must be too.
        Tell<LevelCameraInitialized, ViewCamera>(LevelCamera);
        Tell<LevelContextInitialized, IContext>(Context!);
    }

    /// <summary>
    /// Must run before RegisterSpecificServices, which reads the canvas scaler, the camera, the
    /// revealer and the skipper that are copied here. The scene must contain the proxy: without
    /// one, the first read from it throws.
    /// </summary>
    protected override void AggregateProxyDependencies()
    {
        base.AggregateProxyDependencies();
        LevelControllerReferenceProxy proxy = SceneObject.Get<LevelControllerReferenceProxy>()!;
        LevelCamera = proxy.LevelCamera;
        _levelExitMenuController = proxy.LevelExitMenuController;
        LevelTitle = proxy.LevelTitle;
        MenuButton = proxy.MenuButton;
        _levelRevealer = proxy.LevelRevealer;
        _levelSkipper = proxy.LevelSkipper;
        _stagePaletteApplier = proxy.StagePaletteApplier;
        _canvasScaler = proxy.CanvasScaler;
        EventTitle = proxy.EventTitle;
        PaletteApplier = proxy.PaletteApplier;
    }

    protected override void RegisterSpecificServices(Match3LevelContext context, IContext previousContext)
    {
        _resourceProvider = previousContext.Resolve<Match3ResourceProvider>();
        ChallengeTriviaManager = previousContext.Resolve<ChallengeTriviaManager>();
        SdbManager = previousContext.Resolve<SdbManager>();
        _referenceResolutionOnOpen = _canvasScaler.Reference;
        // These three are created only if they are still missing, so an instance that is already
        // set survives a repeated registration. The event managers below are created anew on each
        // call.
        _assistSystem ??= new Match3.Assist.LevelAim.AssistSystem();
        _match3BoostProgress ??= new Match3BoostProgressProvider();
        _levelAnalyticsReporter ??= new LevelAnalyticsReporter();
        // Clears what is left of an earlier attempt before the managers for the new one are
        // created.
        ForgetAttempt();

        // Asks the previous context directly, since Init assigns _screensManager only after
        // base.Init has returned.
        ScreenType screen = previousContext.Resolve<IScreensManager>().GetCurrentScreenType();
        GameEventM3ManagerCollection = GameEventMatch3ManagerFactory.CreateManagersCollection(
            previousContext.Resolve<IGameEventManager>(), screen);
        RaceEventMatch3Manager = GameEventMatch3ManagerFactory.CreateRaceEventManager(
            previousContext.Resolve<IRaceEventManager>());
        RoyaleEventMatch3Manager = GameEventMatch3ManagerFactory.CreateRoyaleEventManager(
            previousContext.Resolve<IRoyaleEventManager>());
        TeamCoopEventMatch3Manager = GameEventMatch3ManagerFactory.CreateTeamCoopEventMatch3Manager(
            previousContext.Resolve<ITeamEventManager>());

        // The explicit type arguments register these objects under their interfaces. Where none is
        // given below, the compiler takes the declared type of the field or property, so changing
        // that declaration also changes the type argument of the registration.
        context.AddServiceToRegisterOverride<IMatch3SharedResourceProvider>(_resourceProvider);
        context.AddServiceToRegisterOverride<IMatch3BoostProgressProvider>(_match3BoostProgress);
        context.AddServiceToRegisterOverride<IAssistParamsProvider>(_assistSystem);
        context.AddServiceToRegisterOverride<ILevelRevealer>(_levelRevealer);
        context.AddServiceToRegisterOverride<ILevelSkipper>(_levelSkipper);
        context.AddServiceToRegisterOverride(LevelCamera, Match3Constants.LevelCameraTag);
        context.AddServiceToRegisterOverride(GameEventM3ManagerCollection);
        context.AddServiceToRegisterOverride(RaceEventMatch3Manager);
        context.AddServiceToRegisterOverride(RoyaleEventMatch3Manager);
        context.AddServiceToRegisterOverride(TeamCoopEventMatch3Manager);
        context.AddServiceToRegisterOverride(_levelAnalyticsReporter);

        // Kept out of the level's context; OnSuccess asks it directly for the carrots of the level
        // that was won.
        _carrotsManager = new CarrotsManager();
        _carrotsManager.Init(previousContext);
    }

    protected override void OnContextInitialized(IContext previousContext, IContext context)
    {
        // The reveal of the board opens play.
        GameController.LockInput(true);
        // Config doubles as the mark of a first run: while it is null, these five services are
        // resolved, and later runs keep them. A service added to this block is therefore not
        // refreshed when the context is initialized again.
        if (Config is null)
        {
            Config = previousContext.Resolve<IConfig>();
            _localizationManager = previousContext.Resolve<ILocalizationManager>();
            ModalsBuilder = previousContext.Resolve<IModalsBuilder>();
            _boosterManager = previousContext.Resolve<IBoosterManager>();
            _screensBuilder = previousContext.Resolve<IScreensBuilder>();
        }

        // A level must have been put into the holder before this point, as the menu button and the
        // title depend on it.
        ILevel level = _levelHolder.level!;
        // Replaces the handler instead of adding one, so that a repeated run does not make one tap
        // open the menu twice.
        MenuButton.ReplaceOnClick(OnControlMenuClicked);
        SetMenuButtonInteractable(level.LevelUid != UidWithoutMenu);
        LevelTitle.Setup(_localizationManager, level);
        Gestures.YieldsToUi = true;
        DebugHooks.Tools?.Attach(this, context);
        _levelSkipper.Init(this);
        // Created outside the block above, because it is bound to the context of this run.
        _levelSuccessAdManager = new LevelSuccessAdManager(context);
    }

    /// <summary>
    /// Takes a message from the dispatcher, fills it and sends it. Both type arguments have to be
    /// written out at the call, as TMessage cannot be inferred from the value.
    /// </summary>
    private void Tell<TMessage, T>(T value)
        where TMessage : Message<T>, new()
    {
        TMessage message = _eventDispatcher.GetMessage<TMessage>();
        message.Set(value);
        _eventDispatcher.TriggerEvent(message);
    }
}
